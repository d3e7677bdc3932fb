/*
 * Tells the customer by when points have to be spent, and leads to the terms and to the questions.
 * The wording comes from local texts, while the date is the redeem deadline from the lucky draw
 * query, put into the message while rendering. The terms open in a sheet over the hub, governed by
 * local state; the questions are a screen of their own.
 */
import { useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Sheet } from "@/components/overlays/Sheet";
import { Icon } from "@/components/pictures/Icon";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useTranslations } from "@/core/i18n/useTranslations";

import { useLuckyDrawInfo } from "../parts/queries";
import { TermNConditionFooter } from "../terms/TermNConditionFooter";
import { noticeTexts } from "./noticeTexts";

/**
 * Shared by both links, so that they keep the same height and line up though only one has an icon.
 */
const link = "min-h-8 flex-row items-center gap-1";

/** Until when points can be spent, and where the rules are. */
export function TermCondition() {
  const navigation = useNavigation();
  const translate = useTranslate();
  const { title, message } = useTranslations({ locales: noticeTexts });
  // The fallback covers the time before the answer and an answer without a deadline. Without it,
  // `replace` would write the word "undefined" into the sentence.
  const deadline = useLuckyDrawInfo().data?.redeem_deadline ?? "";
  const [showsTerms, setShowsTerms] = useState(false);
  // `replace` with a string changes the first match only, which suffices as each message holds
  // `{date}` once. With a deadline of "31 December", "points expire on {date}!" becomes "points
  // expire on 31 December!". A translation must keep the placeholder exactly as written, or the
  // date is lost. The footer component brings a top border and padding, which are removed here
  // because in the sheet nothing stands above it.
  return (
    <View className="mx-4 gap-2 rounded-lg border border-l-4 border-border border-l-brand bg-card p-4 pb-2">
      <TextProximaSoft role="heading" fontSize={16} className="font-bold">
        {title}
      </TextProximaSoft>
      <Paragraph className="text-muted-foreground">{message.replace("{date}", deadline)}</Paragraph>
      <View className="flex-row flex-wrap justify-between gap-x-4">
        <TouchableOpacity role="button" className={link} onPress={() => setShowsTerms(true)}>
          <TextProximaSoft code="terms_and_condition" className="text-info underline" />
        </TouchableOpacity>
        <TouchableOpacity
          role="button"
          className={link}
          onPress={() => navigation.navigate("RewardFAQScreen")}
        >
          <Icon set="Ionicons" name="help-circle-outline" size={18} />
          <TextProximaSoft className="underline">FAQ</TextProximaSoft>
        </TouchableOpacity>
      </View>
      <Sheet
        open={showsTerms}
        label={translate("terms_and_condition")}
        onClose={() => setShowsTerms(false)}
      >
        <TermNConditionFooter type="term" className="border-t-0 pt-0" />
      </Sheet>
    </View>
  );
}
