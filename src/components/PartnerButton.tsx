import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";
import { openLink } from "@/platform/openLink";

import { FitText } from "./FitText";
import { BgZorvikTrelis } from "./theme/BgZorvikTrelis";
import { Fonts } from "./theme/Fonts";
import { TouchableOpacity } from "./TouchableOpacity";

interface Props {
  title: TranslationKey;
  /** Leads into the partner's app. */
  link?: string;
  /** In place of opening the link. */
  onPress?(): void;
}

/** Goes on in the partner's app. */
export function PartnerButton({ title, link = "", onPress = () => void openLink(link) }: Props) {
  const text = useTranslate()(title);
  // The partner's typeface has Latin letters only: in it, all others would lose their weight.
  const isLatin = !/[^\0-ɏ]/.test(text);
  return (
    <TouchableOpacity
      role="button"
      className="h-[50px] items-center justify-center overflow-hidden rounded-full px-6"
      onPress={onPress}
    >
      <BgZorvikTrelis />
      <FitText
        fontSize={16}
        className="text-white"
        style={isLatin ? { fontFamily: Fonts.Treliss.Bold } : { fontWeight: "bold" }}
      >
        {text}
      </FitText>
    </TouchableOpacity>
  );
}
