/*
 * Lays out an offer as a pressable card: picture and texts on top, then a dashed line, and below
 * it the facts on the left with the price on the right. The callers decide when it is disabled and
 * what a press does, and they fill the facts with OfferFact elements.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage, type RemoteSource } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

import { PointsPill } from "../parts/PointsPill";

interface Props {
  /**
   * Drawn at 72 by 72 and cropped to fill, whatever width the source names.
   */
  picture: RemoteSource;
  name?: string | null;
  /**
   * Cut after two lines, and left out when empty.
   */
  description?: string | null;
  point?: number | string | null;
  /**
   * Blocks the press and dims the whole card, which stays in the list.
   */
  disabled: boolean;
  onPress(): void;
  /** What stands beside the price. */
  children?: ReactNode;
}

/** An offer in a list, with its price in points. */
export const OfferCard = ({
  picture,
  name,
  description,
  point,
  disabled,
  onPress,
  children,
}: Props) => (
  <TouchableOpacity
    role="button"
    disabled={disabled}
    className="rounded-2xl border border-border bg-card p-3"
    style={disabled && { opacity: 0.45 }}
    onPress={onPress}
  >
    <View className="flex-row items-center gap-3">
      <NetworkFastImage
        source={picture}
        contentFit="cover"
        style={{ width: 72, height: 72, borderRadius: 12 }}
      />
      <View className="flex-1 gap-1">
        <TextProximaSoft fontSize={16} className="font-bold">
          {name}
        </TextProximaSoft>
        {description && (
          <TextProximaSoft numberOfLines={2} fontSize={13} className="text-muted-foreground">
            {description}
          </TextProximaSoft>
        )}
      </View>
    </View>
    <View className="my-3 border-t border-dashed border-muted-foreground/40" />
    <View className="flex-row items-center gap-3">
      <View className="flex-1 flex-row flex-wrap gap-x-4 gap-y-1">{children}</View>
      <PointsPill point={point} />
    </View>
  </TouchableOpacity>
);

interface FactProps {
  /**
   * A translation key, which is looked up, while the children are drawn as they come.
   */
  label: TranslationKey;
  children: ReactNode;
}

/**
 * Stacks a small label over its value, so that several facts can sit side by side in the card's
 * wrapping row.
 */
export const OfferFact = ({ label, children }: FactProps) => (
  <View>
    <TextProximaSoft code={label} fontSize={12} className="text-muted-foreground" />
    <TextProximaSoft fontSize={13}>{children}</TextProximaSoft>
  </View>
);
