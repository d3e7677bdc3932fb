/*
 * Lists the cards on sale, page by page, and opens the purchase of the one tapped. The first page
 * also carries the ways to pay, which travel with the chosen card to GiftCardBuyScreen.
 */
import { View } from "react-native";

import { PagedList } from "@/components/lists/PagedList";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { ScreenProps } from "@/core/navigation";

import { GiftCardListItem } from "./GiftCardListItem";
import { NoGiftCards } from "./NoGiftCards";
import { PrizeApi } from "./PrizeApi";

const useGetPrizeListForSale = () =>
  usePagedQuery({
    queryKey: ["gift-cards-for-sale"],
    // The first page has no link, so PrizeApi falls back to the sale address; later ones are
    // fetched by the link they were given.
    fetchPage: ({ link }, signal) => PrizeApi.getPrizeListForSale(link, signal),
    idOf: ({ id }) => id,
  });

/** Cards with a price of their own. */
export default function GiftCardForSaleListScreen({
  navigation,
}: ScreenProps<"GiftCardForSaleListScreen">) {
  const list = useGetPrizeListForSale();
  // Until the first page is there, the fallback object leaves all three undefined.
  const { allowed_payment, cards, payment } = list.first ?? {};
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={({ id }) => id}
        contentContainerStyle={{ paddingTop: 16 }}
        empty={<NoGiftCards text="no_gift_card_available" />}
        skeleton="cover"
        renderItem={({ item }) => (
          <GiftCardListItem
            data={item}
            expires={item.period}
            onPress={() =>
              navigation.navigate("GiftCardBuyScreen", { item, allowed_payment, cards, payment })
            }
          />
        )}
      />
    </View>
  );
}
