/*
 * Fetches a store's opening hours and draws a card for each day the server names, in the order of
 * the answer's entries. QueryView is given the query and passes the data on to the cards.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { QueryView } from "@/components/lists/QueryView";
import { FitText } from "@/components/text/FitText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { Id } from "@/core/utils/sameId";

import { StoreApi } from "../shared/StoreApi";

/** How the server writes that a day has no second opening. */
const none = "12:00 AM - 12:00 AM";

/**
 * The id is made a string, so 7 and "7" share one cache entry.
 */
const hoursQuery = (storeId: Id) =>
  queryOptions({
    queryKey: ["store-business-hours", String(storeId)],
    queryFn: ({ signal }) => StoreApi.getBusinessHors(storeId, signal),
  });

/** When a store is open, day by day. */
export function StoreInfoBusinessHours({ storeId }: { storeId: Id }) {
  // The first slot shows whenever it has text, even if it equals none. The second is left out when
  // it does, so such a day has one line. Without business_hour there are no cards.
  const hours = useQuery(hoursQuery(storeId));
  return (
    <QueryView query={hours}>
      {({ business_hour }) => (
        <View className="flex-row flex-wrap justify-between gap-y-2.5">
          {Object.entries(business_hour ?? {}).map(([day, slots]) => (
            <View key={day} className="w-[48.5%] rounded-xl bg-accent px-2 py-3">
              <TextProximaSoft
                code={day}
                className="text-accent-foreground"
                textTransform="uppercase"
              />
              {[slots?.slot1, slots?.slot2].map(
                (slot, index) =>
                  !!slot &&
                  (index === 0 || slot !== none) && (
                    <FitText key={index} fontSize={12} className="font-bold">
                      {slot}
                    </FitText>
                  ),
              )}
            </View>
          ))}
        </View>
      )}
    </QueryView>
  );
}
