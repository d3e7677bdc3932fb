import type { Locale } from "@/core/AppConstants";
import type { ItemRecord } from "@/core/store/records";
import { AppUtils } from "@/core/utils/AppUtils";

/** What an item's card is drawn from, and what its owner hears of it. */
export interface ProductView {
  item: ItemRecord;
  /** In the cart. */
  quantity: number;
  locale?: Locale | null;
  disableIncrement: boolean;
  /** Its options are on their way. */
  loadingOptions: boolean;
  onPress(): void;
  onPressAdd(): void;
  onPressRemove(): void;
}

export const readProduct = (item: ItemRecord, locale?: Locale | null) => ({
  name: AppUtils.getLocaleField(item, "name", locale, item.name_en),
  description: AppUtils.getLocaleField(item, "description", locale, item.description_en),
  isInStock: !item.enabled_stock || (item.stock ?? 0) > 0,
  least: item.min_order || 1,
});
