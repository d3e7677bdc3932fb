import { useWindowDimensions } from "react-native";
import Animated, { FadeInDown, type SharedValue, useAnimatedStyle } from "react-native-reanimated";

import { CategoryRail, type CategoryRailProps } from "../shared/menu/CategoryRail";

interface Props extends CategoryRailProps {
  scrollY: SharedValue<number>;
  /** Where the menu begins on the page, and where it stays when the page has scrolled. */
  top: number;
  dockedTop: number;
}

/** A menu's categories beside its items. It comes along until the menu has the whole screen. */
export function Sidebar({ scrollY, top, dockedTop, ...rail }: Props) {
  const { height } = useWindowDimensions();
  const place = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.max(dockedTop, top - scrollY.get()) }],
  }));
  return (
    <Animated.View
      className="absolute left-0"
      style={[{ width: rail.width, height: height - dockedTop }, place]}
    >
      {/* The entrance moves a view of its own: it would take the place of the other's transform. */}
      <Animated.View
        entering={FadeInDown.duration(250)}
        className="flex-1 border-r border-border bg-card"
      >
        {/* The last ones can be reached wherever the page stands. */}
        <CategoryRail {...rail} space={top - dockedTop + 100} />
      </Animated.View>
    </Animated.View>
  );
}
