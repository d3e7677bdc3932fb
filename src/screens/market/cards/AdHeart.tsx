/*
 * Draws the heart of one ad and holds no state: whether it is on or busy, and what a press does,
 * come from the hearts object passed in.
 */
import { HeartButton } from "@/components/buttons/HeartButton";
import { BaseTheme } from "@/components/theme/BaseTheme";

import type { MarketPost } from "../parts/MarketPost";
import type { AdHearts } from "./useAdHearts";

/**
 * Red for the first colour and grey for the second, both from the theme.
 */
const { danger, grey } = BaseTheme.colors;

/** At the card's corner. */
export const AdHeart = ({ ad, hearts }: { ad: MarketPost; hearts: AdHearts }) => (
  <HeartButton
    isHollow
    isOn={hearts.isFavorite(ad)}
    isBusy={hearts.isBusy(ad)}
    colors={[danger, grey]}
    className="absolute top-0 right-0"
    onPress={() => hearts.toggle(ad)}
  />
);
