/*
 * Home of the person's own cards: it lists them with their sums, and leads to a card's details,
 * the purchase history, claiming by code and buying. The list is paged by link and reloaded on
 * focus, so what happened on those other screens can show up on return. The history button lives
 * in the navigation header, which is set from an effect.
 */
import { useEffect } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { BottomBar } from "@/components/layout/BottomBar";
import { PagedList } from "@/components/lists/PagedList";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import type { ScreenProps } from "@/core/navigation";

import { CardAmount } from "./CardFact";
import { GiftCardListItem } from "./GiftCardListItem";
import { NoGiftCards } from "./NoGiftCards";
import { PrizeApi } from "./PrizeApi";

/**
 * Pages of owned cards, told apart by their ids.
 */
const useGetPrizeList = () =>
  usePagedQuery({
    queryKey: ["prize-list"],
    // No link means the first page, for which PrizeApi uses its own list address.
    fetchPage: ({ link }, signal) => PrizeApi.getPrizeList(link, signal),
    idOf: ({ id }) => id,
  });

/** The person's own cards. */
export default function GiftCardScreen({ navigation }: ScreenProps<"GiftCardScreen">) {
  const list = useGetPrizeList();
  // The person may come back from adding one.
  useOnFocus(list.reload);

  // The header belongs to the navigator, so changing it is a side effect and must not happen
  // during render. It depends on navigation alone, so a change in the list doesn't set the button
  // again.
  useEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <IconButton
          set="Ionicons"
          icon="list"
          label="gift_card_history"
          onPress={() => navigation.navigate("GiftCardHistoryScreen")}
        />
      ),
    });
  }, [navigation]);

  // A tapped card is passed on whole, so the detail screen draws what this list last loaded and
  // doesn't fetch the card itself. The sums go in as children, which places them below the expiry
  // line.
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={({ id }) => id}
        contentContainerStyle={{ paddingTop: 16 }}
        empty={<NoGiftCards text="no_gift_card_data" />}
        skeleton="cover"
        renderItem={({ item }) => (
          <GiftCardListItem
            data={item}
            expires={item.expired}
            onPress={() => navigation.navigate("GiftCardDetailScreen", { data: item })}
          >
            <View className="flex-row flex-wrap gap-2">
              <CardAmount label="amount" value={item.amount} />
              <CardAmount label="used" value={item.used} />
              <CardAmount label="remain" value={item.remain} />
            </View>
          </GiftCardListItem>
        )}
      />
      <BottomBar className="flex-row">
        <Button
          title="add_gift_card"
          tone="secondary"
          className="flex-1"
          onPress={() => navigation.navigate("GiftCardClaimWithCodeScreen")}
        />
        <Button
          title="buy_gift_card"
          tone="brand"
          className="flex-1"
          onPress={() => navigation.navigate("GiftCardTemplateListScreen")}
        />
      </BottomBar>
    </View>
  );
}
