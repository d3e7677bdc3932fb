import { type RefObject, useEffect, useRef } from "react";

import { useBackPress } from "@/platform/useBackPress";
import type { WebPage } from "@/platform/WebView";

import { eventScript } from "./clientScript";

/** What the bridge says after it has told the page of the back key. */
export const backHeard = JSON.stringify({ action: "app/android-back" });

const backScript = `${eventScript("app/android-back")}
ReactNativeWebView.postMessage(${JSON.stringify(backHeard)});`;

interface Options {
  page: RefObject<WebPage | null>;
  isActive: boolean;
  close(): void;
}

/**
 * Leaves the back key to the page, which mustn't keep people in: it closes if it doesn't hear of the
 * key within a second, as when it hangs, and at a second press right after the first.
 * @returns What to call when the page has heard.
 */
export function useBackKey({ page, isActive, close }: Options) {
  const lastPress = useRef(0);
  const limit = useRef<ReturnType<typeof setTimeout>>(undefined);

  useBackPress(isActive, () => {
    const isSecond = Date.now() - lastPress.current < 2000;
    lastPress.current = Date.now();
    clearTimeout(limit.current);
    if (isSecond || !page.current?.run(backScript)) close();
    else limit.current = setTimeout(close, 1000);
  });
  useEffect(() => () => clearTimeout(limit.current), []);

  return () => clearTimeout(limit.current);
}
