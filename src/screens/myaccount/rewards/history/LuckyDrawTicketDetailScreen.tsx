/*
 * Shows the entries that a person holds in one lucky draw. What the header tells, such as the
 * number of attempts, the points and the draw date, comes from the history entry in the route. The
 * codes are fetched page by page with the id of the draw, and each becomes a DrawCodeLine. The
 * header is part of the list, so it scrolls away with the codes.
 */
import { View } from "react-native";

import { Image } from "@/components/layout/tinted";
import { PagedList } from "@/components/lists/PagedList";
import { Images } from "@/components/pictures/Images";
import { LabelledRow } from "@/components/text/LabelledRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { RewardApi } from "@/core/api/RewardApi";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { useTranslations } from "@/core/i18n/useTranslations";
import type { ScreenProps } from "@/core/navigation";

import { pointsLabel } from "../parts/pointsLabel";
import { withoutFocus } from "../parts/queries";
import { DrawCodeLine } from "./DrawCodeLine";
import { ticketTexts } from "./ticketTexts";

/** Entries of a lucky draw, with the code of each. */
export default function LuckyDrawTicketDetailScreen({
  route: {
    params: { data },
  },
}: ScreenProps<"LuckyDrawTicketDetailScreen">) {
  const texts = useTranslations({ locales: ticketTexts });
  // The key has a hyphen, so it needs brackets. Either part may be missing, which leaves draw
  // undefined and the values of the header blank.
  const draw = data.redeem?.["lucky-draw"];
  // Falls back to an empty string, so the key and the request below get a defined value even
  // without a draw.
  const drawId = draw?.id ?? "";
  // The shared options are spread first, so the settings written after them win where both name
  // the same one.
  const codes = usePagedQuery({
    ...withoutFocus,
    queryKey: ["luckydraw-detail", String(drawId)],
    // Gets one page by its number. The signal is passed on so that the request can be aborted.
    fetchPage: ({ number }, signal) => RewardApi.getLuckDrawDetail(drawId, number, signal),
    // A code serves as its own id, here and again in the list below, so the two must stay the
    // same.
    idOf: ({ code }) => code,
  });
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={codes}
        idOf={({ code }) => code}
        canRefresh={false}
        contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: 32 }}
        header={
          <View className="gap-5 pb-2 pt-4">
            <View className="gap-3 rounded-2xl border border-border bg-card p-4">
              <View className="flex-row items-center justify-between">
                <View>
                  <TextProximaSoft className="text-muted-foreground">
                    {texts.redeemed}
                  </TextProximaSoft>
                  <TextProximaSoft fontSize={32} className="font-bold">
                    {draw?.total_attempt}
                  </TextProximaSoft>
                </View>
                <Image source={Images.REWARD_LUCKY_DRAW} style={{ width: 64, height: 64 }} />
              </View>
              <View className="border-t border-dashed border-muted-foreground/40" />
              <LabelledRow label={pointsLabel(data.point)} value={data.point} />
              <LabelledRow label="date" value={data.created_date} />
              <LabelledRow
                label="draw_date"
                value={
                  <TextProximaSoft className="font-bold text-brand">
                    {draw?.draw_date}
                  </TextProximaSoft>
                }
              />
            </View>
            <View className="gap-1">
              <TextProximaSoft role="heading" fontSize={16} className="font-bold">
                {texts.codes}:
              </TextProximaSoft>
              <TextProximaSoft fontSize={13} className="text-muted-foreground">
                {texts.codes_desc}
              </TextProximaSoft>
            </View>
          </View>
        }
        skeleton="text"
        renderItem={({ item }) => <DrawCodeLine {...item} />}
      />
    </View>
  );
}
