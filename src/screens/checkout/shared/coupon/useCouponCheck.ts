import { queryOptions, useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";

import { firstMessage } from "@/core/utils/ErrorUtils";
import type { Id } from "@/core/utils/sameId";

import { CouponApi } from "./CouponApi";

interface Order {
  serviceId: Id;
  storeId?: Id;
  total?: number;
  items: Id[];
  delivery_method?: string;
}

const shortest = 3;
const pause = 700;

/** The server's word for the code itself comes before the reasons that it lists. */
const messageOf = (failure: unknown) =>
  (failure as { response?: { data?: { message?: string } | null } }).response?.data?.message ||
  firstMessage(failure);

/** @param question A JSON text, so that it is only another one when it asks for something else. */
const couponQuery = (question?: string) =>
  queryOptions({
    queryKey: ["check-coupon", question],
    queryFn: ({ signal }) =>
      CouponApi.verifyForDelivery(
        JSON.parse(question ?? "") as Parameters<typeof CouponApi.verifyForDelivery>[0],
        signal,
      ),
    enabled: !!question,
    gcTime: 0,
    retry: false,
  });

/** Checks a code while it is typed, once the typing rests (debounce). */
export function useCouponCheck(typed: string, { storeId = "", ...order }: Order) {
  const code = typed.trim();
  const isLong = code.length >= shortest;
  const question = JSON.stringify({ ...order, storeId, couponCode: code });
  const [asked, setAsked] = useState<string>();
  const { data, error, isFetching, refetch } = useQuery(couponQuery(asked));

  const check = useEffectEvent(() => {
    // Whoever types a code anew may have been without a network.
    if (question === asked && error) void refetch();
    setAsked(question);
  });
  useEffect(() => {
    if (!isLong) return;
    const timer = setTimeout(() => check(), pause);
    return () => clearTimeout(timer);
  }, [isLong, question]);

  return {
    found: data,
    message: error && messageOf(error),
    isBusy: isFetching || (isLong && question !== asked),
  };
}
