/*
 * Lists the person's coupons under one tab for each status, page by page, and opens a sheet with
 * the details of a pressed one. The chosen status feeds both the query's key and its request.
 */
import { useState } from "react";
import { View } from "react-native";

import { Segments } from "@/components/choices/Segments";
import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { minute } from "@/core/utils/durations";

import { withoutFocus } from "../parts/queries";
import { CounponItem } from "./CounponItem";
import { CouponDescriptionModal } from "./CouponDescriptionModal";
import { type CouponStatus, MyCouponApi, type MyCouponRecord } from "./MyCouponApi";

/**
 * One string is the value, the label and the server's filter, so renaming a tab here would also
 * change the request.
 */
const statuses = (["active", "used", "expired"] as const).map((value) => ({ value, label: value }));

/** The person's own coupons. */
export default function MyCouponScreen() {
  const [status, setStatus] = useState<CouponStatus>("active");
  // The coupon whose details are open. Clearing it closes the sheet.
  const [opened, setOpened] = useState<MyCouponRecord>();
  // The status is part of the key, so each tab has its own cached pages and coupons of different
  // statuses never mix in one list.
  const list = usePagedQuery({
    ...withoutFocus,
    queryKey: ["my-coupon", status],
    // Reads the status of the current render, which is the same one that the key holds.
    fetchPage: ({ number }, signal) => MyCouponApi.fetchCoupon({ page: number, status }, signal),
    // People may have two of a kind.
    idOf: () => undefined,
    gcTime: 50 * minute,
  });
  return (
    <View className="flex-1 bg-background">
      <Segments options={statuses} value={status} onChange={setStatus} className="mx-4 mt-2" />
      <PagedList
        list={list}
        idOf={() => undefined}
        empty={<EmptyState text="noData" />}
        contentContainerStyle={{ paddingTop: 16 }}
        skeleton="card"
        renderItem={({ item }) => <CounponItem item={item} onOpenModal={setOpened} />}
      />
      <CouponDescriptionModal coupon={opened} onClose={() => setOpened(undefined)} />
    </View>
  );
}
