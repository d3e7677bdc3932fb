import { View, type ViewStyle } from "react-native";

import { type BoxProps, boxStyle } from "./boxStyle";

type Props = BoxProps & {
  /** From right to left. */
  reversed?: boolean;
  /** Centres vertically. Like `center` it counts with any value, false included. */
  middle?: boolean;
  /** Centres both ways. */
  center?: boolean;
};

const isGiven = (value: unknown) => value !== undefined;

export function Row({ reversed, middle, center, style, ...props }: Props) {
  const box = boxStyle(props, isGiven);
  const row: ViewStyle = { flexDirection: reversed ? "row-reverse" : "row" };
  if (isGiven(middle) || isGiven(center)) row.alignItems = "center";
  if (isGiven(center)) row.justifyContent = "center";
  return <View {...box.rest} style={[row, box.style, style]} />;
}
