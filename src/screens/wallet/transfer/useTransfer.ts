import { useState } from "react";

import { useDelay } from "@/core/hooks/useDelay";
import { useSubmit } from "@/core/hooks/useSubmit";
import { openAbove } from "@/core/navigation";
import { usePayment } from "@/screens/payment/shared/usePayment";

import { type Transfer, WalletApi, type WalletTransferCheck } from "../shared/WalletApi";

/** What the server has checked is what will be sent, whatever the form says by then. */
interface CheckedTransfer {
  transfer: Transfer & { description: string };
  receiver: WalletTransferCheck;
}

/** Asks who would get the money, and sends it once the person has confirmed that. */
export function useTransfer() {
  const delay = useDelay();
  const { submit, ...checking } = useSubmit();
  const { pay, isPaying } = usePayment();
  const [checked, setChecked] = useState<CheckedTransfer>();
  /** What the server said once the money was sent. */
  const [result, setResult] = useState<string>();

  async function check({ description, ...transfer }: CheckedTransfer["transfer"]) {
    const receiver = await submit(() => WalletApi.transferCheck(transfer));
    if (!receiver) return;
    await delay(700); // The wait is still fading.
    // One that was asked for meanwhile never takes the place of what the person reads.
    setChecked((open) => open ?? { transfer: { ...transfer, description }, receiver });
  }

  async function send(password: string) {
    if (!checked) return;
    const { description, ...transfer } = checked.transfer;
    const { receiver_name: name, phone_display } = checked.receiver;
    const outcome = await pay({
      form: "wallet-transfer",
      name: name || phone_display || "transfer",
      price: transfer.amount,
      draft: transfer,
      method: { type: "direct" },
      create: ({ key }) => WalletApi.transfer({ ...transfer, password, description }, key),
      idOf: () => undefined,
      isPaid: null,
      onPaid: ({ message }) => setResult(message ?? ""),
      showRecords: () => openAbove("WalletHistoryScreen"),
    });
    if (outcome.status !== "paid") setChecked(undefined);
  }

  return {
    check,
    checking,
    checked,
    send,
    isSending: isPaying,
    result,
    close() {
      setChecked(undefined);
      setResult(undefined);
    },
  };
}
