/*
 * Lets the components below ask for the payment PIN and await the answer. `getPin` keeps the
 * promise's resolver in state, which makes the modal visible; confirming or closing it leads to
 * `finish`, which resolves the promise and hides the modal.
 */
import { createContext, type PropsWithChildren, use, useRef, useState } from "react";

import { ConfirmPinModal } from "@/screens/payment/shared/pin/ConfirmPinModal";

export interface PinAnswer {
  data?: string;
  error?: { message: string; code: string };
}

const cancelled: PinAnswer = { error: { message: "Canceled", code: "confirm-pin-cancel" } };

const MiniAppContext = createContext({
  /** Asks for the payment PIN. Never fails. */
  getPin: async (): Promise<PinAnswer> => cancelled,
});

export function MiniAppContextProvider({ children }: PropsWithChildren) {
  const [answer, setAnswer] = useState<(answer: PinAnswer) => void>();
  // A ref, since a second request before the next render would still see the old state.
  const isAsking = useRef(false);

  const getPin = async () => {
    // The prompt that shows belongs to an earlier request.
    if (isAsking.current) return cancelled;
    isAsking.current = true;
    // React calls a function passed to a setter, so the resolver is wrapped in another to be
    // stored.
    return new Promise<PinAnswer>((resolve) => setAnswer(() => resolve));
  };
  const finish = (result: PinAnswer) => {
    isAsking.current = false;
    answer?.(result);
    setAnswer(undefined);
  };

  return (
    <MiniAppContext value={{ getPin }}>
      {children}
      <ConfirmPinModal
        visible={!!answer}
        readFromBiometry
        onConfirm={(data) => finish({ data })}
        onClose={() => finish(cancelled)}
      />
    </MiniAppContext>
  );
}

export const useMiniAppContext = () => use(MiniAppContext);
