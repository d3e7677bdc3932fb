/*
 * Shows the catalogue as a band, a row of category chips and a paged list. The chosen category is
 * the only state here, and it decides which list is queried. Pressing a voucher opens
 * `BuyVoucherScreen` with the record and the ways to pay that came along with the list.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Chips } from "@/components/choices/Chips";
import { ContentColumn } from "@/components/layout/ContentColumn";
import { PagedList } from "@/components/lists/PagedList";
import { headerHeight } from "@/components/overlays/useHeaderRoom";
import { Icon } from "@/components/pictures/Icon";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";

import { MyVoucherButton } from "./MyVoucherButton";
import { useGetVoucherList, useVoucherCategory } from "./queries";
import { VoucherItem } from "./VoucherItem";

/**
 * Stands in for the slug that the "All" category lacks, since a chip is told apart by a string.
 */
const all = "";

/** The vouchers that can be bought, below a band as wide as the window: the way back is on it. */
export default function VoucherScreen({ navigation }: ScreenProps<"VoucherScreen">) {
  const [category, setCategory] = useState(all);
  // "All" is put in front of whatever the server names, so the chips are drawn only when there is
  // at least one category besides it.
  const { data: categories = [], isPending } = useVoucherCategory();
  const list = useGetVoucherList(category || undefined);
  useEffect(() => navigation.setOptions({ headerRight: () => <MyVoucherButton /> }), [navigation]);
  // The ways to pay come with the voucher pages and not from a request of their own. Until
  // `list.first` is there, all three are undefined.
  const { allowed_payment, cards, payments } = list.first ?? {};

  return (
    <View className="flex-1 bg-background">
      <Band />
      <View className="-mt-6 flex-1 rounded-t-xl bg-background pt-3">
        <ContentColumn>
          {/* Their row keeps its room. */}
          {isPending && <View className="mb-2 h-11" />}
          {categories.length > 1 && (
            <Chips
              className="mb-2"
              options={categories.map(({ name, slug = all }) => ({ value: slug, label: name }))}
              selected={category}
              onSelect={setCategory}
            />
          )}
          <PagedList
            list={list}
            idOf={() => undefined}
            skeleton="card"
            renderItem={({ item }) => (
              <VoucherItem
                voucher={item}
                onPress={() =>
                  navigation.navigate("BuyVoucherScreen", {
                    voucher: item,
                    allowed_payment,
                    cards,
                    payments,
                  })
                }
              />
            )}
          />
        </ContentColumn>
      </View>
    </View>
  );
}

/**
 * The top padding adds the safe area to the header's height, so that the texts begin below the
 * header that lies over the band. The bottom padding is deeper than the overlap of the sheet that
 * follows (`-mt-6`), which keeps the sheet's rounded top from covering the texts.
 */
function Band() {
  const { top } = useSafeAreaInsets();
  return (
    <View className="bg-brand pb-10" style={{ paddingTop: top + headerHeight }}>
      <View className="mx-auto w-full max-w-2xl px-4">
        <View className="absolute right-4 -bottom-1 opacity-20">
          <Icon set="Ionicons" name="gift" size={75} className="text-white" />
        </View>
        <TextProximaSoft
          role="heading"
          code="vouchers"
          fontSize={24}
          className="font-bold text-white"
        />
        <Paragraph numberOfLines={2} className="text-white" code="voucher_description" />
      </View>
    </View>
  );
}
