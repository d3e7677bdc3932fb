import { AppState } from "react-native";

import type { PaymentSession } from "@/core/api/payments";
import { Payments } from "@/core/AppConstants";
import { openLink } from "@/platform/openLink";

import { showPaymentPage } from "./showPaymentPage";
import { toWechat } from "./toWechat";

/**
 * Takes the person to where an opened payment is finished, and resolves when they are back. Only
 * the server knows then whether they have paid.
 * @returns "paid" when nothing was left to do, "unavailable" when there was no way to go on.
 */
export async function finishOutside(
  session: PaymentSession,
  provider: string | undefined,
): Promise<"paid" | "returned" | "unavailable"> {
  const { data } = session;
  const links = data?.deeplinks_payload ?? {};
  const showPage = async (url: string) => {
    await showPaymentPage(url, session);
    return "returned" as const;
  };

  if (provider === Payments.WechatPayValue && links.nonceStr && links.params) {
    await toWechat(links);
    return "returned";
  }
  const appLink = links.deeplink || links.abapay_deeplink;
  if (!appLink) return data?.url ? showPage(data.url) : "paid";
  if (await visit(appLink)) return "returned";
  const page = links.webview || data?.url;
  if (page) return showPage(page);
  return links.play_store && (await visit(links.play_store)) ? "returned" : "unavailable";
}

/** Opens another app, and waits for the person to come back from it. False when it can't be opened. */
async function visit(link: string) {
  // The app may be in the background before the link counts as opened.
  let wasAway = false;
  let stop = () => {};
  const returned = new Promise<void>((finish) => {
    const subscription = AppState.addEventListener("change", (state) => {
      if (state !== "active") wasAway = true;
      else if (wasAway) finish();
    });
    stop = () => subscription.remove();
  });
  const isOpen = await openLink(link);
  if (isOpen) await returned;
  stop();
  return isOpen;
}
