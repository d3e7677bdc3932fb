/*
 * Shows a partner's game in a web view, at an address fetched for this visit. The query supplies
 * the address, the web view mounts once it is there, and its load event injects a script that sets
 * the language and lets the game post "end_game", which closes the screen. One state value drives
 * the spinner and the page error, while a failed request for the address has an error and a retry
 * of its own.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { OddAnswer } from "@/core/api/answers";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useLocale } from "@/core/i18n/useLocale";
import { type LoadFailure, type WebPage, WebView } from "@/platform/WebView";

import { PageError } from "../miniApp/PageError";
import { GameApi } from "./GameApi";

/** How a game ends itself, and speaks the user's language. */
const gameScript = (locale: string | null) => `window.zorvik = {
  endGame() {
    try { ReactNativeWebView.postMessage("end_game"); } catch {}
  },
  locale: ${JSON.stringify(locale)},
};`;

const gameQuery = queryOptions({
  queryKey: ["game-url"],
  async queryFn({ signal }) {
    const { data } = await GameApi.requestMyUrl(signal);
    // A missing, null or empty address counts as a failure. Without the throw the screen would
    // have neither a page nor an error, and the spinner would never end.
    if (!data?.url) throw new OddAnswer("no address");
    return data.url;
  },
  // Each visit gets an address of its own, and keeps it: another would start the game anew.
  gcTime: 0,
  staleTime: Infinity,
});

export default function GameHomeScreen() {
  const { top } = useSafeAreaInsets();
  const { locale } = useLocale();
  const page = useRef<WebPage>(null);
  const [state, setState] = useState<"loading" | "shown" | LoadFailure>("loading");
  const { data: url, error, refetch } = useQuery(gameQuery);

  const close = useCloseScreen();
  const reload = () => {
    // Going back to "loading" first removes the error and shows the spinner until start runs
    // again. The reload keeps the address that the query holds.
    setState("loading");
    page.current?.reload();
  };
  const start = () => {
    // Runs after each load, because a reload gives the page a new window without the injected
    // object.
    page.current?.run(gameScript(locale));
    setState("shown");
  };
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      {!!url && (
        <View className="flex-1 opacity-99">
          <WebView
            ref={page}
            url={url}
            incognito
            showsVerticalScrollIndicator={false}
            onLoad={start}
            onError={setState}
            onMessage={(text) => text === "end_game" && close()}
          />
        </View>
      )}
      {error && !url && <LoadError error={error} onRetry={() => void refetch()} />}
      {state === "loading" && !error && <Spinner className="absolute inset-0" />}
      {typeof state === "object" && <PageError failure={state} onRetry={reload} onClose={close} />}
    </View>
  );
}
