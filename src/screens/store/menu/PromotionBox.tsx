/*
 * Frames the offer's items as list rows under its title in capitals. The raw items pass through
 * readItems first, and what remains decides whether there is a box at all.
 */
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import type { MenuOrigin } from "../shared/product/MenuOrigin";
import { Product } from "../shared/product/Product";
import { readItems } from "../shared/readItem";
import type { LayoutProps } from "./useMenu";

interface Props {
  origin: MenuOrigin;
  promotions: LayoutProps["params"]["promotions"];
  listImageSize?: number;
}

/** The items of the offer that led to the menu. */
export function PromotionBox({ origin, promotions, listImageSize }: Props) {
  const items = readItems(promotions?.items ?? []);
  // A title without items shows nothing either. From here on there is a first row, which goes
  // without the border that divides the later ones.
  if (!items.length) return null;
  return (
    <View className="m-2.5 overflow-hidden rounded-2xl border border-border">
      {!!promotions?.title && (
        <TextProximaSoft
          role="heading"
          numberOfLines={2}
          className="px-4 pt-3 text-lg font-bold text-destructive"
        >
          {promotions.title.toUpperCase()}
        </TextProximaSoft>
      )}
      {items.map((item, index) => (
        <View key={item.id} className={index ? "border-t border-border" : undefined}>
          <Product origin={origin} item={item} type="list" listImageSize={listImageSize} />
        </View>
      ))}
    </View>
  );
}
