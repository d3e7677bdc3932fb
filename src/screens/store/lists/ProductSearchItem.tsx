/*
 * Draws one found item as a single button: name, description and price on the left, the picture if
 * there is one on the right, and the seller below. Name and description are looked up for the
 * current locale, with the English fields handed over as defaults. The price takes "$" only when
 * currency_symbol is null or undefined, so an empty symbol stays empty.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import type { ItemRecord } from "@/core/store/records";
import { AppUtils } from "@/core/utils/AppUtils";
import { formatPrice } from "@/core/utils/format";

/** An item of any store, and who sells it. */
export function ProductSearchItem({ data: item, onPress }: { data: ItemRecord; onPress(): void }) {
  const { locale } = useLocale();
  // May come out empty; the `!!` below then yields false, because React Native can't draw a bare
  // empty string outside a text.
  const description = AppUtils.getLocaleField(item, "description", locale, item.description_en);
  // An item without a store still gets a seller line, with this fixed text. A store with an empty
  // company_name drops the words, but the text element stays and keeps the arrow at the right
  // edge.
  const seller = item.store ? item.store.company_name : "Unknow store";
  return (
    <TouchableOpacity
      role="button"
      className="mx-auto w-full max-w-2xl gap-3 p-[15px]"
      onPress={onPress}
    >
      <View className="flex-row gap-4">
        <View className="flex-1 gap-1.5">
          <TextProximaSoft fontSize={16} className="font-medium">
            {AppUtils.getLocaleField(item, "name", locale, item.name_en)}
          </TextProximaSoft>
          {!!description && (
            <TextProximaSoft numberOfLines={3} className="text-muted-foreground">
              {description}
            </TextProximaSoft>
          )}
          <TextProximaSoft className="font-bold">
            {`${item.currency_symbol ?? "$"} ${formatPrice(item.price)}`}
          </TextProximaSoft>
        </View>
        {!!item.image && (
          <NetworkFastImage
            source={{ uri: item.image, width: 100 }}
            contentFit="cover"
            recyclingKey={String(item.id)}
            style={{ width: 100, height: 100, borderRadius: 12 }}
          />
        )}
      </View>
      <View className="flex-row items-center gap-2">
        <TextProximaSoft numberOfLines={1} className="flex-1 text-muted-foreground">
          {!!seller && (
            <>
              <TextI18n code="sold_by" />
              {": "}
              <TextProximaSoft className="font-medium text-foreground">{seller}</TextProximaSoft>
            </>
          )}
        </TextProximaSoft>
        <Icon
          set="Ionicons"
          name="arrow-forward-circle-outline"
          size={22}
          className="text-muted-foreground"
        />
      </View>
    </TouchableOpacity>
  );
}
