/*
 * Draws a paged list of found items, whatever query they come from, with lines between them and a
 * text when there are none. The caller supplies the query and receives a press together with the
 * item's store; an item lacking one ignores the press.
 */
import { View } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { Icon } from "@/components/pictures/Icon";
import type { PagedQuery } from "@/core/api/usePagedQuery";
import type { ItemRecord, StoreRecord } from "@/core/store/records";

import { ProductSearchItem } from "../lists/ProductSearchItem";

export interface ItemResultsProps {
  list: PagedQuery<ItemRecord>;
  /** Nobody sells an item without a store. */
  onPress(item: ItemRecord, store: StoreRecord): void;
}

const nothing = (
  <EmptyState
    picture={<Icon set="Ionicons" name="search" size={64} className="text-muted-foreground/50" />}
    text="no_data"
  />
);

/** Items that a search has found. */
export const ItemResults = ({ list, onPress }: ItemResultsProps) => (
  <PagedList
    list={list}
    idOf={({ id }) => id}
    renderItem={({ item }) => (
      <ProductSearchItem data={item} onPress={() => item.store && onPress(item, item.store)} />
    )}
    ItemSeparatorComponent={Separator}
    skeleton="item"
    empty={nothing}
  />
);

/**
 * Declared after its use, which works because the list reads it when rendering, by which time the
 * module has loaded.
 */
const Separator = () => <View className="h-px bg-accent" />;
