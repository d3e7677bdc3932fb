/*
 * Gives the rows of the redemption history one common frame: picture, title and tag on top, then
 * an optional rule, then facts at the left and right, and a footer. Two touchables are nested and
 * share onPress; the inner one takes a press on the main part, and the outer one catches the
 * padding and the footer. A press on the main part thus runs the action once, and a button in the
 * footer handles its own. The two small components at the end give the facts the same size and
 * shape on every card.
 */
import type { ReactElement, ReactNode } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage, type RemoteSource } from "@/components/pictures/NetworkFastImage";
import { LabelledText } from "@/components/text/LabelledText";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { RedeemHistoryEntry } from "@/core/api/rewards";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

import { pointsLabel } from "../parts/pointsLabel";

/**
 * What each kind of row takes. RedeemHistoryList makes the onPress, so a row does not need to know
 * which screen it opens.
 */
export interface RowProps {
  data: RedeemHistoryEntry;
  onPress?(): void;
}

interface Props {
  /**
   * A number is an image bundled with the app, as require gives it in React Native.
   */
  picture: RemoteSource | number;
  /**
   * Width and height alike, 64 unless given.
   */
  pictureSize?: number;
  title: ReactNode;
  /** The kind, and the colour that it has. */
  tag?: { text: string | ReactElement; className: string };
  /** Below the title. */
  children?: ReactNode;
  /** Below the rule, at the left and at the right. */
  left?: ReactNode;
  right?: ReactNode;
  /**
   * The dashed rule shows unless this is false.
   */
  hasRule?: boolean;
  /** Closes the card. It may hold buttons of its own. */
  footer?: ReactNode;
  /**
   * Without it both touchables are disabled and the inner one loses its button role, so the card
   * is plain content. A footer button still works.
   */
  onPress?(): void;
}

/** One redemption in the history. */
export const RedemptionCard = ({
  picture,
  pictureSize = 64,
  title,
  tag,
  children,
  left,
  right,
  hasRule = true,
  footer,
  onPress,
}: Props) => (
  // The button that people listen to holds no other; a finger may press anywhere on the card.
  <TouchableOpacity
    accessible={false}
    focusable={false}
    disabled={!onPress}
    className="mx-4 mb-4 rounded-2xl border border-border bg-card p-3"
    onPress={onPress}
  >
    <TouchableOpacity
      role={onPress && "button"}
      disabled={!onPress}
      className="gap-3"
      onPress={onPress}
    >
      <View className="flex-row gap-3">
        <NetworkFastImage
          source={picture}
          contentFit="cover"
          style={{ width: pictureSize, height: pictureSize, borderRadius: 12 }}
        />
        <View className="flex-1 gap-1">
          <View className="flex-row items-start justify-between gap-2">
            <TextProximaSoft fontSize={16} className="shrink font-bold">
              {title}
            </TextProximaSoft>
            {tag && <Tag tone="brand" {...tag} />}
          </View>
          {children}
        </View>
      </View>
      {hasRule && <View className="border-t border-dashed border-muted-foreground/40" />}
      <View className="flex-row flex-wrap items-center justify-between gap-x-3 gap-y-1">
        <View className="shrink flex-row items-center gap-1">{left}</View>
        {right}
      </View>
    </TouchableOpacity>
    {footer}
  </TouchableOpacity>
);

interface FactProps {
  label: TranslationKey;
  /** The label's colour. */
  className: string;
  children?: ReactNode;
}

/**
 * A small label with its value. The colour applies to the label alone, and shrink lets a long fact
 * give way to the one beside it.
 */
export const RedemptionFact = ({ label, className, children }: FactProps) => (
  <LabelledText
    label={label}
    value={children}
    labelClassName={className}
    fontSize={13}
    className="shrink"
  />
);

/**
 * Takes just the point of an entry. The same value picks the label and is shown next to it, so the
 * wording can follow the number.
 */
export const PointsSpent = ({ point }: Pick<RedeemHistoryEntry, "point">) => (
  <RedemptionFact label={pointsLabel(point)} className="text-muted-foreground">
    {point}
  </RedemptionFact>
);
