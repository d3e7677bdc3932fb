import { View } from "react-native";

import { type BoxProps, boxStyle } from "./boxStyle";

/** Centres its children both ways. A size, spacing or look of 0 counts as not given. */
export function Center({ style, ...props }: BoxProps) {
  const box = boxStyle(props, Boolean);
  return (
    <View
      {...box.rest}
      style={[{ justifyContent: "center", alignItems: "center" }, box.style, style]}
    />
  );
}
