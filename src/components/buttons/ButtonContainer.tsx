import type { ComponentProps } from "react";
import type { ViewStyle } from "react-native";

import { Row } from "../layout/Row";

type Props = Omit<ComponentProps<typeof Row>, "reversed" | "middle" | "center"> &
  Pick<ViewStyle, "top" | "bottom">;

/** A row of buttons. A width, height, radius or colour of 0 counts as not given. */
export const ButtonContainer = ({
  width,
  height,
  borderRadius,
  backgroundColor,
  top,
  bottom,
  style,
  ...props
}: Props) => (
  <Row
    center
    className="bg-background"
    {...props}
    width={width || undefined}
    height={height || 40}
    borderRadius={borderRadius || 5}
    backgroundColor={backgroundColor || undefined}
    style={[{ top, bottom }, style]}
  />
);
