/*
 * Lists the person's outstanding-payment history, with the sum still due in the header. Two reads
 * feed it: useCheckOutstanding gives the sum for the panel, and the paged history gives the rows.
 * Both are refreshed on focus, and the loaded rows in turn set the outstanding flag through
 * markOutstanding. Tapping a row passes its record to the detail screen, which starts from it.
 */
import { useEffect } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import type { ScreenProps } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";

import { OutstandingApis, type OutstandingRecord } from "../shared/outstanding/OutstandingApis";
import { PayNowButton } from "../shared/outstanding/PayNowButton";
import {
  isDue,
  markOutstanding,
  useCheckOutstanding,
} from "../shared/outstanding/useCheckOutstanding";

/** What was and is owed for earlier rides. */
export default function OutstandingPaymentScreen({
  navigation,
}: ScreenProps<"OutstandingPaymentScreen">) {
  const check = useCheckOutstanding();
  // The outer data is the query's, the inner one the server's; either may be missing, and isDue
  // narrows the value before its amount is read.
  const owed = check.data?.data;
  const list = usePagedQuery({
    queryKey: ["outstanding-history-api"],
    // Without a link, getOutstandingHistoryListing falls back to its own histories address.
    fetchPage: ({ link }, signal) => OutstandingApis.getOutstandingHistoryListing(link, signal),
    idOf: ({ id }) => id,
  });

  // A ride may have been paid on the detail screen in between, so coming back reads both the sum
  // and the rows again.
  useOnFocus(() => {
    void check.refetch();
    list.reload();
  });

  const isLoaded = !list.isLoading && !list.error;
  // One "Unpaid" row is enough; an empty list gives false.
  const isAnyUnpaid = list.entries.some(({ status }) => status === "Unpaid");
  useEffect(() => {
    // While loading or after an error the rows prove nothing, and an empty list would wrongly
    // clear the flag. The effect depends on the two booleans alone, so new rows with the same
    // outcome don't write it again.
    if (isLoaded) void markOutstanding(isAnyUnpaid);
  }, [isAnyUnpaid, isLoaded]);

  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={({ id }) => id}
        header={
          <View className="gap-3 px-4 pt-4 pb-2">
            <TextProximaSoft role="heading" code="history" fontSize={20} className="font-bold" />
            {isDue(owed) && <UserPanel amount={owed.amount} />}
          </View>
        }
        empty={<EmptyState text="msg_no_current_order" />}
        skeleton="text"
        renderItem={({ item }) => (
          <HistoryItem
            item={item}
            onPress={() => navigation.navigate("OutstandingPaymentDetailScreen", { item })}
          />
        )}
      />
    </View>
  );
}

function UserPanel({ amount }: { amount: number | string }) {
  const user = useUserInfo();
  return (
    <View className="flex-row items-center gap-3 border-b border-border pb-3">
      <View className="flex-1">
        <TextProximaSoft>
          <TextProximaSoft code="hello_name" />
          {user?.fullname}
        </TextProximaSoft>
        <TextProximaSoft code="your_outstanding_payment_is" className="text-muted-foreground" />
      </View>
      <TextProximaSoft
        fontSize={20}
        className="font-bold text-dark-orange"
      >{`$ ${amount}`}</TextProximaSoft>
    </View>
  );
}

function HistoryItem({ item, onPress }: { item: OutstandingRecord; onPress(): void }) {
  // Date and number may be missing: with both, the middle line reads like "date | #12", and an
  // absent one drops out along with its separator.
  const { amount, status, service_date, service_no, description } = item;
  return (
    <TouchableOpacity
      role="button"
      className="mx-4 mb-3 gap-1 rounded-2xl border border-border bg-card p-3"
      onPress={onPress}
    >
      <View className="flex-row items-center justify-between">
        <TextProximaSoft fontSize={18} className="font-bold">{`$ ${amount}`}</TextProximaSoft>
        <PayNowButton isPaid={status !== "Unpaid"} />
      </View>
      <TextProximaSoft className="font-bold">
        {[service_date, service_no && `#${service_no}`].filter(Boolean).join(" | ")}
      </TextProximaSoft>
      <TextProximaSoft numberOfLines={2} className="text-muted-foreground">
        {description}
      </TextProximaSoft>
    </TouchableOpacity>
  );
}
