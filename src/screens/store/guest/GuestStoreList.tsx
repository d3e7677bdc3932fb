/*
 * Draws a paged list of stores for the guest screens, which supply the query, the header and what
 * a press does.
 */
import type { ReactElement } from "react";
import { View } from "react-native";

import { PagedList } from "@/components/lists/PagedList";
import type { PagedQuery } from "@/core/api/usePagedQuery";
import type { StoreRecord } from "@/core/store/records";

import { noStores } from "../lists/StoreList";
import { StoreItem } from "./StoreItem";

interface Props {
  list: PagedQuery<StoreRecord>;
  header?: ReactElement;
  onPress(store: StoreRecord): void;
}

/**
 * Rows are told apart by store_id, and an empty result shows the same notice as the store list for
 * customers.
 */
export const GuestStoreList = ({ list, header, onPress }: Props) => (
  <PagedList
    list={list}
    idOf={({ store_id }) => store_id}
    header={header}
    renderItem={({ item }) => <StoreItem item={item} onPress={() => onPress(item)} />}
    ItemSeparatorComponent={Line}
    empty={noStores}
  />
);

/**
 * Defined outside the list so that it stays the same component between renders and the separators
 * are not mounted anew.
 */
const Line = () => <View className="h-px bg-border" />;
