/*
 * Draws one item as a row: texts at the left, an optional picture at the right, and the quantity
 * buttons laid over the bottom right corner. The buttons stand outside the touchable row, so that
 * pressing them doesn't open the item. An item out of stock is dimmed and its row can't be
 * pressed.
 */
import { useWindowDimensions, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { ImageUrlBuilder } from "@/components/pictures/ImageUrlBuilder";
import { Price } from "@/components/text/Price";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

import { ProductNotes } from "./ProductNotes";
import { ProductPicture } from "./ProductPicture";
import { type ProductView, readProduct } from "./ProductView";
import { QuantityControl } from "./QuantityControl";

/** An item as a row, with its picture at the right. */
export function ProductItemList({
  imageSize,
  onPress,
  ...product
}: ProductView & { imageSize?: number }) {
  const { width } = useWindowDimensions();
  const { item, locale } = product;
  const { name, description, isInStock, least } = readProduct(item, locale);
  // The picture's side follows the window but stops growing at 480: a window of 360 gives 100, one
  // of 480 or 1000 about 133. It is also the least height of the text column, so rows without a
  // picture keep the same height.
  const size = imageSize ?? Math.min(width, 480) / 3.6;
  // A default image counts as none. The price then gets padding at its right, because the text
  // column reaches under the quantity buttons once no picture holds that place.
  const hasPicture = !!item.image && !ImageUrlBuilder.isDefaultImage(item.image);
  return (
    <View className={isInStock ? undefined : "opacity-50"}>
      <TouchableOpacity
        role="button"
        aria-label={name}
        disabled={!isInStock}
        className="flex-row gap-3 px-4 py-3"
        onPress={onPress}
      >
        <View className="flex-1 gap-1" style={{ minHeight: size }}>
          <TextProximaSoft numberOfLines={description ? 2 : 3} className="font-medium">
            {name}
          </TextProximaSoft>
          {!!description && (
            <TextProximaSoft fontSize="small" numberOfLines={2} className="text-muted-foreground">
              {description}
            </TextProximaSoft>
          )}
          <ProductNotes item={item} stockLabel="remaining" />
          <View className={cn("mt-auto", !hasPicture && "pr-28")}>
            <Price value={item.price} former={item.original_price} />
          </View>
        </View>
        {hasPicture && <ProductPicture image={item.image} size={size} />}
      </TouchableOpacity>
      <View pointerEvents="box-none" className="absolute right-5 bottom-4">
        <QuantityControl {...product} name={name} least={least} />
      </View>
    </View>
  );
}
