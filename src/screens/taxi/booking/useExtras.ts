import { useState } from "react";

import type { Id } from "@/core/utils/sameId";

import { useGetTaxiAvailableCoupons } from "../paying/useGetTaxiAvailableCoupons";
import type { TaxiCoupon } from "../shared/TaxiCoupon";

interface Choice {
  vehicleId?: Id;
  group_id?: Id;
  paymentMethod: "Cash" | "Card";
}

/** What a ride can have beside its way and its vehicle: a coupon, a tip and a note to the driver. */
export function useExtras({ vehicleId, group_id, paymentMethod }: Choice) {
  const [coupon, setCoupon] = useState<TaxiCoupon>();
  const [selectedTip, setSelectedTip] = useState(0);
  const [note, setNote] = useState("");
  const { data } = useGetTaxiAvailableCoupons({
    vehicle_type_id: vehicleId,
    payment_gateway: paymentMethod,
    group_id,
  });

  return {
    coupon,
    setCoupon,
    /** For a ride whose destination isn't known. With one, they come with its estimate. */
    manualCoupons: data?.data.map((one) => ({ ...one, isManual: true })),
    selectedTip,
    setSelectedTip,
    note,
    setNote,
  };
}
