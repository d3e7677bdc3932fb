import { View } from "react-native";

import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** More choices stand below. It fades over the first 50 points of scrolling. */
export const ScrollHint = ({ offset }: { offset: number }) => (
  <View
    aria-hidden={offset > 50}
    className="flex-row items-center gap-1 rounded-full bg-warning px-2 py-0.5"
    style={{ opacity: offset > 50 ? 0 : 1 - Math.max(0, offset) / 100 }}
  >
    <TextProximaSoft fontSize={11} code="scroll_for_options" className="text-warning-foreground" />
    <Icon set="Ionicons" name="arrow-down" size={11} className="text-warning-foreground" />
  </View>
);
