/*
 * Lets the person pick an offered coupon or type a code, which is checked once the typing rests.
 * The text runs through three stages: what is typed, its trimmed code, and the code last asked
 * for, which drives the query. An answer is copied into found, so the ticket outlives the query
 * that brought it. Either kind of ticket goes to the route's onSuccess, and the screen closes.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";

import { SearchField } from "@/components/fields/SearchField";
import { FormPage } from "@/components/layout/FormPage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import type { ScreenProps } from "@/core/navigation";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { CouponApi } from "@/screens/checkout/shared/coupon/CouponApi";
import type { Coupon } from "@/screens/store/shared/estimation";

import { CouponTicket } from "./CouponTicket";

/**
 * Milliseconds without a change of the code before it is checked.
 */
const pause = 300;

type Params = ScreenProps<"DeliveryApplyCouponScreen">["route"]["params"];

/**
 * The key holds all that the request is made of, so another code, vehicle or group never gets this
 * one's answer.
 */
const couponQuery = (code: string, { type, vehicleId, group_id }: Params) =>
  queryOptions({
    queryKey: ["validate-coupon", type, code, vehicleId, group_id],
    queryFn: ({ signal }) =>
      CouponApi.validateCoupon(
        { coupon_code: code, vehicle_id: vehicleId, group_id },
        type,
        signal,
      ),
    enabled: Boolean(code),
    // Nothing changes while the person looks at it, or has a look at another app.
    staleTime: Infinity,
    gcTime: 0,
    retry: false,
  });

/** Chooses a coupon for a ride or a parcel: one on offer, or one whose code is typed. */
export default function ApplyCouponScreen({
  route,
  navigation,
}: ScreenProps<"DeliveryApplyCouponScreen">) {
  const { onSuccess, coupons = [] } = route.params;
  const [text, setText] = useState("");
  const code = text.trim();
  const [asked, setAsked] = useState("");
  const { data, error, isFetching, refetch } = useQuery(couponQuery(asked, route.params));
  const close = useCloseScreen();

  // An effect event, so that the timer sees the newest error without the error restarting it. For
  // an unchanged code setAsked alone would do nothing, hence the refetch.
  const check = useEffectEvent(() => {
    // Whoever types a code anew may have been without a network.
    if (code === asked && error) void refetch();
    setAsked(code);
  });
  // Each change of the code clears the timer before it, so only the last one of a burst is
  // checked. Added spaces don't count, as the code is trimmed.
  useEffect(() => {
    const timer = setTimeout(() => check(), pause);
    return () => clearTimeout(timer);
  }, [code]);
  // False between a keystroke and its check, which keeps the old code's error from showing under a
  // new one.
  const isCurrent = Boolean(code) && asked === code;

  // The last coupon found stays, also when the field is cleared, until the next answer.
  const [found, setFound] = useState<Coupon>();
  // An error drops the ticket; an answer replaces it; while there is neither, the earlier one
  // stays.
  const latest = error ? undefined : (data ?? found);
  // Sets state while rendering, which React allows for a component's own state. It settles at
  // once, as found equals latest in the next pass.
  if (latest !== found) setFound(latest);

  const choose = (coupon: Coupon & { isManual?: boolean }) => {
    // A second press while the screen is already leaving does nothing, so onSuccess isn't called
    // twice.
    if (!navigation.isFocused()) return;
    onSuccess?.(coupon);
    close();
  };

  return (
    <FormPage className="flex-1 bg-background" contentContainerClassName="gap-4 p-4">
      <SearchField
        value={text}
        onChangeText={setText}
        placeholder="Enter Coupon Code"
        autoCapitalize="none"
        isBusy={Boolean(code) && (isFetching || !isCurrent)}
      />
      {found && <CouponTicket data={found} onPress={() => choose({ ...found, isManual: true })} />}
      {!code &&
        coupons.map((coupon) => (
          <CouponTicket key={coupon.code} data={coupon} onPress={() => choose(coupon)} />
        ))}
      {isCurrent && !isFetching && error && (
        <TextProximaSoft role="alert" className="text-center text-destructive">
          {firstMessage(error)}
        </TextProximaSoft>
      )}
    </FormPage>
  );
}
