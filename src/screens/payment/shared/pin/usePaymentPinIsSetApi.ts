import { useQuery } from "@tanstack/react-query";

import { paymentKeys } from "../keys";
import { PaymentApi } from "../PaymentApi";

/** Whether the person has a payment PIN. */
export const usePaymentPinIsSetApi = () =>
  useQuery({
    queryKey: paymentKeys.pinIsSet,
    queryFn: PaymentApi.pinCheck,
  });
