/*
 * Shows a plus button and, once something is in the cart, a minus button and the count before it.
 * It holds no state: the count and both flags come from its owner, and a press only calls back, so
 * the number changes when the owner renders it anew. Near the count, the plus takes touches from a
 * narrower margin at its left, which keeps it off its neighbours.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  /** Of what is counted, for people who listen. */
  name?: string;
  /**
   * At 0 only the plus is drawn.
   */
  quantity: number;
  /** At this quantity or below it, the minus takes the item away. */
  least: number;
  /**
   * The side of each button; the icons scale with it.
   */
  size?: number;
  /**
   * Greys the plus and stops its presses. The minus stays usable, so a full cart line can still be
   * lowered.
   */
  disableIncrement: boolean;
  /**
   * Puts a spinner in place of the plus and blocks it, so that a second press can't start another
   * addition while the first one waits.
   */
  loadingOptions: boolean;
  onPressAdd(): void;
  onPressRemove(): void;
}

/** How many are in the cart, over the corner of an item's picture. */
export function QuantityControl({
  name = "",
  quantity,
  least,
  size = 30,
  disableIncrement,
  loadingOptions,
  onPressAdd,
  onPressRemove,
}: Props) {
  const translate = useTranslate();
  // With a least of 3, a quantity of 4 shows a minus, while 3 or 2 shows the bin and the label for
  // removing.
  const isLast = quantity <= least;
  const square = { width: size, height: size };
  return (
    <View className="flex-row items-center rounded-full border border-border bg-background">
      {quantity > 0 && (
        <>
          <TouchableOpacity
            role="button"
            aria-label={`${translate(isLast ? "remove" : "decrease")} ${name}`}
            hitSlop={{ top: 20, bottom: 20, left: 10, right: 10 }}
            className="items-center justify-center"
            style={square}
            onPress={onPressRemove}
          >
            <Icon
              set="Ionicons"
              name={isLast ? "trash-outline" : "remove"}
              size={size * 0.55}
              className={isLast ? "text-destructive" : "text-foreground"}
            />
          </TouchableOpacity>
          <TextProximaSoft aria-live="polite" className="min-w-4 text-center font-bold">
            {quantity}
          </TextProximaSoft>
        </>
      )}
      <TouchableOpacity
        role="button"
        aria-label={`${translate("increase")} ${name}`}
        aria-busy={loadingOptions}
        disabled={disableIncrement || loadingOptions}
        hitSlop={{ top: 10, right: 20, bottom: 12, left: quantity ? 4 : 10 }}
        className={cn(
          "items-center justify-center rounded-full bg-brand",
          disableIncrement && "bg-muted",
        )}
        style={square}
        onPress={onPressAdd}
      >
        {loadingOptions ? (
          <Spinner size="small" className="text-brand-foreground" />
        ) : (
          <Icon
            set="Ionicons"
            name="add"
            size={size * 0.65}
            className={disableIncrement ? "text-muted-foreground" : "text-brand-foreground"}
          />
        )}
      </TouchableOpacity>
    </View>
  );
}
