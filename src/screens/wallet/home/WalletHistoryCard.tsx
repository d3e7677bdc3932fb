/*
 * Draws one wallet movement as a card: description and signed amount on top, store and date below.
 * The presence of `order_id` decides whether the card can be pressed, and a press hands the whole
 * item back to the parent, which does the navigation. Colour and sign are both derived from
 * `type`.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";

import type { WalletTransaction } from "../shared/WalletApi";

/**
 * Read once when the module loads, so these colours do not follow a later change of theme.
 */
const { textPlusCurrency, textMinusCurrency, grey } = BaseTheme.colors;

/**
 * Keyed by plain strings since the server may send other types. Those miss the lookup and fall
 * back to grey, and they get the minus sign, as only "Credit" gets a plus.
 */
const colors: Record<string, string> = { Credit: textPlusCurrency, Debit: textMinusCurrency };

interface Props {
  item: WalletTransaction;
  handleDetailPress(item: WalletTransaction): void;
}

/** One movement of the wallet's money. Only those of an order lead on. */
export function WalletHistoryCard({ item, handleDetailPress }: Props) {
  // A "Credit" of "5.00" reads `+ $ 5.00`, a "Debit" of the same amount `- $ 5.00`. Without an
  // `order_id` the card loses its button role, its "view order" pill and its press together, so
  // these three conditions have to change as one.
  const { order_id, type, amount, description, store_name, date } = item;
  return (
    <TouchableOpacity
      role={order_id ? "button" : undefined}
      disabled={!order_id}
      className="mx-4 mb-2 gap-1 rounded-xl border border-border bg-card px-3.5 py-3"
      onPress={() => handleDetailPress(item)}
    >
      <View className="flex-row items-start gap-3">
        <TextProximaSoft className="flex-1 font-bold">{description}</TextProximaSoft>
        <TextProximaSoft className="font-bold" color={colors[type] ?? grey}>
          {`${type === "Credit" ? "+" : "-"} $ ${amount}`}
        </TextProximaSoft>
      </View>
      <View className="flex-row items-end gap-3">
        <View className="flex-1 gap-1">
          {!!store_name && <TextProximaSoft fontSize="small">{store_name}</TextProximaSoft>}
          <TextProximaSoft fontSize="small" className="text-muted-foreground">
            {date}
          </TextProximaSoft>
        </View>
        {!!order_id && (
          <View className="flex-row items-center gap-1 rounded-full border border-border px-2.5 py-1">
            <TextProximaSoft fontSize="small" code="view_order" />
            <Icon set="Ionicons" name="arrow-forward" size={12} />
          </View>
        )}
      </View>
    </TouchableOpacity>
  );
}
