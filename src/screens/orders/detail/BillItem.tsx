/*
 * Renders one line of an order: name and options on the left, then quantity and price, with the
 * notes below. Empty options, instructions and choices leave no row behind. The component holds no
 * state, and its caller decides whether the choice for missing items is shown.
 */
import { View } from "react-native";

import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { OrderDetailLine } from "../shared/OrderDetail";

interface Props {
  /**
   * A free item shows "$ 0.00" whatever its fSubTotal says, so a free tea with "1.00" still reads
   * as free. A paid line without a subtotal shows just the dollar sign.
   */
  line: OrderDetailLine;
  /** Says what was to happen if the item wasn't available. */
  showsChoice?: boolean;
}

/** What was ordered, how many, and what that has cost. */
export function BillItem({ line, showsChoice = false }: Props) {
  const translate = useTranslate();
  // The options and the instruction are printed as they came. item_not_vailable goes through
  // translate, so it is used as a translation key.
  const { options_name, tInstruction, item_not_vailable } = line;
  return (
    <View className="gap-1">
      <View className="flex-row gap-3">
        <View className="min-w-0 flex-1">
          <TextProximaSoft>{line.food_name}</TextProximaSoft>
          {!!options_name && (
            <TextProximaSoft fontSize="small" className="text-muted-foreground">
              {options_name}
            </TextProximaSoft>
          )}
        </View>
        <TextProximaSoft className="text-muted-foreground">{`x${line.iQty}`}</TextProximaSoft>
        <TextProximaSoft className="min-w-16 text-right">
          {`$ ${line.is_free_item ? "0.00" : (line.fSubTotal ?? "")}`}
        </TextProximaSoft>
      </View>
      {!!tInstruction && (
        <TextProximaSoft fontSize="small" className="text-muted-foreground">
          <TextI18n code="instruction" textTransform="capitalize" />
          {`: ${tInstruction}`}
        </TextProximaSoft>
      )}
      {showsChoice && !!item_not_vailable && (
        <TextProximaSoft fontSize="small" className="text-muted-foreground">
          <TextI18n code="if_not_available" textTransform="capitalize" />
          {`: ${translate(item_not_vailable)}`}
        </TextProximaSoft>
      )}
    </View>
  );
}
