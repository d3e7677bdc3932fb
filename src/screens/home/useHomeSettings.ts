import { useEffect, useEffectEvent, useRef } from "react";

import type { AppSettings } from "@/core/api/SettingsApi";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { openAbove } from "@/core/navigation";
import { untilFree } from "@/core/user/engaged";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { delay } from "@/core/utils/CoreUtils";
import { openLink } from "@/platform/openLink";

/** The server's switches. The first time they come, they may ask for the person's consent. */
export function useHomeSettings() {
  const hasAsked = useRef(false);

  const askForConsent = useEffectEvent(async ({ agreement }: AppSettings) => {
    if (hasAsked.current) return;
    hasAsked.current = true;
    if (agreement?.consent === false) {
      const userId = currentUserId();
      await delay(1000);
      await untilFree();
      if (isStillHere(userId)) openAbove("ConsentTermsScreen", { data: agreement });
    } else if (agreement?.consent && agreement.redirect_url) await openLink(agreement.redirect_url);
  });

  const { data, answer, refetch } = useAppSettingApi();
  // Other screens load the settings too, so they may be there before the home mounts.
  useEffect(() => {
    if (answer) void askForConsent(answer);
  }, [answer]);
  return {
    data,
    refetch,
    /** Services are open to the person. */
    isReady: !!data && !data.discontinuing_app,
    /** Nobody is led to the partner's app before having agreed. */
    mayFollowPartner: !!answer && (!answer.agreement || answer.agreement.consent === true),
  };
}
