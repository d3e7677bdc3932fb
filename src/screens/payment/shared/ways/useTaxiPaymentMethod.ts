/*
 * Fetches the saved cards, gateways and wallet entry for rides under one fixed query key, so that
 * its users share a single cached answer. A failed request is tried once more after two seconds.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { entriesOf, recordOf } from "@/core/api/answers";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";

import { PaymentApi } from "../PaymentApi";

interface TaxiPaymentMethods {
  saved_card_list: PaymentCard[];
  online_payment_list: PaymentProvider[];
  /** Absent where the wallet can't pay for rides. */
  wallet?: unknown;
}

const taxiMethodsQuery = queryOptions({
  queryKey: ["taxi-payment-method-support"],
  async queryFn({ signal }): Promise<TaxiPaymentMethods> {
    // Typed as partial because a field may be missing; both lists therefore go through entriesOf,
    // while wallet is passed on untouched.
    const answer = recordOf<Partial<TaxiPaymentMethods>>(
      await PaymentApi.getTaxiPaymentMethod(signal),
    );
    return {
      wallet: answer.wallet,
      saved_card_list: entriesOf(answer.saved_card_list),
      online_payment_list: entriesOf(answer.online_payment_list),
    };
  },
  retry: 1,
  retryDelay: 2000,
});

/** What a ride can be paid with. */
export const useTaxiPaymentMethod = ({ enabled }: { enabled?: boolean } = {}) =>
  useQuery({ ...taxiMethodsQuery, enabled });
