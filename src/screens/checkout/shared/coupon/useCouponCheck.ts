import { queryOptions, useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";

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

  useEffect(() => {
    if (!isLong) return;
    const timer = setTimeout(() => setAsked(question), pause);
    return () => clearTimeout(timer);
  }, [isLong, question]);

  const { data, error, isFetching } = useQuery(couponQuery(asked));
  return {
    found: data,
    message: error && messageOf(error),
    isBusy: isFetching || (isLong && question !== asked),
  };
}
