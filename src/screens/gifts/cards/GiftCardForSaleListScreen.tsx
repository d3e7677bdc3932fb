import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { PagedList } from "@/components/lists/PagedList";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { ScreenProps } from "@/core/navigation";

import { Expiry } from "./GiftCardListItem";
import { GiftPicture } from "./GiftPicture";
import { NoGiftCards } from "./NoGiftCards";
import { type GiftCardOffer, PrizeApi } from "./PrizeApi";

const useGetPrizeListForSale = () =>
  usePagedQuery({
    queryKey: ["gift-cards-for-sale"],
    fetchPage: ({ link }, signal) => PrizeApi.getPrizeListForSale(link, signal),
    idOf: ({ id }) => id,
  });

/** Cards with a price of their own. */
export default function GiftCardForSaleListScreen({
  navigation,
}: ScreenProps<"GiftCardForSaleListScreen">) {
  const list = useGetPrizeListForSale();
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
          <GiftCardForSaleListItem
            data={item}
            onPress={() =>
              navigation.navigate("GiftCardBuyScreen", { item, allowed_payment, cards, payment })
            }
          />
        )}
      />
    </View>
  );
}

interface ItemProps {
  data: GiftCardOffer;
  onPress(): void;
}

const GiftCardForSaleListItem = ({ data, onPress }: ItemProps) => (
  <TouchableOpacity
    role="button"
    className="mx-4 mb-4 gap-2 rounded-xl border border-border bg-card p-3.5 shadow-sm"
    onPress={onPress}
  >
    <GiftPicture image={data.image} />
    <TextProximaSoft fontSize={16} className="font-bold">
      {data.name}
    </TextProximaSoft>
    {data.description && (
      <TextProximaSoft fontSize="small" numberOfLines={1} className="text-muted-foreground">
        {data.description}
      </TextProximaSoft>
    )}
    {data.period && <Expiry text={data.period} />}
  </TouchableOpacity>
);
