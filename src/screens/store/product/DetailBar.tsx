/*
 * Draws the bar with the quantity stepper and the cart button. It keeps no state: numbers and
 * flags come in as props, and changes go back through setQuantity and onPressAdd.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Stepper } from "@/components/choices/Stepper";
import { BottomBar } from "@/components/layout/BottomBar";
import { useTranslate } from "@/core/i18n/useTranslate";
import { formatPrice } from "@/core/utils/format";

import type { useProductDetail } from "./useProductDetail";

/**
 * Picked from the hook's return type, so the screen can spread the hook's result into the bar, and
 * a renamed field there fails to compile here.
 */
interface Props extends Pick<
  ReturnType<typeof useProductDetail>,
  | "isEditing"
  | "quantity"
  | "setQuantity"
  | "lowest"
  | "canIncrement"
  | "canAdd"
  | "price"
  | "isBusy"
> {
  symbol: string;
  onPressAdd(): void;
}

/** How many, what they cost, and the way into the cart. */
export function DetailBar({
  isEditing,
  quantity,
  setQuantity,
  lowest,
  canIncrement,
  canAdd,
  price,
  isBusy,
  symbol,
  onPressAdd,
}: Props) {
  const translate = useTranslate();
  const label = translate(isEditing ? "update_to_cart" : "add_to_cart");
  // When no more may be added, max is the current quantity, so 3 can go down but not up. The price
  // is shown as it comes, without multiplying by the quantity.
  return (
    <BottomBar className="flex-row items-center">
      <Stepper
        value={quantity}
        min={lowest}
        max={canIncrement ? Infinity : quantity}
        onChange={setQuantity}
      />
      <View className="flex-1">
        <Button
          tone="brand"
          title={`${label} | ${symbol} ${formatPrice(price)}`}
          disabled={!canAdd}
          loading={isBusy}
          onPress={onPressAdd}
        />
      </View>
    </BottomBar>
  );
}
