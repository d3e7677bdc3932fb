/*
 * Draws five faces in a row as a radio group, worth 1 to 5 from left to right. It keeps no state:
 * the caller passes the chosen value and gets the pressed one back, so a face grows only once the
 * caller has passed its value in.
 */
import { useWindowDimensions, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Image } from "@/components/layout/tinted";
import { Images } from "@/components/pictures/Images";
import { useTranslate } from "@/core/i18n/useTranslate";

/** From the worst to the best. */
const scale = [
  Images.TAXI_RATING_EMOJI_1,
  Images.TAXI_RATING_EMOJI_2,
  Images.TAXI_RATING_EMOJI_3,
  Images.TAXI_RATING_EMOJI_4,
  Images.TAXI_RATING_EMOJI_5,
].map((emoji, index) => ({ emoji, value: index + 1 }));

/**
 * Upper bound for a fifth of the row, which keeps the faces from growing with a tablet's width.
 */
const widest = 80;

interface Props {
  /** 0 before there is one. */
  value: number;
  onPress(value: number): void;
}

/** Five faces, of which the chosen one is large. */
export function TaxiStarRated({ value, onPress }: Props) {
  const translate = useTranslate();
  const { width } = useWindowDimensions();
  // A width of 375 gives 375 / 5 - 4 = 71, less 4 is a cell of 67; at 500 the fifth is 96, is
  // capped at 80 and gives 76.
  const cell = Math.min(width / 5 - 4, widest) - 4;
  return (
    <View
      role="radiogroup"
      aria-label={translate("rating")}
      className="flex-row items-center justify-center"
    >
      {scale.map(({ emoji, value: one }) => {
        // The cell keeps its size and only the picture shrinks, so the row doesn't shift when the
        // choice moves: with cells of 67 the others measure 42. A value of 0 leaves all five
        // small.
        const size = one === value ? cell : cell - 25;
        return (
          <TouchableOpacity
            key={one}
            role="radio"
            aria-label={String(one)}
            aria-checked={one === value}
            className="items-center justify-center"
            style={{ width: cell, height: cell }}
            onPress={() => onPress(one)}
          >
            <Image source={emoji} contentFit="contain" style={{ width: size, height: size }} />
          </TouchableOpacity>
        );
      })}
    </View>
  );
}
