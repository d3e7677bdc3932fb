/*
 * Lists the bought airtime page by page, one card for each purchase. useTopUpHistory supplies the
 * pages, PagedList draws them, and Result picks what stands at the foot of a card from the
 * record's own fields. An empty history offers a way to MobileTopUpScreen.
 */
import { View } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { CodeBox } from "@/components/pictures/CodeBox";
import { RoundPicture } from "@/components/pictures/RoundPicture";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";

import type { TopUpHistoryRecord } from "./PhoneTopUpApi";
import { useTopUpHistory } from "./queries";

/** The airtime that the person has bought, with the codes. */
export default function TransactionTopUpListingScreen({
  navigation,
}: ScreenProps<"TransactionTopUpListingScreen">) {
  const list = useTopUpHistory();
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={({ id }) => id}
        contentContainerStyle={{ paddingTop: 16 }}
        skeleton="card"
        empty={
          <EmptyState
            text="no_data"
            action={{ title: "top_up", onPress: () => navigation.navigate("MobileTopUpScreen") }}
          />
        }
        renderItem={({ item }) => <TransactionCard item={item} />}
      />
    </View>
  );
}

/**
 * The upper half is the same for each kind of purchase; what differs is left to Result.
 */
function TransactionCard({ item }: { item: TopUpHistoryRecord }) {
  const { image, operator, date } = item;
  return (
    <View className="mx-4 mb-3 gap-3 rounded-xl border border-border bg-card p-3">
      <View className="flex-row items-center gap-3">
        <RoundPicture image={image} size={48} />
        <View className="flex-1">
          <TextProximaSoft fontSize={16} className="font-bold capitalize">
            {operator}
          </TextProximaSoft>
          <TextProximaSoft fontSize="small" className="text-muted-foreground">
            {date}
          </TextProximaSoft>
        </View>
      </View>
      <Result item={item} />
    </View>
  );
}

/** What became of it: a number that was topped up, a code, or what the server says in its place. */
function Result({
  item: { service, message, pin, amount, phone, operator },
}: {
  /**
   * The tests below run in order and the first that fits wins: a direct top-up, a message, a
   * missing code, then the code.
   */
  item: TopUpHistoryRecord;
}) {
  const translate = useTranslate();
  // A record without a `service` counts as a direct top-up too. A missing amount or phone is
  // passed as empty text.
  if (service !== "pin")
    return (
      <TextProximaSoft
        code="pinless_top_up_message"
        params={{ amount: amount ?? "", phone: phone ?? "" }}
      />
    );
  // The message comes before the code, so a record that has both shows just the message.
  if (message) return <TextProximaSoft>{message}</TextProximaSoft>;
  // Neither a code nor a message: the card ends after its heading.
  if (!pin) return null;
  const title = `${operator} PIN`;
  return (
    <CodeBox
      code={String(pin)}
      label={translate("pin_top_up_message", { amount: amount ?? "" }).trim()}
      shared={{ title, message: `Your ${operator} PIN code is\n${pin}` }}
    />
  );
}
