/*
 * Lists the bought vouchers page by page, each as a card with its code. The whole record travels
 * to `MyVoucherDetail` in the route's params, so that screen can draw it without loading anything.
 * Where nothing was bought yet, the empty state offers the way to the catalogue.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { CodeBox } from "@/components/pictures/CodeBox";
import { RoundPicture } from "@/components/pictures/RoundPicture";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";

import { useGetMyVoucherList } from "./queries";
import { sharedVoucher } from "./sharedVoucher";
import type { BoughtVoucher } from "./VoucherApi";

/** The vouchers that the person has bought, with their codes. */
export default function MyVoucherScreen({ navigation }: ScreenProps<"MyVoucherScreen">) {
  // `BoughtVoucher` declares no id, so `idOf` below gives undefined for each row, as it does in
  // the query.
  const list = useGetMyVoucherList();
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={() => undefined}
        contentContainerStyle={{ paddingTop: 16, paddingBottom: 48 }}
        skeleton="card"
        empty={
          <EmptyState
            text="no_data"
            action={{
              title: "buy_voucher",
              onPress: () => navigation.navigate("VoucherScreen"),
            }}
          />
        }
        renderItem={({ item }) => (
          <MyVoucherItem
            item={item}
            onPress={() => navigation.navigate("MyVoucherDetail", { voucher: item })}
          />
        )}
      />
    </View>
  );
}

/**
 * Only the picture and the texts open the voucher. The code box lies outside the touchable, so
 * pressing it doesn't also navigate. It gets the same shared text as the detail screen's header
 * button, and is left out where there is no code.
 */
function MyVoucherItem({ item, onPress }: { item: BoughtVoucher; onPress(): void }) {
  // The amount is printed as the server sent it, without rounding: 25 reads "$ 25" and "25.00"
  // reads "$ 25.00".
  const { name, description, image, amount, code } = item;
  return (
    <View className="mx-4 mb-4 gap-3 rounded-xl border border-border bg-card p-4">
      <TouchableOpacity role="button" className="flex-row items-center gap-3" onPress={onPress}>
        <RoundPicture image={image} />
        <View className="flex-1 gap-1">
          <View className="flex-row gap-3">
            <TextProximaSoft fontSize={16} className="flex-1 font-bold">
              {name}
            </TextProximaSoft>
            <TextProximaSoft fontSize={18} className="font-bold text-destructive">
              {`$ ${amount}`}
            </TextProximaSoft>
          </View>
          {!!description && (
            <TextProximaSoft numberOfLines={3} className="text-muted-foreground">
              {description}
            </TextProximaSoft>
          )}
        </View>
      </TouchableOpacity>
      {!!code && <CodeBox code={code} shared={sharedVoucher(item)} />}
    </View>
  );
}
