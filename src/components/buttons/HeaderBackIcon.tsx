import { type StyleProp, View, type ViewStyle } from "react-native";

import { Icon } from "../pictures/Icon";

interface Props {
  /** False shows a chevron. */
  hasArrow?: boolean;
  color?: string;
  className?: string;
  style?: StyleProp<ViewStyle>;
}

/** Only the picture: the header that holds it goes back on a tap. */
export const HeaderBackIcon = ({ hasArrow = true, color, className, style }: Props) => (
  <View style={[{ paddingLeft: 10 }, style]}>
    <Icon
      set="Ionicons"
      name={hasArrow ? "arrow-back" : "chevron-back"}
      size={hasArrow ? 24 : 30}
      color={color}
      className={className}
    />
  </View>
);
