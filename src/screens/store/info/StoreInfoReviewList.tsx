/*
 * Lists a store's reviews page by page, under a heading with the overall rating and above an empty
 * state for a store without any. The paged query feeds PagedList, which draws a Review for each
 * entry with a line between neighbours. The heading takes the rating from the first entry of the
 * list but the count from the store it was given.
 */
import dayjs from "dayjs";
import customParseFormat from "dayjs/plugin/customParseFormat";
import { View } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { FallbackImage } from "@/components/pictures/FallbackImage";
import { Icon } from "@/components/pictures/Icon";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

import type { StoreReview } from "../shared/catalogueRecords";
import { StoreApi } from "../shared/StoreApi";

// Has to run before toDay parses anything: without this plugin dayjs doesn't follow the given
// format, and dates with the day first would be misread or rejected.
dayjs.extend(customParseFormat);

const useStoreRatingListApi = (storeId: Id) =>
  usePagedQuery({
    queryKey: ["store-rating-list-infinite", String(storeId)],
    // The first page has no link and is asked for by store id. Later pages follow the link they
    // are given.
    fetchPage: ({ link }, signal) =>
      link
        ? StoreApi.getStoreRatingsByLink(link, signal)
        : StoreApi.getStoreRatings(storeId, signal),
    // Reviews are given no id, neither here nor in PagedList, so nothing in this code tells two
    // equal ones apart.
    idOf: () => undefined,
  });

/** What people think of a store, and what it answers. */
export function StoreInfoReviewList({ store }: { store: StoreRecord }) {
  // The heading shows only once there are entries. A missing store_rate leaves its place blank,
  // and a count of null or undefined drops the brackets, while 0 still shows as "(0)".
  const list = useStoreRatingListApi(store.store_id);
  return (
    <PagedList
      list={list}
      idOf={() => undefined}
      header={
        list.entries.length ? (
          <TextProximaSoft fontSize={16} className="px-[15px] pb-2 font-bold">
            <TextI18n code="rating" />
            {` ${list.first?.store_rate ?? ""} `}
            {store.count_rating != null && (
              <TextProximaSoft fontSize={14} fontWeight="normal" className="text-muted-foreground">
                {`(${store.count_rating})`}
              </TextProximaSoft>
            )}
          </TextProximaSoft>
        ) : undefined
      }
      renderItem={({ item, index }) => (
        <View>
          {index > 0 && <View className="ml-[70px] h-px bg-accent" />}
          <Review review={item} storeName={store.company_name} />
        </View>
      )}
      empty={
        <EmptyState
          picture={
            <Icon
              set="Ionicons"
              name="chatbubble-ellipses-outline"
              size={150}
              className="text-muted-foreground/40"
            />
          }
          text="no_rating_data"
        />
      }
    />
  );
}

/** A date that can't be read shows as it came. */
function toDay(date: string) {
  // The format has the day before the month and a 12-hour clock. The time is read but not shown:
  // only the day is left, with dashes in place of slashes.
  const day = dayjs(date, "DD/MM/YYYY hh:mm A");
  return day.isValid() ? day.format("DD-MM-YYYY") : date;
}

/**
 * The store's name is passed in because it heads the answer, and the review's own fields here
 * don't include it.
 */
function Review({ review, storeName }: { review: StoreReview; storeName?: string | null }) {
  // Date, message and answer are each left out when empty, so a bare rating takes one row. Without
  // a usable picture the first letter of full_name stands in, and a missing name leaves the circle
  // empty.
  const { full_name, img, rating, date, msg, store_reply } = review;
  return (
    <View className="flex-row gap-3 p-[15px]">
      <View className="size-[50px] items-center justify-center overflow-hidden rounded-full border border-border bg-muted">
        <FallbackImage
          source={{ uri: img, width: 50 }}
          contentFit="cover"
          style={{ width: 50, height: 50 }}
          fallback={
            <TextProximaSoft fontSize={20} className="font-bold text-muted-foreground">
              {full_name?.[0]}
            </TextProximaSoft>
          }
        />
      </View>
      <View className="flex-1 gap-2">
        <View className="flex-row gap-2">
          <TextProximaSoft className="flex-1 font-bold">{full_name}</TextProximaSoft>
          <View className="items-end">
            <TextProximaSoft className="font-medium text-warning">{`★ ${rating}`}</TextProximaSoft>
            {!!date && (
              <TextProximaSoft fontSize={12} className="text-muted-foreground">
                {toDay(date)}
              </TextProximaSoft>
            )}
          </View>
        </View>
        {!!msg && (
          <View className="rounded-xl bg-card p-3">
            <TextProximaSoft>{msg}</TextProximaSoft>
          </View>
        )}
        {!!store_reply && (
          <View className="gap-1 rounded-xl bg-card p-3">
            <TextProximaSoft className="font-bold text-muted-foreground">
              {storeName}
            </TextProximaSoft>
            <TextProximaSoft className="text-muted-foreground">{store_reply}</TextProximaSoft>
          </View>
        )}
      </View>
    </View>
  );
}
