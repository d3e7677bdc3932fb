import { useMutation } from "@tanstack/react-query";

import { StoreOrderApi } from "@/screens/store/shared/StoreOrderApi";

import { reloadOrderHistories } from "../shared/reloadOrderHistories";

export const useMutateRateOrder = () =>
  useMutation({
    mutationKey: ["mutateRateOrder"],
    mutationFn: StoreOrderApi.rateOrder,
    onSuccess: () => void reloadOrderHistories(),
  });
