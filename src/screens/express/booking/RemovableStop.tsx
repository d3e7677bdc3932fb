/*
 * Wraps a DeliveryPoint so that swiping it uncovers a remove button. The swipe handlers and the
 * press share the isPulled flag, which keeps the end of a swipe from opening the stop for editing.
 */
import { type ComponentProps, useRef } from "react";
import { View } from "react-native";
import Swipeable from "react-native-gesture-handler/ReanimatedSwipeable";

import { IconButton } from "@/components/buttons/IconButton";

import { DeliveryPoint } from "./DeliveryPoint";

type Props = ComponentProps<typeof DeliveryPoint> & {
  /**
   * Required here, though DeliveryPoint can do without it: a stop that can be removed can also be
   * edited.
   */
  onPress(): void;
  onRemove(): void;
};

/** A stop that is pulled aside to take it away. */
export function RemovableStop({ onRemove, onPress, ...stop }: Props) {
  // A ref, because the press must read the value of that moment, and changing it needs no render.
  const isPulled = useRef(false);
  const pull = () => void (isPulled.current = true);
  // Browsers take the end of a pull for a click, which comes right after it.
  const end = () => void setTimeout(() => (isPulled.current = false), 100);
  return (
    <Swipeable
      friction={1.5}
      rightThreshold={30}
      overshootRight={false}
      onSwipeableOpenStartDrag={pull}
      onSwipeableCloseStartDrag={pull}
      onSwipeableWillOpen={end}
      onSwipeableWillClose={end}
      renderRightActions={() => (
        <View className="justify-center pl-3">
          <IconButton
            set="Ionicons"
            icon="trash-outline"
            label="remove"
            className="rounded-full bg-destructive"
            iconClassName="text-destructive-foreground"
            onPress={onRemove}
          />
        </View>
      )}
    >
      <DeliveryPoint {...stop} onPress={() => !isPulled.current && onPress()} />
    </Swipeable>
  );
}
