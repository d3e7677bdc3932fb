/*
 * Offers back controls for a screen's header, all built on one pressable that brings the spoken
 * label, the larger touch area and the navigation. The variants differ only in the icon they put
 * inside and in the classes around it. Without a handler of its own, a press goes back in the
 * navigator that holds the control.
 */
import { useNavigation } from "@react-navigation/native";
import type { ReactNode } from "react";
import { Pressable } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";

import { HeaderBackIcon } from "./HeaderBackIcon";
import { Icon } from "./Icon";

interface Props {
  children: ReactNode;
  /** Goes back unless it is given. */
  onPress?(): void;
  className?: string;
}

/** A back control of a screen's own, for `headerLeft`. */
export function HeaderBack({ children, onPress, className }: Props) {
  const translate = useTranslate();
  const navigation = useNavigation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={translate("back")}
      hitSlop={10}
      className={className}
      onPress={onPress ?? navigation.goBack}
    >
      {children}
    </Pressable>
  );
}

/**
 * Takes its colour from the caller, for headers whose tint varies.
 */
export const TintedBack = ({ color }: { color: string }) => (
  <HeaderBack className="mx-[11px]">
    <HeaderBackIcon color={color} style={{ paddingLeft: 0 }} />
  </HeaderBack>
);

/**
 * Shared by both round buttons, so that they keep the same size and place.
 */
const circle = "ml-[5px] size-[35px] items-center justify-center rounded-full bg-background";

/** Stays readable on a picture. */
export const CircularBack = () => (
  <HeaderBack className={circle}>
    <HeaderBackIcon style={{ paddingLeft: 0 }} />
  </HeaderBack>
);

export const CircularClose = () => (
  <HeaderBack className={circle}>
    <Icon set="Ionicons" name="close" size={28} className="text-foreground" />
  </HeaderBack>
);

/** For `options`: the standard back button's place stays empty. */
export const withoutBack = { headerBackVisible: false, headerLeft: () => null };
