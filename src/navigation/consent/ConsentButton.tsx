/*
 * Draws one rounded answer in two looks, chosen by whether `background` is given: white text over
 * it, or black text on bordered white.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { FitText } from "@/components/text/FitText";
import { cn } from "@/core/cn";

interface Props {
  label: string;
  /** Lies behind the label of a button that accepts. */
  background?: ReactNode;
  /**
   * Besides blocking the press it drops the background, which leaves an accepting button plain
   * grey.
   */
  disabled: boolean;
  onPress(): void;
}

/**
 * `flex-1` shares out the parent's main axis, so the button belongs in a row: two split the width,
 * one fills it.
 */
export const ConsentButton = ({ label, background, disabled, onPress }: Props) => (
  <TouchableOpacity
    role="button"
    disabled={disabled}
    className={cn(
      "h-[50px] flex-1 items-center justify-center overflow-hidden rounded-full px-4",
      background ? "bg-neutral-400" : "border border-neutral-300 bg-white",
    )}
    onPress={onPress}
  >
    {!disabled && background}
    <View className="w-full">
      <FitText
        fontSize={16}
        textAlign="center"
        className={cn("font-bold", background ? "text-white" : "text-black")}
      >
        {label}
      </FitText>
    </View>
  </TouchableOpacity>
);
