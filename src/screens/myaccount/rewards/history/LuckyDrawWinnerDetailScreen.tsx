/*
 * Shows a prize won in a lucky draw, with the vouchers that belong to it. The prize comes from the
 * history entry in the route, and the vouchers are fetched by the id of that entry. They are drawn
 * inside the card of a plain scroll view, so further pages load on a press of the button and not
 * by scrolling.
 */
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { RewardApi } from "@/core/api/RewardApi";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import type { ScreenProps } from "@/core/navigation";

import { withoutFocus } from "../parts/queries";
import { DrawCodeLine } from "./DrawCodeLine";
import { RedeemInstruction } from "./RedeemInstruction";

/** A prize of a lucky draw, with its vouchers. */
export default function LuckyDrawWinnerDetailScreen({
  route: {
    params: { data },
  },
}: ScreenProps<"LuckyDrawWinnerDetailScreen">) {
  // An entry without a prize gives an empty object, so picture, name and date are blank while the
  // vouchers are still asked for.
  const { image, name, description, valid } = data.redeem?.["lucky-draw-winner"] ?? {};
  const vouchers = usePagedQuery({
    ...withoutFocus,
    queryKey: ["luckydraw-winner-detail", String(data.id)],
    fetchPage: ({ number }, signal) => RewardApi.getLuckyDrawWinnerDetail(data.id, number, signal),
    // The code is also the React key of each line below, so it has to be unique among the
    // vouchers.
    idOf: ({ code }) => code,
  });
  // The two errors need different retries: error is answered with refresh, and moreError with
  // loadMore, which leaves the vouchers already shown in place.
  const { error, moreError, loadMore, refresh } = vouchers;
  // After a failed further page the retry takes the place of the "view_more" button, so the two
  // never show together.
  return (
    <ScrollView className="bg-background" contentContainerClassName="gap-4 p-4 pb-8">
      <RedeemInstruction data={data} />
      <View className="gap-3 rounded-2xl border border-border bg-card p-4">
        <View className="flex-row gap-3">
          <NetworkFastImage
            source={{ uri: image }}
            contentFit="cover"
            style={{ width: 64, height: 64, borderRadius: 12 }}
          />
          <View className="flex-1 gap-1">
            <TextProximaSoft role="heading" fontSize={18} className="font-bold">
              {name}
            </TextProximaSoft>
            {description && <TextProximaSoft>{description}</TextProximaSoft>}
            <TextProximaSoft className="text-muted-foreground">
              <TextProximaSoft code="valid_until" /> {valid}
            </TextProximaSoft>
          </View>
        </View>
        <View>
          {vouchers.entries.map((voucher) => (
            <DrawCodeLine key={voucher.code} {...voucher} />
          ))}
        </View>
        {vouchers.isLoading && <Spinner />}
        {error && <LoadError isInline error={error} onRetry={() => void refresh()} />}
        {moreError && <LoadError isInline error={moreError} onRetry={loadMore} />}
        {vouchers.hasMore && !moreError && (
          <Button
            title="view_more"
            tone="secondary"
            size={40}
            loading={vouchers.isLoadingMore}
            onPress={loadMore}
          />
        )}
      </View>
    </ScrollView>
  );
}
