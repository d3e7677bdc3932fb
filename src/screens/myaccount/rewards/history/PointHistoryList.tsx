/*
 * Lists the changes of the point balance, one card for each. The query hook supplies the pages,
 * PagedList handles the empty and loading views, and Entry draws a card from a single record. The
 * refocus hook gets the list's reload, so points that changed on another screen can be picked up.
 */
import { View } from "react-native";

import { EmptyWalletTxn } from "@/components/lists/EmptyWalletTxn";
import { PagedList } from "@/components/lists/PagedList";
import { Tag, type TagTone } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PointHistoryEntry } from "@/core/api/rewards";
import { cn } from "@/core/cn";
import { numberOrZero } from "@/core/utils/money";

import { useGetHistoryPoint } from "../parts/queries";
import { useScreenRefocus } from "../parts/useScreenRefocus";

/** The points that came and went. */
export function PointHistoryList() {
  const list = useGetHistoryPoint();
  useScreenRefocus(list.reload);
  return (
    <PagedList
      list={list}
      idOf={({ id }) => id}
      empty={<EmptyWalletTxn message={<TextProximaSoft code="msg_no_data" />} />}
      contentContainerStyle={{ paddingTop: 16, paddingBottom: 30 }}
      skeleton="text"
      renderItem={({ item }) => <Entry entry={item} />}
    />
  );
}

/** The server's names for kinds that stand out, in lower case. */
const tones: Record<string, TagTone> = { coupon: "warning", "trelis voucher": "brand" };

/**
 * The type is put in lower case before its tone is looked up, so "Coupon" finds the "coupon" tone.
 * A type that the table lacks gives undefined and leaves the tone to Tag. The text of the tag
 * keeps the server's own spelling.
 */
function Entry({
  entry: { title, name, subtitle, type, point, created_date },
}: {
  entry: PointHistoryEntry;
}) {
  // Only a value above zero is a credit. A point of 50 reads "+ 50" in the brand colour, while -20
  // brings its own sign and takes the destructive colour, as 0 does.
  const isCredit = numberOrZero(point) > 0;
  return (
    <View className="mx-4 mb-4 gap-2 rounded-2xl border border-border bg-card p-4">
      <View className="flex-row flex-wrap items-center justify-between gap-2">
        <TextProximaSoft fontSize={16} className="shrink font-bold">
          {title || name}
        </TextProximaSoft>
        {type && <Tag tone={tones[type.toLowerCase()]} text={type} />}
      </View>
      {subtitle && <TextProximaSoft className="text-muted-foreground">{subtitle}</TextProximaSoft>}
      <View className="flex-row justify-between gap-3">
        <TextProximaSoft className="text-muted-foreground">{created_date}</TextProximaSoft>
        <TextProximaSoft className={cn("font-bold", isCredit ? "text-brand" : "text-destructive")}>
          {isCredit && "+"} {point} <TextProximaSoft code="points" />
        </TextProximaSoft>
      </View>
    </View>
  );
}
