/*
 * Loads the payment providers for a type through react-query. The type is part of the query key,
 * so each type has its own cache entry, shared by callers that ask for the same one.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { listOf } from "@/core/api/answers";
import type { PaymentProvider } from "@/core/api/payments";
import { PaymentApi } from "@/screens/payment/shared/PaymentApi";

const gatewaysQuery = (type: string) =>
  queryOptions({
    queryKey: ["payment-provider-list", type],
    queryFn: async () => listOf<PaymentProvider>((await PaymentApi.getProviders(type)).data),
  });

/** The gateways through which one kind of thing can be paid. */
export const usePaymentProviderListApi = ({ type }: { type: string }) =>
  useQuery(gatewaysQuery(type));
