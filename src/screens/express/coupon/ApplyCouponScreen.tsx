import { queryOptions, useQuery } from "@tanstack/react-query";
import { useState } from "react";

import { SearchField } from "@/components/fields/SearchField";
import { FormPage } from "@/components/layout/FormPage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useDebounced } from "@/core/hooks/useDebounced";
import type { ScreenProps } from "@/core/navigation";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { CouponApi } from "@/screens/checkout/shared/coupon/CouponApi";
import type { Coupon } from "@/screens/store/shared/estimation";

import { CouponTicket } from "./CouponTicket";

const pause = 300;

type Params = ScreenProps<"DeliveryApplyCouponScreen">["route"]["params"];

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
  const asked = useDebounced(code, pause);

  const close = useCloseScreen();
  const { data, error, isFetching } = useQuery(couponQuery(asked, route.params));
  const isCurrent = Boolean(code) && asked === code;

  // The last coupon found stays, also when the field is cleared, until the next answer.
  const [found, setFound] = useState<Coupon>();
  if (data && data !== found) setFound(data);
  if (error && found) setFound(undefined);

  const choose = (coupon: Coupon & { isManual?: boolean }) => {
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
      {isCurrent && error && (
        <TextProximaSoft role="alert" className="text-center text-destructive">
          {firstMessage(error)}
        </TextProximaSoft>
      )}
    </FormPage>
  );
}
