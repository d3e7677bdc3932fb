import { useIsFocused, useNavigation } from "@react-navigation/native";
import { Pressable, type PressableProps } from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useBackPress } from "@/platform/useBackPress";

import { Icon } from "../pictures/Icon";
import { HeaderBackIcon } from "./HeaderBackIcon";

function BackPressable(props: PressableProps) {
  const translate = useTranslate();
  const navigation = useNavigation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={translate("back")}
      hitSlop={10}
      {...props}
      onPress={props.onPress ?? navigation.goBack}
    />
  );
}

interface Props {
  color?: string;
  /** Goes back unless it is given. */
  onPress?(): void;
  /** What the phone's back key does. The header is there at once, while its screen may still load. */
  onKey?(): void;
}

/** For `headerLeft`: the standard back control with a colour or an action of its own. */
export function HeaderBack({ color, onPress, onKey }: Props) {
  useBackPress(useIsFocused() && !!onKey, () => onKey?.());
  return (
    <BackPressable className="mx-[15px]" onPress={onPress}>
      <HeaderBackIcon color={color} style={{ paddingLeft: 0 }} />
    </BackPressable>
  );
}

const circle =
  "ml-[5px] size-[35px] items-center justify-center rounded-full bg-background shadow-md active:opacity-70";

/** For `headerLeft` above a picture. */
export const CircularBack = ({ color, className }: { color?: string; className?: string }) => (
  <BackPressable className={cn(circle, className)}>
    <HeaderBackIcon color={color} style={{ paddingLeft: 0 }} />
  </BackPressable>
);

export const CircularClose = () => (
  <BackPressable className={circle}>
    <Icon set="Ionicons" name="close" size={28} className="text-foreground" />
  </BackPressable>
);
