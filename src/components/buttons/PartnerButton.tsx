/*
 * Shows a translated title in the partner's font over a drawn background, and opens a link when
 * pressed.
 */
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";
import { openLink } from "@/platform/openLink";

import { FitText } from "../text/FitText";
import { BgZorvikTrelis } from "../theme/BgZorvikTrelis";
import { partnerFont } from "../theme/Fonts";
import { TouchableOpacity } from "./TouchableOpacity";

interface Props {
  /**
   * Only a key: the button translates it itself.
   */
  title: TranslationKey;
  /** Leads into the partner's app. */
  link?: string;
  /** In place of opening the link. */
  onPress?(): void;
}

/** Goes on in the partner's app. */
export function PartnerButton({ title, link = "", onPress = () => void openLink(link) }: Props) {
  // Translated first, because partnerFont takes the finished text as well as the weight. The same
  // string is then drawn, so font and text match.
  const text = useTranslate()(title);
  return (
    <TouchableOpacity
      role="button"
      className="h-[50px] items-center justify-center overflow-hidden rounded-full px-6"
      onPress={onPress}
    >
      <BgZorvikTrelis />
      <FitText fontSize={16} className="text-white" style={partnerFont("Bold", text)}>
        {text}
      </FitText>
    </TouchableOpacity>
  );
}
