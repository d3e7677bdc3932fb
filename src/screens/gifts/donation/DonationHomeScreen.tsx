/*
 * Lists the person's past donations, newest request state included, and offers a way to donate
 * when there are none. The hook wraps the paged query and keeps asking for pages until a screen is
 * filled, since the list's own scrolling can't trigger that. The screen then just draws what the
 * hook returns.
 */
import { useEffect, useEffectEvent } from "react";
import { View } from "react-native";

import { PagedList } from "@/components/lists/PagedList";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { LabelledRow } from "@/components/text/LabelledRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { DonationApi, type DonationRecord } from "@/core/api/DonationApi";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { ScreenProps } from "@/core/navigation";
import { isNonZero } from "@/core/utils/money";

import { NoDonations } from "./NoDonations";

/** More than any phone shows at once. */
const screenful = 6;

/** Donations come without ids, and two may look the same. */
const idOf = () => undefined;

/**
 * Loads the history and fills the first screen by itself, one page after another.
 */
function useDonationHistoryList() {
  const list = usePagedQuery({
    queryKey: ["my-donation-history"],
    // The first page has a call of its own; the following ones go by link.
    fetchPage: ({ link }, signal) =>
      link ? DonationApi.getHistoryByLink(link, signal) : DonationApi.getHistory(signal),
    idOf,
    retryDelay: 3000,
  });
  // A page holds one record: a short list doesn't scroll, and would never ask for the next one.
  const count = list.entries.length;
  // False while a page is loading, so requests don't overlap, and after a failed one, so the
  // effect doesn't repeat it endlessly.
  const canLoad = list.hasMore && !list.isLoadingMore && !list.moreError;
  // Reads the latest list without making it a dependency, so the effect runs on changes of canLoad
  // or count and not on every render.
  const loadMore = useEffectEvent(() => list.loadMore());
  // Each page that arrives raises the count and sets this off again: with one record a page it
  // goes 1, 2, 3 and stops at 6, or sooner when there are no more. From there on, scrolling asks
  // for the rest.
  useEffect(() => {
    if (canLoad && count < screenful) loadMore();
  }, [canLoad, count]);
  return list;
}

/** What the person has donated. */
export default function DonationHomeScreen({ navigation }: ScreenProps<"DonationHomeScreen">) {
  const list = useDonationHistoryList();
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={idOf}
        empty={
          <NoDonations
            action={{
              title: "donate_now",
              onPress: () => navigation.navigate("DoneeListScreen"),
            }}
          />
        }
        contentContainerStyle={{ paddingTop: 16 }}
        skeleton="card"
        renderItem={({ item }) => <Donation donation={item} />}
      />
    </View>
  );
}

/**
 * One donation. Description and logo are optional, and points get a row when they aren't zero,
 * while amount and date have theirs in every case.
 */
const Donation = ({
  donation: { donee_name, donee, amount, points, date },
}: {
  donation: DonationRecord;
}) => (
  <View className="mx-4 mb-4 gap-2 rounded-2xl border border-border bg-card p-4">
    <View className="flex-row gap-3">
      <View className="flex-1 gap-1">
        <TextProximaSoft fontSize={18} className="font-bold">
          {donee_name}
        </TextProximaSoft>
        {donee?.description && (
          <TextProximaSoft numberOfLines={2} className="text-muted-foreground">
            {donee.description}
          </TextProximaSoft>
        )}
      </View>
      {donee?.logo && (
        <NetworkFastImage
          source={{ uri: donee.logo, width: 80 }}
          style={{ width: 80, height: 80, borderRadius: 40 }}
        />
      )}
    </View>
    <View className="gap-1 border-t border-dashed border-border pt-2">
      <LabelledRow isStrong label="donation" value={amount} />
      {isNonZero(points) && <LabelledRow isStrong label="points" value={points} />}
      <LabelledRow isStrong label="date" value={date} />
    </View>
  </View>
);
