/*
 * Draws a number in a pill that is at least as wide as it is high; a missing or negative count
 * draws nothing, 99 shows in full and 100 becomes "99+".
 */
import { View } from "react-native";

import { cn } from "@/core/cn";

import { TextProximaSoft } from "../text/TextProximaSoft";

interface Props {
  count?: number | null;
  className?: string;
}

/** How many there are; nothing when there are none. */
export const CountBadge = ({ count, className }: Props) =>
  count && count > 0 ? (
    <View
      className={cn(
        "h-5 min-w-5 items-center justify-center rounded-full bg-destructive px-1.5",
        className,
      )}
    >
      <TextProximaSoft className="text-[11px] font-bold text-white">
        {count > 99 ? "99+" : count}
      </TextProximaSoft>
    </View>
  ) : null;
