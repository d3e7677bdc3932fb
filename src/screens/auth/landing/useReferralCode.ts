import { useRef, useState } from "react";

import { PromotionApi } from "@/core/deeplinks/PromotionApi";
import { useDeeplinkHandler } from "@/core/deeplinks/useDeeplinkHandler";
import { useOnClose } from "@/core/hooks/useOnClose";

import { latestInvitation } from "../parts/latestInvitation";

/**
 * The code of the friend whose invitation opened the app, for the person's first account. It is ""
 * until a link comes, and nothing when the link brought no code.
 */
export function useReferralCode() {
  const [referral_code, setReferralCode] = useState<string | undefined>("");
  const [busy, setBusy] = useState(false);
  const latestLink = useRef(0);

  useOnClose(() => void (latestInvitation.code = ""));

  useDeeplinkHandler(true, async (promotionId) => {
    const link = ++latestLink.current;
    setBusy(true);
    const answer = await PromotionApi.getPromotionDetailInviteFriend(promotionId).catch(() => null);
    if (link !== latestLink.current) return;
    if (answer) {
      setReferralCode(answer.data?.ref_code ?? undefined);
      latestInvitation.code = answer.data?.ref_code ?? "";
    }
    setBusy(false);
  });

  return { referral_code, busy };
}
