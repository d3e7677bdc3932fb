import type { StyleProp, ViewStyle } from "react-native";

import { Segments } from "@/components/choices/Segments";

interface Props {
  /** Translation keys or texts. */
  leftLabel: string;
  rightLabel: string;
  /** 0 for the left one. */
  value?: number;
  fontSize?: number;
  onPress(value: number): void;
  style?: StyleProp<ViewStyle>;
}

/** Two labels side by side, of which one is chosen. */
export const SwitchButton = ({
  leftLabel,
  rightLabel,
  value = 0,
  fontSize = 12,
  onPress,
  style,
}: Props) => (
  <Segments<number>
    options={[
      { value: 0, label: leftLabel },
      { value: 1, label: rightLabel },
    ]}
    value={value}
    onChange={onPress}
    fontSize={fontSize}
    className="h-10"
    style={style}
  />
);
