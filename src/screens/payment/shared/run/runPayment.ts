import { isRefusal } from "@/core/api/refusals";
import { newKey } from "@/core/api/request";
import { translateSync } from "@/core/i18n/I18n";
import { engage } from "@/core/user/engaged";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { delay } from "@/core/utils/CoreUtils";
import { second } from "@/core/utils/durations";
import { fingerprint } from "@/core/utils/fingerprint";
import { isSet } from "@/core/utils/flags";

import { askForPin } from "../pin/askForPin";
import { handOff } from "./handOff";
import { settleInterrupted } from "./interrupted";
import { type OpenPaymentKeeper, openPaymentOf } from "./openPayments";
import type { PayingForm, PaymentMethod, PaymentOutcome, PaymentPlan } from "./PaymentPlan";

/** For which people see how it ended before a rating opens, say. */
const news = 3 * second;

// What is bought can hold a picture, and whom a gift is for.
const fingerprintOf = (value: unknown) => fingerprint(JSON.stringify(value) ?? "");

function priceText({ price, currency }: Pick<PaymentPlan<unknown>, "price" | "currency">) {
  if (price == null) return "";
  return currency ? `${price} ${translateSync(currency)}` : `$ ${price}`;
}

function chosenBy(method: PaymentMethod) {
  if (method.type === "direct") return method.type;
  return method.type === "card" ? method.card.id : method.provider.value;
}

async function run<Made>(
  plan: PaymentPlan<Made>,
  form: PayingForm,
  open: OpenPaymentKeeper,
  isSamePerson: () => boolean,
): Promise<PaymentOutcome<Made>> {
  const { method, name } = plan;
  const draft = fingerprintOf([plan.draft, String(plan.price ?? "")]);
  const way = fingerprintOf([chosenBy(method), plan.way]);
  async function whileAway<Answer>(task: Promise<Answer>) {
    form.onWait(false);
    return task.finally(() => form.onWait(true));
  }

  const earlier = await settleInterrupted(open, { plan, draft, way, whileAway, isSamePerson });
  if (earlier.outcome) return earlier.outcome;
  if (plan.agree && !(await whileAway(plan.agree()))) return { status: "cancelled" };

  let pin: string | undefined;
  if (method.type === "card" && isSet(method.card.pin_require)) {
    pin = await whileAway(askForPin());
    if (!pin) return { status: "cancelled" };
    await delay(700); // The prompt is still closing.
  }
  if (!isSamePerson()) return { status: "cancelled" };
  if (!form.isOpen()) return { status: "left" };

  const { goesOn } = earlier;
  const { key = newKey(), began = Date.now() } = goesOn ?? {};
  const isMade = !!goesOn && goesOn.stage !== "preparing" && goesOn.stage !== "making";
  let made = goesOn?.made as Made;
  if (!isMade) {
    const pays = method.type === "direct";
    const stage = pays ? "making" : "preparing";
    await open.begin({ draft, way, name, price: priceText(plan), began, key, stage });
    try {
      made = await plan.create({ pin, key });
    } catch (failure) {
      if (isRefusal(failure)) await open.end();
      return { status: pays && !isRefusal(failure) ? "lost" : "refused", failure };
    }
    await open.update(key, { stage: pays ? "settled" : "made", made });
    if (!isSamePerson()) return { status: "cancelled" };
  }

  const result = await handOff({ plan, made, pin, key, before: goesOn, open, form, whileAway });
  if (result.status === "paid" && isSamePerson()) await open.end();
  return result.status === "left" ? result : { ...result, made };
}

/**
 * Pays for one thing, once: settles what an earlier press has left (`interrupted.ts`), asks for the
 * PIN, makes the record, takes the person to where it is paid, and asks the server how it ended.
 * @param tell Says how it ended. Until then the form takes no other press.
 */
export async function runPayment<Made>(
  plan: PaymentPlan<Made>,
  form: PayingForm,
  tell: (outcome: PaymentOutcome<Made>) => Promise<void> = async () => {},
): Promise<PaymentOutcome<Made>> {
  const open = openPaymentOf(plan.form);
  const unlock = open.lock();
  if (!unlock) return { status: "cancelled" };
  const endPurchase = engage("purchase");
  const userId = currentUserId();
  const isSamePerson = () => isStillHere(userId);
  form.onWait(true);
  let outcome: PaymentOutcome<Made>;
  try {
    outcome = await run(plan, form, open, isSamePerson);
  } catch (failure) {
    outcome = { status: "refused", failure };
  }
  form.onWait(false);
  void delay(news).then(endPurchase);
  // What came of it is nobody else's business.
  if (!isSamePerson()) outcome = { status: "cancelled" };
  void tell(outcome).finally(() => unlock(outcome.status === "paid"));
  return outcome;
}
