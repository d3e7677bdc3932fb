import { View, type ViewStyle } from "react-native";

import { type BoxProps, boxStyle } from "./boxStyle";

type Props = BoxProps & {
  /** "middle" centres vertically, "center" both ways. */
  align?: "middle" | "center";
};

const alignments: Record<NonNullable<Props["align"]>, ViewStyle> = {
  middle: { justifyContent: "center" },
  center: { justifyContent: "center", alignItems: "center" },
};

/** A column. A size, spacing or look of 0 counts as not given. */
export function Container({ align, style, ...props }: Props) {
  const box = boxStyle(props, Boolean);
  return <View {...box.rest} style={[align && alignments[align], box.style, style]} />;
}
