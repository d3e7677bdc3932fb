/*
 * Takes a top-up request without touching the wallet yet. The route checks the amount, makes a
 * purchase id and files a callback under it in the state of payments; the wallet grows when that
 * callback runs.
 */
import { fail, number, read, text } from "../answers";
import { feature } from "../Backend";
import payments, { gatewaysOf, purchaseId } from "../payments/payments";
import { payIntoWallet } from "./wallet";

/** Adds to the wallet what has been paid at a gateway. */
export default feature({
  start(backend) {
    backend.api.post("/purchase/service", async (c) => {
      const account = backend.account(c);
      const { amount, payment_option } = await read(c, {
        amount: number,
        service_type: text,
        payment_type: text,
        payment_option: text,
      });
      // Both ends count: 1 and 1000 pass, 0.99 and 1000.01 don't.
      if (amount < 1 || amount > 1000)
        fail(422, {
          en: "You can add between $1 and $1,000 at a time.",
          km: "អ្នកអាចបញ្ចូលពី $1 ដល់ $1,000 ក្នុងម្ដង។",
        });
      const gateway = gatewaysOf(backend).find(({ value }) => value === payment_option);
      const id = purchaseId("W");
      const description = {
        en: `Top-up with ${gateway?.label}`,
        km: `បញ្ចូលប្រាក់តាម ${gateway?.label}`,
      };
      // The callback keeps this request's account and amount, so whoever runs it needs just the
      // id.
      backend
        .state(payments)
        .whenPaid.set(id, () =>
          payIntoWallet(backend, account, amount, description, { kind: "top_up" }),
        );
      return c.json({ data: { id, service_charge: "0.00" } });
    });
  },
});
