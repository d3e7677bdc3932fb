import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { BgZorvikTrelis } from "@/components/theme/BgZorvikTrelis";
import { Fonts } from "@/components/theme/Fonts";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { openLink } from "@/platform/openLink";

interface Props {
  title: TranslationKey;
  /** Leads into the partner's app. */
  link?: string;
  /** In place of opening the link. */
  onPress?(): void;
}

/** Goes on in the partner's app. */
export const PartnerButton = ({ title, link = "", onPress = () => void openLink(link) }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    className="h-[50px] items-center justify-center overflow-hidden rounded-full px-6"
    onPress={onPress}
  >
    <BgZorvikTrelis />
    <TextProximaSoft
      fontSize={16}
      className="text-white"
      style={{ fontFamily: Fonts.Treliss.Bold }}
    >
      <TextI18n code={title} />
    </TextProximaSoft>
  </TouchableOpacity>
);
