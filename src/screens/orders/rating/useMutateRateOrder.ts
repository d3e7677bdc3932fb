import { useMutation } from "@tanstack/react-query";

import { queryClient } from "@/core/queryClient";
import { StoreOrderApi } from "@/screens/store/shared/StoreOrderApi";

import { orderKeys } from "../shared/keys";

export const useMutateRateOrder = () =>
  useMutation({
    mutationKey: ["mutateRateOrder"],
    mutationFn: StoreOrderApi.rateOrder,
    onSuccess: () => void queryClient.invalidateQueries({ queryKey: orderKeys.histories }),
  });
