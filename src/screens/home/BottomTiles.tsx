import { View } from "react-native";

import { NetworkFastImage } from "@/components/NetworkFastImage";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { ANDROID_STORE_LINK, TilePictures } from "@/core/AppConfig";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";
import { openLink } from "@/platform/openLink";

/** Ways to reach the company, to join it, and to praise it. */
export function BottomTiles() {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  return (
    <View className="mt-[30px] flex-row flex-wrap pl-[15px]">
      <Item
        title="contact_us"
        picture={TilePictures.contact}
        size={45}
        onPress={() => navigation.navigate("ContactUsScreen")}
      />
      <Item
        title="become_seller"
        picture={TilePictures.seller}
        onPress={() => navigation.navigate("BecomeSellerScreen")}
      />
      <Item
        title="become_driver"
        picture={TilePictures.driver}
        onPress={() => navigation.navigate("BecomeDriverScreen")}
      />
      <Item
        title="rate_us"
        picture={TilePictures.rating}
        onPress={() => void openLink(ANDROID_STORE_LINK)}
      />
    </View>
  );
}

interface ItemProps {
  title: TranslationKey;
  picture: string;
  size?: number;
  onPress(): void;
}

/** Longer words leave no room for the picture beside them. */
const longWord = /\S{9}/;

function Item({ title, picture, size = 50, onPress }: ItemProps) {
  const text = useTranslate()(title);
  return (
    <View className="w-1/2 pr-[15px] pb-[15px]">
      <TouchableOpacity
        role="button"
        className="min-h-[74px] flex-row items-center gap-2 rounded-2xl bg-card p-3"
        onPress={onPress}
      >
        <TextProximaSoft
          fontSize={longWord.test(text) ? 13 : 16}
          textTransform="uppercase"
          numberOfLines={2}
          className="flex-1 font-bold"
        >
          {text}
        </TextProximaSoft>
        <NetworkFastImage
          source={{ uri: picture, width: size }}
          contentFit="contain"
          style={{ flexShrink: 1, width: size, height: size }}
        />
      </TouchableOpacity>
    </View>
  );
}
