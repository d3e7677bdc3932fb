/*
 * Draws a row from `toRows` in one of three shapes: a section's title, a single product across the
 * width, or tiles side by side.
 */
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { MenuOrigin } from "../product/MenuOrigin";
import { Product } from "../product/Product";
import { type MenuRow, recommended } from "./menuRows";

/** One row of a menu in sections. */
export function MenuRowView({ row, origin }: { row: MenuRow; origin: MenuOrigin }) {
  const translate = useTranslate();
  // Only title rows have this key, so the check also narrows the type for what follows.
  if ("title" in row)
    return (
      <TextProximaSoft
        role="heading"
        numberOfLines={2}
        className="mx-4 mt-5 mb-2 text-lg font-bold"
      >
        {row.title === recommended ? translate("recommended") : row.title}
      </TextProximaSoft>
    );
  // List rows hold exactly one item. The line above it is inset by 15 on both sides, and the inner
  // negative margin gives the product its full width back.
  if (row.type === "list")
    return (
      <View className={row.isFirst ? undefined : "mx-[15px] border-t border-border"}>
        <View className={row.isFirst ? undefined : "-mx-[15px]"}>
          <Product origin={origin} item={row.items[0]!} type="list" />
        </View>
      </View>
    );
  // An odd number of tiles leaves one alone in the last row.
  return (
    <View className="flex-row px-2 pb-4">
      {row.items.map((item) => (
        <Product key={item.id} origin={origin} item={item} categoryWidth={0} />
      ))}
    </View>
  );
}
