/*
 * Draws a row of equally wide buttons, one for each amount, and reports the pressed one to the
 * parent, which owns the field.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

interface Props {
  /**
   * Each number is also its button's key, so the amounts must differ from one another.
   */
  amounts: readonly number[];
  disabled?: boolean;
  /**
   * Gets the bare number as text, without the currency sign: the button `$ 20` hands over "20".
   */
  onPress(amount: string): void;
}

/** Usual amounts, which a press puts into the field above. */
export const QuickAmounts = ({ amounts, disabled, onPress }: Props) => (
  <View className="flex-row gap-2">
    {amounts.map((amount) => (
      <Button
        key={amount}
        title={<TextProximaSoft>{`$ ${amount}`}</TextProximaSoft>}
        tone="outline"
        size={44}
        disabled={disabled}
        className="flex-1"
        style={{ paddingHorizontal: 0 }}
        onPress={() => onPress(String(amount))}
      />
    ))}
  </View>
);
