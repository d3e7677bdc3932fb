import type { Backend } from "../Backend";
import { payIntoWallet } from "../wallet/wallet";
import type { Delivery } from "./Delivery";

/** Ends it for good, and gives back what the wallet has paid. */
export function cancelDelivery(backend: Backend, delivery: Delivery) {
  delivery.status = "Canceled";
  const account = backend.accounts.ownerOf(delivery);
  const back = { en: "Cancelled delivery", km: "ការដឹកដែលបានបោះបង់" };
  if (account) payIntoWallet(backend, account, delivery.fromWallet ?? 0, back);
}
