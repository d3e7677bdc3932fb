/*
 * Shows a card as the header of a paged list, with the items it can be spent on as rows. The link
 * given by the caller decides what the hook loads; without one, the list is shown as already
 * settled.
 */
import type { ReactElement } from "react";
import { View } from "react-native";

import { PagedList } from "@/components/lists/PagedList";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import { AppUtils } from "@/core/utils/AppUtils";

import { CardHeading } from "./CardHeading";
import type { GiftCardEligibleItem } from "./PrizeApi";
import { useGetPrizeListItem } from "./useGetPrizeListItem";

interface Props {
  /**
   * Where the items are found. Null or empty means that only the card is shown.
   */
  linkItem?: string | null;
  /** The card itself. */
  header: ReactElement;
}

/** A card, and under it what it can be spent on. */
export function EligibleItemList({ linkItem, header }: Props) {
  // Called even without a link, since a hook can't be skipped between renders.
  const list = useGetPrizeListItem(linkItem);
  // Without an address there is nothing to wait for.
  const shown = linkItem ? list : { ...list, isLoading: false };
  // The items heading waits until loading has ended, so it doesn't stand over the skeleton. An
  // empty view replaces the list's empty state, because the card above is content enough.
  return (
    <PagedList
      list={shown}
      idOf={({ id }) => id}
      header={
        <View className="gap-4 p-4">
          {header}
          {!!linkItem && !shown.isLoading && <CardHeading code="items" />}
        </View>
      }
      empty={<View />}
      skeleton="text"
      renderItem={({ item }) => <EligibleItem item={item} />}
    />
  );
}

function EligibleItem({ item }: { item: GiftCardEligibleItem }) {
  const { locale } = useLocale();
  return (
    <View className="mx-4 border-b border-border py-3">
      <TextProximaSoft>{item.company}</TextProximaSoft>
      <TextProximaSoft fontSize="small" className="text-brand">
        {AppUtils.getLocaleField(item, "menu", locale, item.menu_en)}
      </TextProximaSoft>
    </View>
  );
}
