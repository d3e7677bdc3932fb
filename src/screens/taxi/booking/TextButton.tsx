/*
 * Draws a pressable row of an optional icon and picture, a translated label with an optional line
 * below it, and an optional extra node at the end. It holds no state; the parent decides what is
 * shown and what a press does. Buttons in one row grow to fill it and shrink when it is tight,
 * except those marked as firm.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { ImageRatio } from "@/components/pictures/ImageRatio";
import { Pictogram, type PictogramSource } from "@/components/pictures/Pictogram";
import { FitText } from "@/components/text/FitText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  /** A translation key or a text. */
  label: string;
  icon?: PictogramSource;
  /** Address of a picture before the label. */
  image?: string | null;
  /**
   * Small print under the label, cut to one line. An empty string draws nothing.
   */
  description?: string;
  /**
   * Placed after the text column, so it stands beside the label and not under it.
   */
  customDescription?: ReactNode;
  /**
   * Passed on to the touchable; no class chosen here depends on it.
   */
  disable?: boolean;
  /** Gives none of its room to its neighbours. */
  isFirm?: boolean;
  onPress?(): void;
}

/** One of the panel's small choices, which share a row. */
export function TextButton({
  label,
  icon,
  image,
  description,
  customDescription,
  disable = false,
  isFirm = false,
  onPress,
}: Props) {
  const translate = useTranslate();
  return (
    <TouchableOpacity
      role="button"
      disabled={disable}
      className={cn(
        "h-12 min-w-0 grow flex-row items-center justify-center gap-1.5 px-1",
        isFirm ? "shrink-0" : "shrink",
      )}
      onPress={onPress}
    >
      {icon && <Pictogram source={icon} size={19} className="text-brand" />}
      {!!image && <ImageRatio source={{ uri: image }} width={22} height={22} />}
      <View className="min-w-0 shrink">
        <FitText fontSize={14} className="font-bold">
          {translate(label)}
        </FitText>
        {!!description && (
          <TextProximaSoft numberOfLines={1} fontSize={10} className="text-muted-foreground">
            {description}
          </TextProximaSoft>
        )}
      </View>
      {customDescription}
    </TouchableOpacity>
  );
}
