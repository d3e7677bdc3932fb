/*
 * Waits for the app settings and acts on the first answer that arrives: without consent it opens
 * the consent screen after a pause, with consent it follows the redirect link if there is one.
 */
import { useEffect, useEffectEvent, useRef } from "react";

import type { AppSettings } from "@/core/api/SettingsApi";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { openAbove } from "@/core/navigation";
import { untilFree } from "@/core/user/engaged";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { delay } from "@/core/utils/CoreUtils";
import { openLink } from "@/platform/openLink";

/** Asks for the person's consent, or leads on whoever has given it, if the server wants that. */
export function useConsentQuestion() {
  const hasAsked = useRef(false);

  const ask = useEffectEvent(async ({ agreement }: AppSettings) => {
    if (hasAsked.current) return;
    // Set before the first `await`, as settings that come again during the pause would otherwise
    // open a second screen.
    hasAsked.current = true;
    if (agreement?.consent === false) {
      // Noted before the waiting, since another person may have signed in by the time it ends.
      const userId = currentUserId();
      await delay(1000);
      await untilFree();
      if (isStillHere(userId)) openAbove("ConsentTermsScreen", { data: agreement });
    } else if (agreement?.consent && agreement.redirect_url) await openLink(agreement.redirect_url);
  });

  const { answer } = useAppSettingApi();
  useEffect(() => {
    if (answer) void ask(answer);
  }, [answer]);
}
