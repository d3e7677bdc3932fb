import { inform } from "@/components/overlays/feedback";
import { useSheetState } from "@/components/overlays/useSheetState";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import { firstMessage } from "@/core/utils/ErrorUtils";
import type { Id } from "@/core/utils/sameId";
import { pickPhotoData } from "@/platform/photos";

import { FeedbackApi, type FeedbackForm } from "./FeedbackApi";

/** How a sending ended, and what to say of it. */
export interface FeedbackResult {
  type: "success" | "error";
  message: string;
}

/** Feedback as it is written. Only a sent one empties the form. */
export function useFeedbackForm({
  serviceId = null,
  onResult,
}: {
  serviceId?: Id | null;
  onResult(result: FeedbackResult): void;
}) {
  const translate = useTranslate();
  const empty: FeedbackForm = { title: "", description: "", image: "", service_id: serviceId };
  const [values, setValues] = useSheetState("feedback", empty);
  const { submit, isBusy } = useSubmit();

  async function attachPicture() {
    try {
      const image = await pickPhotoData();
      if (image) setValues((current) => ({ ...current, image }));
    } catch {
      void inform({ title: "picture_too_large" });
    }
  }

  const send = () =>
    submit(async () => {
      try {
        await FeedbackApi.sendFeedback(values);
      } catch (failure) {
        const message = firstMessage(failure) ?? translate("msg_estimate_unknown_error");
        return onResult({ type: "error", message });
      }
      setValues(empty);
      onResult({ type: "success", message: translate("feedback_succ_message") });
    });

  return {
    values,
    /** Nothing while it is sent, as a success would empty what is new, too. */
    change: (next: Partial<FeedbackForm>) => !isBusy && setValues({ ...values, ...next }),
    attachPicture,
    canSend: !!values.title && !!values.description,
    isSending: isBusy,
    send,
  };
}
