/*
 * Draws one item as a fixed-width card: picture on top, price, notes and name below. The quantity
 * buttons are a sibling of the touchable card, laid over it, so a press on them adds or removes
 * instead of opening the item. An item out of stock is dimmed and its card can't be pressed.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Price } from "@/components/text/Price";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { ProductNotes } from "./ProductNotes";
import { ProductPicture } from "./ProductPicture";
import { type ProductView, readProduct } from "./ProductView";
import { QuantityControl } from "./QuantityControl";

interface Props extends ProductView {
  width?: number;
  spacing?: number;
  addIconSize?: number;
}

/** An item as a square picture, with its price and name below. */
export function ProductItemGrid({
  width,
  spacing = 15,
  addIconSize = 30,
  onPress,
  ...product
}: Props) {
  // Read even when a width is given, since a hook may not be called conditionally.
  const contentWidth = useContentWidth();
  const { item, locale } = product;
  const { name, isInStock, least } = readProduct(item, locale);
  // Without a width, two cards share the content: 375 / 2 - 7.5 gives 180 each.
  const outer = width ?? contentWidth / 2 - 7.5;
  // Half the spacing is padding on either side, so the picture fills what is left: 180 - 15 = 165.
  const side = outer - spacing;
  return (
    <View
      style={{ width: outer, paddingHorizontal: spacing / 2 }}
      className={isInStock ? undefined : "opacity-50"}
    >
      <TouchableOpacity role="button" aria-label={name} disabled={!isInStock} onPress={onPress}>
        <ProductPicture image={item.image} size={side} />
        <View className="gap-0.5 pt-5">
          <Price
            value={item.price}
            former={item.original_price}
            symbol={item.currency_symbol ?? "$"}
          />
          <ProductNotes item={item} stockLabel="available" />
          <TextProximaSoft numberOfLines={2} className="text-muted-foreground">
            {name}
          </TextProximaSoft>
        </View>
      </TouchableOpacity>
      {/* Its middle is the picture's lower edge. */}
      <View
        pointerEvents="box-none"
        className="absolute"
        style={{ top: side - addIconSize / 2 - 1, right: spacing / 2 + 4 }}
      >
        <QuantityControl {...product} name={name} least={least} size={addIconSize} />
      </View>
    </View>
  );
}
