/*
 * Shows a price with its symbol, and beside it the former price where that differs. The strike is
 * a thin view laid across the text, with a colour of its own.
 */
import { View } from "react-native";

import { cn } from "@/core/cn";
import { formatPrice } from "@/core/utils/format";

import { TextProximaSoft } from "./TextProximaSoft";

interface Props {
  value: number | string;
  symbol?: string;
  /** The price before it was lowered, struck through. */
  former?: number | string | null;
  /**
   * The former price is 3 smaller but at least 11, so 14 and 12 both give 11.
   */
  size?: number;
  className?: string;
}

/**
 * The prices are compared as numbers, so a value of "5.00" with a former 5 shows only one.
 */
export function Price({ value, symbol = "$", former, size = 14, className }: Props) {
  // Where there was no other price, the server says 0.
  const isLowered = !!former && ![0, Number(value)].includes(Number(former));
  return (
    <View className="flex-row flex-wrap items-center gap-x-2">
      <TextProximaSoft fontSize={size} className={cn("font-bold", className)}>
        {`${symbol} ${formatPrice(value)}`}
      </TextProximaSoft>
      {isLowered && (
        <View className="justify-center">
          <TextProximaSoft fontSize={Math.max(11, size - 3)} className="text-muted-foreground">
            {`${symbol} ${formatPrice(former)}`}
          </TextProximaSoft>
          <View className="absolute inset-x-0 h-px bg-destructive" />
        </View>
      )}
    </View>
  );
}
