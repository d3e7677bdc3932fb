/*
 * Loads the running draw and lets the person buy entries for it with points. The screen itself
 * only chooses between the empty state and `LuckyDraw`, which does the work once there is a draw.
 * There, the template selected on the slider sets the number of entries and the price, and the
 * redemption, the picker and the dialogs read that same selection. Closing the result leads to the
 * person's rewards.
 */
import { View } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { Icon } from "@/components/pictures/Icon";
import { Images } from "@/components/pictures/Images";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import { RewardApi } from "@/core/api/RewardApi";
import type { LuckyDrawInfo } from "@/core/api/rewards";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useTranslations } from "@/core/i18n/useTranslations";
import type { ScreenProps } from "@/core/navigation";
import { readFlag } from "@/core/utils/flags";

import { useLuckyDrawInfo } from "../parts/queries";
import { DialogPicture } from "./DialogPicture";
import { luckyDrawTexts } from "./luckyDrawTexts";
import { OfferPage } from "./OfferPage";
import { RedemptionDialogs } from "./RedemptionDialogs";
import { SliderThumb } from "./SliderThumb";
import { TemplateNotice, TemplatePicker } from "./TemplatePicker";
import { useRedemption } from "./useRedemption";
import { useTemplates } from "./useTemplates";

/** Turns points into entries of the running lucky draw. */
export default function RedeemToLuckyDrawDetailScreen({
  navigation,
}: ScreenProps<"RedeemToLuckyDrawDetailScreen">) {
  // An answer without a draw is not an error: the request succeeded, and the page says that
  // nothing is available.
  return (
    <View className="flex-1 bg-background">
      <QueryView query={useLuckyDrawInfo()}>
        {(info) =>
          info ? (
            <LuckyDraw info={info} onDone={() => navigation.navigate("MyRewardScreen")} />
          ) : (
            <EmptyState text="not_available" className="grow justify-center" />
          )
        }
      </QueryView>
    </View>
  );
}

/**
 * A component of its own because hooks cannot be called conditionally: the templates and the
 * redemption are set up only once `info` exists, so nothing in here has to check for it.
 */
function LuckyDraw({ info, onDone }: { info: LuckyDrawInfo; onDone(): void }) {
  const translate = useTranslate();
  const texts = useTranslations({ locales: luckyDrawTexts });
  const templates = useTemplates("lucky_draw");
  // `selected` follows the slider, while `list` is needed for its first entry in the question
  // below.
  const { selected, list } = templates;
  // The draw is spelled in three ways: "luckydraw" for the redemption, "lucky_draw" for the
  // templates and "luckDraw" for the terms. They belong to separate sets of values and cannot be
  // exchanged.
  const redemption = useRedemption({
    kind: "luckydraw",
    name: info.title,
    point: selected?.point,
    isReady: !!selected?.point,
    // Only the price is sent, not the number of entries. The 0 stands for having no selection,
    // when `isReady` is false.
    redeem: (key) => RewardApi.redeemPointToLuckyDraw({ point: selected?.point ?? 0 }, key),
  });
  // One element serves both the question and the result.
  const picture = <DialogPicture source={Images.REWARD_LUCKY_DRAW} />;

  // Only a flag that reads as exactly false takes the picker away; any other reading keeps it. The
  // dialogs stay outside that condition, so a draw that is switched off in the meantime does not
  // remove a question or result that is open. The label picks its text by the amount: 1 uses the
  // singular, 3 the plural with `n` set to 3. The ends of the slider show the bare number.
  return (
    <OfferPage
      picture={info.cover}
      terms="luckDraw"
      footer={
        <>
          {readFlag(info.enabled) !== false && (
            <TemplatePicker
              templates={templates}
              heading={
                <View className="gap-1">
                  <TextProximaSoft fontSize={18} className="text-center font-bold">
                    {texts.redeem_title}
                  </TextProximaSoft>
                  <TextProximaSoft className="text-center text-muted-foreground">
                    {texts.adjust_desc}
                  </TextProximaSoft>
                </View>
              }
              toLabel={(amount) =>
                translate(amount > 1 ? texts.n_lucky_entries : texts.n_lucky_entry, { n: amount })
              }
              toEnd={String}
              thumb={<SliderThumb icon="ticket-confirmation-outline" />}
              action="redeem_now"
              disabled={!selected?.point || redemption.isOpen}
              onPress={redemption.ask}
            />
          )}
          <RedemptionDialogs
            redemption={redemption}
            question={{
              icon: picture,
              title: translate("confirmation"),
              // The first template is that of a single entry.
              message: translate(texts.confirm_msg_v2, { point: list[0]?.point }),
            }}
            toResult={() => ({
              icon: picture,
              title: `${translate("success")}!`,
              message: translate(texts.success_msg, { date: info.lucky_draw_date }),
            })}
            onClose={onDone}
          />
        </>
      }
    >
      <View className="gap-2">
        <TextProximaSoft role="heading" fontSize={20} className="font-bold">
          {info.title}
        </TextProximaSoft>
        <DrawDate label="deadline" date={info.redeem_deadline} />
        <DrawDate label="draw_date" date={info.lucky_draw_date} />
      </View>
      {info.description && (
        <TextSmartBold
          text={info.description}
          fontSize={16}
          className="text-muted-foreground"
          textBoldClassName="text-foreground"
        />
      )}
      <TemplateNotice templates={templates} />
    </OfferPage>
  );
}

interface DateProps {
  /**
   * These values are also the translation codes of the label, so a new one needs a text as well.
   */
  label: "deadline" | "draw_date";
  date?: string | null;
}

/**
 * The date is printed as it was received, without formatting. When it is missing, the row keeps
 * its icon and label and the value stays empty.
 */
const DrawDate = ({ label, date }: DateProps) => (
  <View className="flex-row items-center gap-2">
    <Icon set="MaterialCommunityIcons" name="calendar-clock-outline" size={18} />
    <LabelledText
      label={label}
      value={<TextProximaSoft className="text-brand">{date}</TextProximaSoft>}
    />
  </View>
);
