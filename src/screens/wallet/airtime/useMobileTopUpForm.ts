/*
 * Holds the state of the top-up form and derives from it the mode, the operator and the way to pay
 * that really count. Setters store what was chosen, and each render matches it against the latest
 * catalogue, so a late answer needs no copying into state. An operator is found by the number's
 * first three digits: "012345678" looks for the prefix "012".
 */
import { useState } from "react";

import { useOnFocus } from "@/core/hooks/useOnFocus";
import { isCambodianPhone } from "@/core/utils/cambodianPhone";
import { toAmount } from "@/core/utils/money";
import { findDefault, useDefaultPayment } from "@/screens/payment/shared/ways/useDefaultPayment";
import type { WayToPay } from "@/screens/payment/shared/ways/wayToPay";

import type { PhoneOperator } from "./PhoneTopUpApi";
import { usePredefinedTopUpData } from "./queries";

export type TopUpMode = "pinless" | "pin";

const smallest = 1;
const largest = 50;

/** A number's first digits tell whose it is. */
const findOperator = (phone: string, operators: PhoneOperator[] = []) =>
  operators.find(({ prefixes }) => prefixes?.includes(phone.slice(0, 3)));

/** What is topped up, for how much, and how it is paid. */
export function useMobileTopUpForm() {
  const catalogue = usePredefinedTopUpData();
  const { operators, cards, payments, pin_enabled } = catalogue.data ?? {};
  const { defaultPayment } = useDefaultPayment();
  const [chosenMode, setMode] = useState<TopUpMode>("pinless");
  const [phone, setPhone] = useState("");
  const [pinOperator, setPinOperator] = useState<PhoneOperator>();
  const [amount, setAmount] = useState(String(smallest));
  /** Nothing until the person chooses, and null once they have taken the choice back. */
  const [chosenWay, setWay] = useState<WayToPay | null>();
  const [isTried, setIsTried] = useState(false);
  // `cancelRefetch: false` lets a request that is already running finish instead of starting it
  // over.
  useOnFocus(() => void catalogue.refetch({ cancelRefetch: false }));

  // The choice of "pin" counts only while the catalogue allows it.
  const mode = pin_enabled ? chosenMode : "pinless";
  // Both ends are allowed: 1 and 50 pass, 0.5 and 51 don't.
  const isAmount = toAmount(amount) >= smallest && toAmount(amount) <= largest;
  const isPhone = mode === "pin" || isCambodianPhone(phone);

  return {
    catalogue,
    mode,
    setMode,
    phone,
    setPhone,
    operator: mode === "pin" ? pinOperator : findOperator(phone, operators),
    setPinOperator,
    amount,
    setAmount,
    way:
      chosenWay === undefined
        ? findDefault(defaultPayment, { cards, providers: payments })
        : (chosenWay ?? undefined),
    // Null keeps the default from coming back after a choice is cleared.
    setWay: (way?: WayToPay) => setWay(way ?? null),
    errors: {
      phone: isTried && !isPhone && (phone ? "invalid_phone" : "required"),
      amount: !isAmount && (amount ? "invalid_amount" : "required"),
    },
    /** From now on the fields show what is wrong. */
    check() {
      setIsTried(true);
      return isPhone && isAmount;
    },
  };
}
