/*
 * Draws four tiles, two to a row: three open screens of the app, and the one for rating opens the
 * store's page. All titles share one font size, the smallest that any of them asks for, so the
 * tiles look alike whichever language is in use.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { ANDROID_STORE_LINK, TilePictures } from "@/core/AppConfig";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";
import { openLink } from "@/platform/openLink";

/** Of its picture, in points. */
const size = 45;

interface Tile {
  title: TranslationKey;
  picture: string;
  open(): void;
}

/** Long words, or three of them, leave no room for the picture beside them. */
function sizeFor(title: string) {
  // Nine or more letters in a row, accented ones from à to ÿ included, ask for the smallest size.
  // Spaces, digits and hyphens end such a run.
  if (/[a-zà-ÿ]{9}/i.test(title)) return 11;
  // A run of seven or eight letters asks for 13, and so do three words. "Contact us" gets 13 for
  // its seven letters, "Become a driver" gets 13 for its three words, and "Rate us" keeps 16.
  return /[a-zà-ÿ]{7}|[a-zà-ỹ] \S+ \S/i.test(title) ? 13 : 16;
}

/** Ways to reach the company, to join it, and to praise it. */
export function BottomTiles() {
  const translate = useTranslate();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const tiles: Tile[] = [
    {
      title: "contact_us",
      picture: TilePictures.contact,
      open: () => navigation.navigate("ContactUsScreen"),
    },
    {
      title: "become_seller",
      picture: TilePictures.seller,
      open: () => navigation.navigate("BecomeSellerScreen"),
    },
    {
      title: "become_driver",
      picture: TilePictures.driver,
      open: () => navigation.navigate("BecomeDriverScreen"),
    },
    {
      title: "rate_us",
      picture: TilePictures.rating,
      open: () => void openLink(ANDROID_STORE_LINK),
    },
  ];
  // Measured on the translated text, since the keys say nothing about its length. Sizes of 13, 13,
  // 11 and 16 would give 11 for all four.
  const fontSize = Math.min(...tiles.map(({ title }) => sizeFor(translate(title))));

  return (
    <View className="mt-[30px] flex-row flex-wrap pl-[15px]">
      {tiles.map(({ title, picture, open }) => (
        <View key={title} className="w-1/2 pr-[15px] pb-[15px]">
          <TouchableOpacity
            role="button"
            className="min-h-[74px] flex-row items-center gap-1 rounded-2xl bg-card p-3"
            onPress={open}
          >
            <TextProximaSoft
              code={title}
              fontSize={fontSize}
              textTransform="uppercase"
              numberOfLines={3}
              className="flex-1 font-bold"
            />
            <NetworkFastImage
              source={{ uri: picture, width: size }}
              contentFit="contain"
              style={{ flexShrink: 1, width: size, height: size }}
            />
          </TouchableOpacity>
        </View>
      ))}
    </View>
  );
}
