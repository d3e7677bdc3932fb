import type { PaymentSession } from "@/core/api/payments";
import { translateSync } from "@/core/i18n/I18n";
import { push } from "@/core/navigation";

/** Shows the page on which an opened payment goes on. Resolves when the person has left it. */
export const showPaymentPage = (url: string, { data }: PaymentSession) =>
  new Promise<void>((onCallback) =>
    push("OnlinePaymentConfirmScreen", {
      url,
      title: translateSync("payment"),
      deeplinks: data?.deeplinks ?? undefined,
      onCallback,
    }),
  );
