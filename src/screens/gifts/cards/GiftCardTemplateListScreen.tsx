/*
 * Lists the pictures that a gift card can be bought with and opens the purchase for the one
 * tapped. Unlike a card on sale, a picture goes to GiftCardBuyScreen together with a list of
 * amounts, which comes from the first page along with the ways to pay.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { PagedList } from "@/components/lists/PagedList";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { ScreenProps } from "@/core/navigation";

import { GiftPicture } from "./GiftPicture";
import { NoGiftCards } from "./NoGiftCards";
import { PrizeApi } from "./PrizeApi";

/** Pictures to give money with. */
export default function GiftCardTemplateListScreen({
  navigation,
}: ScreenProps<"GiftCardTemplateListScreen">) {
  // Loads by link: the first call has none and gets PrizeApi's template address.
  const list = usePagedQuery({
    queryKey: ["gift-card-templates"],
    fetchPage: ({ link }, signal) => PrizeApi.getGiftCardTemplates(link, signal),
    idOf: ({ id }) => id,
  });
  // These belong to the page, not to a single picture, so they are read once from the first page
  // and are undefined until it has loaded.
  const { allowed_payment, cards, payment, template_amount } = list.first ?? {};
  // The amounts are handed over under the name `templates`, which the list of cards on sale leaves
  // out though it opens the same screen.
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={({ id }) => id}
        contentContainerStyle={{ paddingTop: 16 }}
        empty={<NoGiftCards text="no_gift_card_available" />}
        skeleton="cover"
        renderItem={({ item }) => (
          <TouchableOpacity
            role="button"
            className="mx-4 mb-4 gap-2 rounded-xl bg-accent p-3.5"
            onPress={() =>
              navigation.navigate("GiftCardBuyScreen", {
                item,
                allowed_payment,
                cards,
                payment,
                templates: template_amount,
              })
            }
          >
            <GiftPicture image={item.image} />
            <TextProximaSoft fontSize={16} className="font-bold">
              {item.name}
            </TextProximaSoft>
          </TouchableOpacity>
        )}
      />
    </View>
  );
}
