/*
 * Shows a star, the value to one decimal and the number of raters in brackets. To a screen reader
 * the row is one image, whose label carries the same figures.
 */
import { View } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";
import { formatCount } from "@/core/utils/format";

import { TextProximaSoft } from "../text/TextProximaSoft";
import { Icon } from "./Icon";

interface Props {
  /** Of five stars. */
  value: number | string;
  /** How many people have rated. */
  count?: number | string | null;
}

export function Rating({ value, count }: Props) {
  const translate = useTranslate();
  const stars = Number(value).toFixed(1);
  // Without a count, or with the number 0, this is empty: the second text is left out, and trim
  // takes the space that would end the label.
  const raters = count ? `(${formatCount(count)})` : "";
  return (
    <View
      accessible
      role="img"
      aria-label={`${translate("rating")} ${stars} ${raters}`.trim()}
      className="flex-row items-center gap-1"
    >
      <Icon set="Ionicons" name="star" size={14} className="text-warning" />
      <TextProximaSoft className="font-bold">{stars}</TextProximaSoft>
      {!!raters && <TextProximaSoft className="text-muted-foreground">{raters}</TextProximaSoft>}
    </View>
  );
}
