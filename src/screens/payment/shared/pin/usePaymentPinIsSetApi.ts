import { queryOptions, useQuery } from "@tanstack/react-query";

import { PaymentApi } from "../PaymentApi";

export const pinIsSetQuery = queryOptions({
  queryKey: ["payment-method-pin-check"],
  queryFn: PaymentApi.pinCheck,
});

/** Whether the person has a payment PIN. */
export const usePaymentPinIsSetApi = () => useQuery(pinIsSetQuery);
