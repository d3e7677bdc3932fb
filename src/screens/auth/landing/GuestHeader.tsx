/*
 * Draws the top of the landing: a row with the logo, the theme switcher and the current language's
 * flag, and separately a fading patch of brand colour. The flag opens a bottom sheet through a
 * ref, and the list inside closes it through the same ref. The two parts share nothing, and the
 * landing renders BrandGlow first so that it lies behind the row.
 */
import { useId, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import Svg, { Defs, LinearGradient, Rect, Stop } from "react-native-svg";

import {
  BottomSheetLanguage,
  type BottomSheetLanguageRef,
} from "@/components/choices/BottomSheetLanguage";
import { FlagLanguage } from "@/components/choices/FlagLanguage";
import { LanguageList } from "@/components/choices/LanguageList";
import { ThemeSwitcher } from "@/components/choices/ThemeSwitcher";
import { Image } from "@/components/layout/tinted";
import { Images } from "@/components/pictures/Images";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { Languages } from "@/core/AppConstants";
import { useLocale } from "@/core/i18n/useLocale";

/** The logo, and how the app looks and speaks. */
export function GuestHeader() {
  const { top } = useSafeAreaInsets();
  const { locale } = useLocale();
  const languages = useRef<BottomSheetLanguageRef>(null);
  // A locale that isn't in Languages has no icon. The flag is then left out, and with it the way
  // to open the sheet from here.
  const flag = Languages.find(({ key }) => key === locale)?.icon;
  return (
    <View
      className="mx-auto w-full max-w-2xl flex-row items-center pl-4"
      style={{ paddingTop: top }}
    >
      <Image
        source={Images.LOGO}
        accessibilityLabel="Zorvik"
        contentFit="contain"
        style={{ width: 100, height: 45 }}
      />
      <View className="flex-1" />
      <ThemeSwitcher />
      {flag && <FlagLanguage icon={flag} onPress={() => languages.current?.expand()} />}
      <BottomSheetLanguage ref={languages}>
        <LanguageList onSheetClose={() => languages.current?.close()} />
      </BottomSheetLanguage>
    </View>
  );
}

/** A breath of the brand's colour behind the top of the screen. */
export function BrandGlow() {
  // The rectangle finds its gradient by id, so each instance gets one of its own and two glows
  // can't pick up each other's.
  const id = useId();
  // Lies over the top 320 points without catching touches, and is hidden from screen readers. The
  // opacity falls evenly from 0.22 to 0, so halfway down, at 160, it is 0.11.
  return (
    <Svg width="100%" height={320} style={StyleSheet.absoluteFill} aria-hidden pointerEvents="none">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={BaseTheme.colors.primary} stopOpacity={0.22} />
          <Stop offset="1" stopColor={BaseTheme.colors.primary} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
