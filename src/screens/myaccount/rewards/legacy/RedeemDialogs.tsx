/*
 * Turns the state of a plan redemption into dialogs: a question while it asks, a loading cover
 * while it sends, and one closing dialog for either outcome. The component keeps no state, so what
 * is visible follows from the redemption passed in.
 */
import { LoadingModal } from "@/components/overlays/LoadingModal";
import type { RedeemOutcome } from "@/core/api/RewardApi";
import { useTranslate } from "@/core/i18n/useTranslate";

import { ConfirmModal } from "../parts/ConfirmModal";
import type { Redemption } from "../redeem/useRedemption";

interface Props {
  redemption: Redemption<RedeemOutcome>;
  point?: number | string | null;
  /** What the points buy. */
  redeemTo?: string | null;
  /** The person has read how it ended. */
  onRead(isDone: boolean): void;
}

/** The question before points are spent, the wait, and the server's word on it. */
export function RedeemDialogs({ redemption, point, redeemTo, onRead }: Props) {
  const translate = useTranslate();
  // An error takes precedence over a result, in the title as in the message.
  const { error, result, clearError, clearResult } = redemption;
  return (
    <>
      <ConfirmModal
        visible={redemption.isAsking}
        title={translate("confirmation")}
        message={translate("msg_confirm_redeem_point_to_x", { point, x: redeemTo })}
        onClose={redemption.cancel}
        buttons={[
          { title: "cancel", onPress: redemption.cancel },
          { title: "redeem_now", primary: true, onPress: redemption.confirm },
        ]}
      />
      <LoadingModal visible={redemption.isSending} />
      <ConfirmModal
        visible={!!error || !!result}
        title={error ? "Fail" : "Success"}
        message={error ?? result?.message}
        buttons={[
          {
            title: "ok",
            primary: true,
            // Both are cleared first because either would keep the dialog open. The error read
            // afterwards is still the one from this render, so the parent learns the true outcome
            // and, after a failure, stays where it is.
            onPress() {
              clearError();
              clearResult();
              onRead(!error);
            },
          },
        ]}
      />
    </>
  );
}
