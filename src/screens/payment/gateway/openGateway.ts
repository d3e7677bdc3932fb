import type { PaymentSession } from "@/core/api/payments";
import { Payments } from "@/core/AppConstants";
import { translateSync } from "@/core/i18n/I18n";
import { openLink } from "@/platform/openLink";

import { toWechat } from "../shared/run/toWechat";

/**
 * Takes the person to where an opened payment is finished: another app, or a page that is still to be
 * shown. Nothing comes back where they are in another app.
 */
export async function openGateway(
  { data }: PaymentSession,
  provider: string | undefined,
): Promise<{
  url?: string;
  error?: string;
  /** There is nothing left to do, such as after an account was charged at once. */
  isOver?: boolean;
}> {
  const links = data?.deeplinks_payload ?? {};
  const failed = { error: translateSync("msg_failed_to_process_payment") };

  if (provider === Payments.WechatPayValue) {
    await toWechat(links);
    return {};
  }
  if (links.abapay_deeplink) return (await openLink(links.abapay_deeplink)) ? {} : failed;
  if (!links.deeplink) return data?.url ? { url: data.url } : { isOver: true };
  if (await openLink(links.deeplink)) return {};

  const url = links.webview || data?.url;
  if (url) return { url };
  const store = links.app_store || links.play_store;
  if (!store) return failed;
  await openLink(store);
  return {};
}
