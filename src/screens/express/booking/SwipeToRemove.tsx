import type { PropsWithChildren } from "react";
import { View } from "react-native";
import Swipeable from "react-native-gesture-handler/ReanimatedSwipeable";

import { IconButton } from "@/components/IconButton";

/** A row that is pulled aside to take it away. */
export const SwipeToRemove = ({ onRemove, children }: PropsWithChildren<{ onRemove(): void }>) => (
  <Swipeable
    friction={1.5}
    rightThreshold={30}
    overshootRight={false}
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
    {children}
  </Swipeable>
);
