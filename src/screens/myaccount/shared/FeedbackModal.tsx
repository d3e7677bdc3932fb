import { View } from "react-native";

import { Analytics } from "@/core/analytics/Analytics";
import type { Id } from "@/core/utils/sameId";

import { FeedbackFields } from "./FeedbackFields";
import { type FeedbackResult, useFeedbackForm } from "./useFeedbackForm";

interface Props {
  /** The caller hides the sheet, and says what came of it. */
  onClose(result: FeedbackResult): void;
  serviceId?: Id;
  onFeedbackSuccess?(): void;
}

/** The feedback form as the content of a sheet, for a service that is known. */
export function FeedbackModal({ onClose, serviceId, onFeedbackSuccess }: Props) {
  const form = useFeedbackForm({
    serviceId,
    onResult(result) {
      if (result.type === "success") onFeedbackSuccess?.();
      onClose(result);
    },
  });
  const send = () => {
    const sending = form.send();
    Analytics.logTaxiSendFeedBackPress();
    return sending;
  };
  return (
    <View className="px-6 pb-4">
      <FeedbackFields form={{ ...form, send }} />
    </View>
  );
}
