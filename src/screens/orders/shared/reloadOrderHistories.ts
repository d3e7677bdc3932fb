import { queryClient } from "@/core/queryClient";

import { orderKeys } from "./keys";

/** For when an order has changed. Lists that nobody sees are asked for when they show again. */
export const reloadOrderHistories = () =>
  queryClient.invalidateQueries({ queryKey: orderKeys.histories });
