/*
 * Shows a cart line with its price, choices, wishes and stock trouble, above a stepper that
 * changes its quantity. Nothing is changed here: the stepper's moves become onAdd or onRemove, and
 * the new quantity comes back through `line`. Pressing the text above the stepper calls onPress
 * instead.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Stepper } from "@/components/choices/Stepper";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { CartVariant } from "@/core/store/cart";
import type { ItemRecord } from "@/core/store/records";
import type { AlternateItem } from "@/core/store/variantId";
import { AppUtils } from "@/core/utils/AppUtils";
import { calculateVariantPrice } from "@/screens/store/shared/cart/cartPrices";

import type { StockShortfall } from "./stockShortfalls";

interface Props {
  item: ItemRecord;
  line: CartVariant;
  /**
   * A stock of 0 or "0" reads as sold out, while 2 reads as only 2 available.
   */
  shortfall?: StockShortfall;
  onPress(): void;
  onAdd(): void;
  /** Takes as many units away at once. */
  onRemove(quantity: number): void;
}

/** What the person wants when the item isn't there. */
function wishOf({ cancelItem, cancelOrder, contactMe }: AlternateItem = {}) {
  // The order decides when several flags are set: cancelling the item wins over cancelling the
  // order, and both win over being contacted. The results are translation codes, not texts to
  // show.
  if (cancelItem) return "cancel_item";
  if (cancelOrder) return "cancel_entire_order";
  return contactMe ? "contact_me" : undefined;
}

/** One line of the cart, which is changed in place. */
export function CartLine({ item, line, shortfall, onPress, onAdd, onRemove }: Props) {
  const translate = useTranslate();
  const { locale } = useLocale();
  const { quantity, option, attributes = [], specialInstruction, alternateItem } = line;
  const name = AppUtils.getLocaleField(item, "name", locale, item.name_en) ?? "";
  const addOns = attributes.map((addOn) => addOn.name).join(" / ");
  // The option comes first, then the add-ons: "Large" with "Egg" and "Cheese" gives "Large Egg /
  // Cheese". Missing parts leave no stray space.
  const choices = [option?.name, addOns].filter(Boolean).join(" ");
  const wish = wishOf(alternateItem);
  // A minimum of 0 or none counts as 1.
  const least = item.min_order || 1;
  // The stricter limit holds: at most 10 per order with 4 in stock gives 4. A max_order of 0 means
  // no limit, but tracked stock without a number counts as 0.
  const most = Math.min(
    item.max_order || Infinity,
    item.enabled_stock ? (item.stock ?? 0) : Infinity,
  );

  // The stepper reports a new value, but the callbacks take steps, so only its direction is used:
  // from 2 to 3 calls onAdd once. Its onRemove takes the whole minimum away, as a line with a
  // minimum of 3 can't stay at 2.
  return (
    <View className="gap-1 py-3">
      <TouchableOpacity role="button" className="gap-0.5" onPress={onPress}>
        <View className="flex-row gap-3">
          <TextProximaSoft numberOfLines={3} className="min-w-0 flex-1">
            {name}
          </TextProximaSoft>
          <TextProximaSoft className="font-bold">
            {`${item.currency_symbol || "$"} ${calculateVariantPrice({ ...line, item }).toFixed(2)}`}
          </TextProximaSoft>
        </View>
        {!!item.min_order && (
          <TextProximaSoft fontSize="small">
            {`${translate("min_order_numer")}: `}
            <TextProximaSoft className="text-destructive">{item.min_order}</TextProximaSoft>
          </TextProximaSoft>
        )}
        {!!choices && <Detail>{choices}</Detail>}
        {!!specialInstruction && <Detail>{specialInstruction}</Detail>}
        {wish && (
          <TextProximaSoft fontSize="small" className="text-warning">
            {`${translate("if_not_available")}: ${translate(wish)}`}
          </TextProximaSoft>
        )}
        {shortfall && (
          <TextProximaSoft
            role="alert"
            code={Number(shortfall.stock) === 0 ? "sold_out" : "only_x_available"}
            params={{ amount: shortfall.stock ?? "" }}
            className="font-bold text-destructive"
          />
        )}
      </TouchableOpacity>
      <Stepper
        className="self-end"
        label={name}
        value={quantity}
        min={least}
        max={most}
        onChange={(value) => (value > quantity ? onAdd() : onRemove(1))}
        onRemove={() => onRemove(least)}
      />
    </View>
  );
}

const Detail = ({ children }: { children: string }) => (
  <TextProximaSoft fontSize="small" className="text-muted-foreground">
    {children}
  </TextProximaSoft>
);
