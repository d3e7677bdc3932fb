import { confirm } from "@/components/overlays/feedback";
import { formatDate } from "@/core/i18n/dates";
import { translateSync } from "@/core/i18n/I18n";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { AppStore } from "@/core/store";
import { delay } from "@/core/utils/CoreUtils";

import type { OpenPayment } from "./openPayments";

/** Asks something about an earlier payment, and says which one that was. */
export async function askAbout({ name, price, began }: OpenPayment, question: TranslationKey) {
  await delay(500); // The wait is still fading, and would cover the question.
  const { locale } = AppStore.getState().application;
  const date = formatDate(began, "D MMMM, HH:mm", locale ?? "en");
  const facts = [price, date].filter(Boolean).join(" · ");
  return confirm({
    title: name ?? "payment",
    text: `${facts}\n\n${translateSync(question)}`,
    action: "yes",
    refusal: "no",
  });
}
