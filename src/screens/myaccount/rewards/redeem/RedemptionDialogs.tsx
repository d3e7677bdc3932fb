/*
 * Renders whichever stage a redemption is in: the question, the sending or its error, and the
 * result. It keeps no state of its own but reads the flags of `redemption` and calls its methods,
 * so the screen and the dialogs cannot disagree.
 */
import { useNavigation } from "@react-navigation/native";
import type { ReactElement } from "react";

import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { useDelay } from "@/core/hooks/useDelay";

import { ConfirmModal } from "../parts/ConfirmModal";
import type { Redemption } from "./useRedemption";

interface Dialog {
  icon: ReactElement;
  title: string;
  message?: string | ReactElement;
}

/**
 * `Answer` ties the two together: `toResult` receives exactly what the redemption resolved with.
 */
interface Props<Answer> {
  redemption: Redemption<Answer>;
  question: Dialog & { action?: "confirm" | "redeem_now" };
  /** Where the redemption opens a screen instead, there is none. */
  toResult?(answer: Answer): Dialog;
  /** Where "close" leads. */
  onClose?(): void;
}

/** The question before points are spent, the wait, and how it ended. */
export function RedemptionDialogs<Answer>({
  redemption,
  question: { action = "confirm", ...question },
  toResult,
  onClose,
}: Props<Answer>) {
  const navigation = useNavigation();
  const delay = useDelay();
  const { result, clearResult } = redemption;
  const openHistory = async () => {
    clearResult();
    // The result is cleared first, and the pause leaves the dialog time to disappear before
    // another screen opens.
    await delay(600);
    navigation.navigate("RewardHistoryScreen", { backHome: true });
  };
  // False without a result, undefined without `toResult`; either way the last dialog stays hidden.
  const outcome = result !== undefined && toResult?.(result);

  return (
    <>
      <ConfirmModal
        {...question}
        visible={redemption.isAsking}
        buttons={[
          { title: "cancel", onPress: redemption.cancel },
          { title: action, primary: true, onPress: redemption.confirm },
        ]}
      />
      <SubmitStatus
        isBusy={redemption.isSending}
        error={redemption.error}
        clearError={redemption.clearError}
        duration={6000}
      />
      <ConfirmModal
        {...(outcome || { title: "" })}
        visible={!!outcome}
        buttons={[
          {
            title: "close",
            // Cleared before leaving, so the dialog does not stay open over the next screen.
            onPress() {
              clearResult();
              onClose?.();
            },
          },
          {
            title: "view_history",
            primary: true,
            onPress: () => void openHistory(),
          },
        ]}
      />
    </>
  );
}
