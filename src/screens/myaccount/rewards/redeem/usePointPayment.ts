import { useState } from "react";

import { firstMessage } from "@/core/utils/ErrorUtils";
import { usePayment } from "@/screens/payment/shared/usePayment";

export interface Purchase {
  /** What kind of thing the points buy. */
  kind: string;
  /** Which of them, and where: it tells this purchase from another. */
  draft?: unknown;
  name?: string | null;
  point?: number | string | null;
}

interface Plan<Answer> extends Purchase {
  /** A last question before the points are spent. */
  agree?(): Promise<boolean>;
  redeem(key: string): Promise<Answer>;
  /** Changes what the app holds, wherever the person is by then. */
  onSettled?(): void;
  /** Before `onPaid`, as `usePayment` has it. */
  pause?: number;
  onPaid(answer: Answer): unknown;
  /** Opens the list in which a redemption stands whose answer got lost. */
  showRecords(): void;
}

/** Points are paid like money, so nothing is spent twice. */
export function usePointPayment() {
  const { pay, isPaying } = usePayment();
  const [error, setError] = useState<string>();

  const spend = <Answer>({ kind, draft, name, point, redeem, ...plan }: Plan<Answer>) =>
    pay({
      ...plan,
      form: `points-${kind}`,
      draft,
      name: name || "points",
      price: point,
      currency: "points",
      method: { type: "direct" },
      create({ key }) {
        setError(undefined);
        return redeem(key);
      },
      idOf: () => undefined,
      isPaid: null,
      onRefused: (failure) => setError(firstMessage(failure)),
    });

  return { spend, isPaying, error, clearError: () => setError(undefined) };
}
