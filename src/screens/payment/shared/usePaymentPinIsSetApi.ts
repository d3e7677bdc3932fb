import { useQuery } from "@tanstack/react-query";

import { PaymentApi } from "./PaymentApi";

/** Whether the person has a payment PIN. */
export const usePaymentPinIsSetApi = () =>
  useQuery({
    queryKey: ["payment-method-pin-check"],
    queryFn: async () => !!(await PaymentApi.pinCheck()).status,
  });
