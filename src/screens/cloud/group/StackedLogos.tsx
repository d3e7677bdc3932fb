/*
 * Draws the stores' logos as one overlapping pile that acts as a single button, with the current
 * store's logo on top and the number of stores in its label.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { useTranslate } from "@/core/i18n/useTranslate";

import type { CloudStore } from "../parts/cloudStores";

interface Props {
  stores: CloudStore[];
  /** Whose logo lies on top. */
  index: number;
  onPress(): void;
}

/**
 * The diameter of a logo and how far each next one sticks out. Six stores make a button 50 + 5 * 5
 * = 75 wide.
 */
const [side, shift] = [50, 5];

/** Opens the list of a Cloud's stores. */
export function StackedLogos({ stores, index, onPress }: Props) {
  const translate = useTranslate();
  // With six stores and index 2, the places 0 to 5 get the levels 6, 7, 8, 3, 2 and 1. The pile
  // rises up to the current logo and falls after it.
  return (
    <TouchableOpacity
      role="button"
      aria-label={`${translate("stores")} (${stores.length})`}
      className="absolute bottom-5 left-5"
      style={{ width: side + shift * Math.max(0, stores.length - 1), height: side }}
      onPress={onPress}
    >
      {stores.map((store, place) => (
        <View
          key={store.store_id}
          className="absolute overflow-hidden rounded-full border border-border bg-white"
          style={{
            width: side,
            height: side,
            left: shift * place,
            // The later ones lie beneath the earlier ones, each beneath the one before it.
            zIndex: place > index ? stores.length - place : stores.length + place,
          }}
        >
          <NetworkFastImage
            source={{ uri: store.image, width: 50 }}
            contentFit="cover"
            style={{ flex: 1 }}
          />
        </View>
      ))}
    </TouchableOpacity>
  );
}
