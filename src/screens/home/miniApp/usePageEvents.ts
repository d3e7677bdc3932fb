/*
 * Turns changes around a page into events that run in it as scripts: push messages, the phone's
 * color scheme, the params for the page and the focus of its screen. Each event looks up the page
 * in the ref when it happens, so one that comes while there is no page is dropped and not kept for
 * later.
 */
import { useIsFocused } from "@react-navigation/native";
import { type RefObject, useEffect } from "react";
import { Appearance } from "react-native";

import { MINI_APP_TRUSTED_ORIGINS } from "@/core/AppConfig";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";
import type { WebPage } from "@/platform/WebView";

import { eventScript } from "./clientScript";

/** Tells the page what happens around it. */
export function usePageEvents(page: RefObject<WebPage | null>, params: unknown) {
  // Only for trusted pages, as push messages name drivers, orders and chat channels.
  useFirebaseMessagingListener({
    onMessage: ({ data }) =>
      MINI_APP_TRUSTED_ORIGINS.forEach((origin) =>
        page.current?.run(eventScript("app/message", data), origin),
      ),
  });

  useEffect(() => {
    const subscription = Appearance.addChangeListener(({ colorScheme }) =>
      page.current?.run(eventScript("appearance-change", { theme: colorScheme ?? null })),
    );
    return () => subscription.remove();
  }, [page]);

  useEffect(() => {
    // The effect compares `params` by identity: a new object is sent again even with equal
    // content. `null` is sent too.
    if (params !== undefined) page.current?.run(eventScript("app/message-opened", params));
  }, [page, params]);

  const isFocused = useIsFocused();
  useEffect(() => {
    page.current?.run(eventScript(isFocused ? "app/screen-focus" : "app/screen-blur"));
  }, [page, isFocused]);
}
