/*
 * Shows a mini app's page in a web view and carries messages between the two. A request goes from
 * `onMessage` through `answerRequest` to one of the actions, and its reply returns as a script to
 * the origin that asked. `state` decides whether people see the spinner, the page or the error,
 * and whether the back key is the page's. Trust is judged anew for each message by its origin,
 * since a page may lead on to another.
 */
import { useIsFocused, useNavigation } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { Platform, View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import { API_ENDPOINT, DEVELOPMENT_ENDPOINT, MINI_APP_TRUSTED_ORIGINS } from "@/core/AppConfig";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useLocale } from "@/core/i18n/useLocale";
import type { ScreenProps } from "@/core/navigation";
import { createOpener } from "@/platform/createOpener";
import { openLink } from "@/platform/openLink";
import { useReconnect } from "@/platform/useReconnect";
import { type LoadFailure, type WebPage, WebView } from "@/platform/WebView";

import { answerRequest } from "./answerRequest";
import { replyScript } from "./clientScript";
import { ActionError } from "./MiniAppAction";
import { PageError } from "./PageError";
import { backHeard, useBackKey } from "./useBackKey";
import { useClientScript } from "./useClientScript";
import { useMiniAppActions } from "./useMiniAppActions";
import { usePageEvents } from "./usePageEvents";
import { usePhoneChoice } from "./usePhoneChoice";

interface Props {
  uri: string;
  /** Handed to the page. */
  params: unknown;
  /**
   * If empty, no token header is sent, not even to a trusted origin.
   */
  token: string;
}

const isTrusted = (origin: string) => MINI_APP_TRUSTED_ORIGINS.includes(origin);

/** A mini app's page, and the app's side of the bridge to it. */
export function AppPortalContainer({ uri, params, token }: Props) {
  const navigation = useNavigation<ScreenProps<"AppPortalBrowser">["navigation"]>();
  const close = useCloseScreen();
  const page = useRef<WebPage>(null);
  // Serves as the web view's key too, and tells the start scripts that the page loads anew.
  const [crashes, setCrashes] = useState(0);
  // A failure is an object, which is how `typeof` tells it from the two texts.
  const [state, setState] = useState<"loading" | "shown" | LoadFailure>("loading");
  const isShown = state === "shown";

  const { selectContact, phoneSheet } = usePhoneChoice();
  // Kept in state so that one opener serves all renders, with whatever it remembers between
  // requests.
  const [open] = useState(() =>
    createOpener(navigation.isFocused, (...reason) => new ActionError(...reason)),
  );
  const actions = useMiniAppActions({ navigation, open, close, selectContact });
  const startScripts = useClientScript({ actions, params, token, reloaded: crashes > 0 });
  const { locale } = useLocale();
  // Fixed, since other headers would load the page again.
  const [headers] = useState(() => ({
    "Accept-Language": locale ?? "",
    ...(token && URL.canParse(uri) && isTrusted(new URL(uri).origin) && { token }),
  }));
  usePageEvents(page, params);

  const reload = () => {
    setState("loading");
    page.current?.reload();
  };
  // Only a failed page is loaded again; one that is shown keeps what the person has done in it.
  useReconnect(() => typeof state === "object" && reload());

  // Until there is a page to decide what the back key does, it closes the mini app.
  const confirmBack = useBackKey({
    page,
    isActive: useIsFocused() && isShown,
    close,
  });
  useEffect(() => {
    // Without a back key, the swipe is the way out that no page can close.
    if (!isShown || Platform.OS === "ios") return;
    const timer = setTimeout(() => navigation.setOptions({ gestureEnabled: false }), 1000);
    // Without clearing the timer, a page that fails within its first second would still lose the
    // swipe afterwards.
    return () => {
      clearTimeout(timer);
      navigation.setOptions({ gestureEnabled: true });
    };
  }, [isShown, navigation]);

  const answer = async (text: string, origin: string) => {
    // This is a sign and no request, so it gets no reply.
    if (text === backHeard) return confirmBack();
    const reply = await answerRequest(text, actions, isTrusted(origin));
    // Another page may have taken the place of the one that asked.
    page.current?.run(replyScript(reply), origin);
  };

  return (
    <View className="flex-1 bg-background">
      <View className="flex-1" style={{ opacity: isShown ? 0.99 : 0 }}>
        <WebView
          key={crashes}
          ref={page}
          url={uri}
          headers={headers}
          startScripts={startScripts}
          onMessage={answer}
          onOtherApp={(link, origin) =>
            void open(() => openLink(link), isTrusted(origin)).catch(() => {})
          }
          onLoadStart={() => setState((last) => (last === "shown" ? last : "loading"))}
          onLoad={() => setState("shown")}
          onError={(failure) => {
            console.warn("The page did not load", failure);
            setState(failure);
          }}
          onCrash={() => {
            // Must be set here, for `onLoadStart` leaves "shown" as it is, and the back key would
            // go to a page that isn't there yet.
            setState("loading");
            // From 0 to 1 the key changes, so React drops the dead web view and mounts a new one.
            setCrashes((count) => count + 1);
          }}
          bounces={false}
          overScrollMode="never"
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={false}
          webviewDebuggingEnabled={API_ENDPOINT === DEVELOPMENT_ENDPOINT}
        />
      </View>
      {state === "loading" && <Spinner className="absolute inset-0" />}
      {typeof state === "object" && <PageError failure={state} onRetry={reload} onClose={close} />}
      {phoneSheet}
    </View>
  );
}
