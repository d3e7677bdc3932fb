import type { PropsWithChildren } from "react";
import Animated from "react-native-reanimated";

import { RequiredMark } from "@/components/fields/RequiredMark";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** Blinks for three seconds, to say that a choice is missing. */
const flashing = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.15 } },
  animationDuration: 300,
  animationIterationCount: 10,
  animationDirection: "alternate",
} as const;

interface Props {
  title: string;
  isRequired?: boolean;
  description?: string;
  /** Counts the times that it was missing. */
  flashes?: number;
}

/** What is chosen here, and how many of it. */
export const BlockHeader = ({
  title,
  isRequired,
  description,
  flashes = 0,
  children,
}: PropsWithChildren<Props>) => (
  <Animated.View key={flashes} className="gap-1 pb-2" style={flashes > 0 && flashing}>
    <Animated.View className="flex-row items-center justify-between gap-2">
      <TextProximaSoft
        role="heading"
        fontSize="big"
        className={flashes ? "shrink font-medium text-destructive" : "shrink font-medium"}
      >
        {title.toUpperCase()}
        {isRequired && <RequiredMark />}
      </TextProximaSoft>
      {children}
    </Animated.View>
    {!!description && (
      <TextProximaSoft className="text-muted-foreground">{description}</TextProximaSoft>
    )}
  </Animated.View>
);
