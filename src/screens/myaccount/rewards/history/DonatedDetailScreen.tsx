/*
 * Shows one donation out of the history entry that comes with the route, and requests no entry of
 * its own. The picture leads, and the card below it repeats the amount in the headline and in a
 * row, next to the points and the date. The headline is a template that is filled in the person's
 * language, while the receiver's name stands on a line of its own.
 */
import { ScrollView, View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { LabelledRow } from "@/components/text/LabelledRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useTranslations } from "@/core/i18n/useTranslations";
import type { ScreenProps } from "@/core/navigation";

import { pointsLabel } from "../parts/pointsLabel";

/** A donation that was made with points. */
export default function DonatedDetailScreen({
  route: {
    params: { data },
  },
}: ScreenProps<"DonatedDetailScreen">) {
  // The 28 leaves room for the padding at both sides. With a content width of 388 the picture
  // becomes 360 wide and, at half of that, 180 high.
  const width = useContentWidth() - 28;
  const translate = useTranslate();
  // The table is declared further down the module. That works because it is read when the screen
  // renders, after the whole module has run.
  const { title } = useTranslations({ locales: donatedTexts });
  // An entry without a donation gives an empty object, so the fields are undefined and taking them
  // apart does not throw.
  const { image, logo, name, amount } = data.redeem?.donation ?? {};
  // Only null and undefined are replaced, so an amount of 0 still reads "$0" and 5 reads "$5".
  const dollars = `$${amount ?? ""}`;
  return (
    <ScrollView className="bg-background" contentContainerClassName="gap-4 p-3.5">
      <NetworkFastImage
        source={{ uri: image, width: 300 }}
        contentFit="cover"
        style={{ width, height: width / 2, borderRadius: 8, alignSelf: "center" }}
      />
      <View className="gap-3 rounded-2xl border border-border bg-card p-4">
        <View className="flex-row gap-3">
          <View className="flex-1 gap-1">
            <TextProximaSoft role="heading" fontSize={20} className="font-bold">
              {translate(title, { amount: dollars })}
            </TextProximaSoft>
            <TextProximaSoft className="text-muted-foreground">{name}</TextProximaSoft>
          </View>
          <NetworkFastImage
            source={{ uri: logo, width: 48 }}
            contentFit="cover"
            style={{ width: 48, height: 48, borderRadius: 12 }}
          />
        </View>
        <View className="border-t border-dashed border-muted-foreground/40" />
        <LabelledRow isStrong label="amount" value={dollars} />
        <LabelledRow isStrong label={pointsLabel(data.point)} value={data.point} />
        <LabelledRow label="donation_date" value={data.created_date} />
      </View>
    </ScrollView>
  );
}

/**
 * Each text must keep {amount} exactly as it is, for translate fills it by that name. Its place in
 * the sentence differs by language, and the receiver's name follows on the next line.
 */
const donatedTexts = {
  title: {
    en: "You made a {amount} donation to",
    km: "អ្នកបានបរិច្ចាគ {amount} ជូន",
    fr: "Vous avez fait un don de {amount} à",
    id: "Anda berdonasi {amount} kepada",
    ja: "{amount}を寄付しました。寄付先：",
    ko: "{amount}를 기부하셨습니다. 기부처:",
    th: "คุณบริจาค {amount} ให้",
    vi: "Bạn đã quyên góp {amount} cho",
    zh: "您已捐赠 {amount} 给",
  },
};
