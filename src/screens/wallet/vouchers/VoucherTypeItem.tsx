/*
 * Draws one value as a radio button with its name and price. It doesn't remember being chosen: the
 * parent sets `isChosen` and has to see to it that one value at most has it.
 */
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Price } from "@/components/text/Price";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

import type { VoucherValue } from "./VoucherApi";

interface Props {
  /**
   * A former price is passed on only if there is one: an `original_value` of 50 is, while null or
   * the number 0 becomes undefined.
   */
  item: VoucherValue;
  isChosen: boolean;
  onPress(): void;
}

/** One of the values that a voucher comes in. */
export const VoucherTypeItem = ({ item, isChosen, onPress }: Props) => (
  <TouchableOpacity
    role="radio"
    aria-checked={isChosen}
    className={cn(
      "min-w-24 gap-1 rounded-xl border-2 px-4 py-3",
      isChosen ? "border-brand" : "border-border",
    )}
    onPress={onPress}
  >
    <TextProximaSoft className={isChosen ? "text-brand" : ""}>{item.name}</TextProximaSoft>
    <Price
      value={item.value}
      former={item.original_value || undefined}
      size={18}
      className={isChosen ? "text-brand" : "text-destructive"}
    />
  </TouchableOpacity>
);
