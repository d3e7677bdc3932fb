/*
 * Asks the passenger to confirm a new drop-off once its price is known. The parent asks for the
 * price and makes the change; this sheet only shows how far that has come. While the price is
 * being asked for there is a spinner, with a price the button confirms, and without one it asks
 * again.
 */
import { View } from "react-native";
import Svg, { Circle, Path } from "react-native-svg";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { Sheet } from "@/components/overlays/Sheet";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  /**
   * The parent has to turn it off: neither confirming nor cancelling closes the sheet by itself.
   */
  visible: boolean;
  /** Absent until the server has priced the chosen place. */
  priceChanged?: { previous_total?: number | string; total?: number | string };
  /**
   * Takes the button away, so that the change can be neither confirmed nor asked for twice
   * meanwhile.
   */
  isAsking: boolean;
  /** The change is being made. */
  loading: boolean;
  /**
   * Can only be reached once `priceChanged` is there, so no change is confirmed without a price.
   */
  onConfirmChanged(): void;
  /** Asks for the price again. */
  onRetry(): void;
  /**
   * Called by the sheet and by its cancel button, which stays usable while `loading`.
   */
  onRequestClose(): void;
}

/** Tells what another drop-off costs, before it is chosen. */
export function ChangeDropOffModal({
  visible,
  priceChanged: price,
  isAsking,
  loading,
  onConfirmChanged,
  onRetry,
  onRequestClose,
}: Props) {
  const translate = useTranslate();
  // With a previous total of 3 and a new one of 4, the text gets both numbers and the button
  // confirms. If only the previous total is missing, "--" stands in for it and the change can
  // still be confirmed.
  return (
    <Sheet open={visible} label={translate("confirm_change")} onClose={onRequestClose}>
      <View className="items-center gap-4 px-6">
        <FoldedMap />
        <TextProximaSoft
          role="heading"
          code="destination_change"
          fontSize={22}
          className="text-center font-bold"
        />
        {price && (
          <Paragraph className="text-center">
            {translate("price_was_change_from_xx_to_yy", {
              xx: price.previous_total ?? "--",
              yy: price.total,
            })}
          </Paragraph>
        )}
        {isAsking ? (
          <Spinner className="h-12" />
        ) : (
          <Button
            title={price ? "confirm_change" : "retry"}
            tone="brand"
            className="self-stretch"
            loading={loading}
            onPress={price ? onConfirmChanged : onRetry}
          />
        )}
        <TouchableOpacity role="button" className="px-6 py-3" onPress={onRequestClose}>
          <TextProximaSoft code="cancel" fontSize={16} />
        </TouchableOpacity>
      </View>
    </Sheet>
  );
}

/**
 * Drawn in units of the 216 by 124 view box, which is scaled to nearly the same proportions; a new
 * size should keep them, or empty margins appear. The dashed route runs from 52,60 to 168,74,
 * which are also the tips of the two pins, so a pin and its end of the route have to move
 * together. The pins come last to cover the ends of the route.
 */
const FoldedMap = () => (
  <Svg width={170} height={98} viewBox="0 0 216 124">
    <Path d="M10 34L62 20V104L10 118Z" fill="#F3E3C3" />
    <Path d="M62 20L112 34V118L62 104Z" fill="#BFE3C0" />
    <Path d="M112 34L162 20V104L112 118Z" fill="#A9D8F0" />
    <Path d="M162 20L206 34V118L162 104Z" fill="#F3E3C3" />
    <Path
      d="M52 60C80 84 110 50 168 74"
      stroke="white"
      strokeWidth={5}
      strokeDasharray="8 6"
      fill="none"
    />
    <Path d="M52 60C40 44 36 38 36 29A16 16 0 1 1 68 29C68 38 64 44 52 60Z" fill="#E5484D" />
    <Circle cx={52} cy={28} r={6} fill="white" />
    <Path
      d="M168 74C156 58 152 52 152 43A16 16 0 1 1 184 43C184 52 180 58 168 74Z"
      fill="#3B82F6"
    />
    <Circle cx={168} cy={42} r={6} fill="white" />
  </Svg>
);
