import { View } from "react-native";

import { cn } from "@/core/cn";

import { DiscountLabel } from "./DiscountLabel";
import { TextProximaSoft } from "./TextProximaSoft";

interface Props {
  /** A translation key, or a text of the server's. */
  label: string;
  /** As the server sends it. */
  amount: string | number;
  /** Shown as what is taken off. */
  isDiscount?: boolean;
  /** Shown as what comes on top. */
  isExtra?: boolean;
  isStrong?: boolean;
  /** The amount may be about to change. */
  isPale?: boolean;
  fontSize?: number;
}

/** One line of a bill. */
export const BillRow = ({
  label,
  amount,
  isDiscount = false,
  isExtra = false,
  isStrong = false,
  isPale = false,
  fontSize = 14,
}: Props) => (
  <View className="flex-row justify-between gap-4">
    <TextProximaSoft
      code={label}
      fontSize={fontSize}
      className={cn("min-w-0 flex-1", isStrong && "font-bold", isPale && "opacity-50")}
    />
    {isDiscount ? (
      <DiscountLabel amount={amount} />
    ) : (
      <TextProximaSoft
        fontSize={fontSize}
        className={cn("text-right", isStrong && "font-bold", isPale && "opacity-50")}
      >
        {`${isExtra ? "+ " : ""}$ ${amount}`}
      </TextProximaSoft>
    )}
  </View>
);
