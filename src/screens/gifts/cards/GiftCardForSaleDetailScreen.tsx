/*
 * Presents a card on sale, with its price, period and scope, above the items it can be spent on,
 * and leads on to buying it. The card comes in the route params, and its link_item goes to
 * EligibleItemList, which takes the rest as its header. The buy button stands outside that list,
 * in a bar below it.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";

import { CardAmount } from "./CardFact";
import { CardScope } from "./CardScope";
import { EligibleItemList } from "./EligibleItemList";
import { Expiry } from "./GiftCardListItem";

/** A card on sale, and what it can be spent on. */
export default function GiftCardForSaleDetailScreen({
  route: { params },
  navigation,
}: ScreenProps<"GiftCardForSaleDetailScreen">) {
  // Just the card is taken out for drawing. The params stay whole, because the buy button passes
  // them on unchanged, along with whatever else the caller put beside the item.
  const { item } = params;
  // A card without a picture gets a gift icon in a round badge, so the heading keeps something at
  // its left. Description and period are left out when empty, while amount and sale price are both
  // handed to CardAmount whatever their value.
  return (
    <View className="flex-1 bg-background">
      <EligibleItemList
        linkItem={item.link_item}
        header={
          <>
            <View className="flex-row items-center gap-3">
              {item.image ? (
                <NetworkFastImage
                  source={{ uri: item.image, width: 40 }}
                  style={{ width: 40, height: 40 }}
                />
              ) : (
                <View className="size-[50px] items-center justify-center rounded-full bg-accent">
                  <Icon set="Ionicons" name="gift" size={24} className="text-warning" />
                </View>
              )}
              <View className="flex-1">
                <TextProximaSoft role="heading" fontSize={20} className="font-bold">
                  {item.name}
                </TextProximaSoft>
                {item.description && (
                  <TextProximaSoft className="text-muted-foreground">
                    {item.description}
                  </TextProximaSoft>
                )}
                {item.period && <Expiry text={item.period} />}
              </View>
            </View>
            <View className="flex-row gap-3">
              <CardAmount label="amount" value={item.amount} />
              <CardAmount label="sale_price" value={item.sale_price} />
            </View>
            <CardScope heading="services" names={item.services} />
            <CardScope heading="stores" names={item.stores} />
          </>
        }
      />
      <BottomBar>
        <Button
          title="buy"
          tone="brand"
          onPress={() => navigation.navigate("GiftCardBuyScreen", params)}
        />
      </BottomBar>
    </View>
  );
}
