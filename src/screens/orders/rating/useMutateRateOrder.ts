import { useMutation } from "@tanstack/react-query";

import { StoreOrderApi } from "@/screens/store/shared/StoreOrderApi";

import { reloadOrderHistories } from "../shared/reloadOrderHistories";

export const useMutateRateOrder = () =>
  useMutation({
    mutationKey: ["mutateRateOrder"],
    mutationFn: StoreOrderApi.rateOrder,
    // Also after a failure: the answer may be lost, and the rating there all the same.
    onSettled: () => void reloadOrderHistories(),
  });
