import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";

import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import type { ItemRecord } from "@/core/store/records";

import type { MenuOrigin } from "../shared/product/MenuOrigin";
import { readItem } from "../shared/readItem";
import { layoutOf } from "./layoutOf";

/** Opens the item that the menu was opened for, once, unless the person has left meanwhile. */
export function useOpenedItem(item: ItemRecord | undefined, origin: MenuOrigin | undefined) {
  const navigation = useNavigation();
  const screen = useOwnScreen();
  const opened = useRef<ItemRecord>(undefined);

  const open = useEffectEvent(async () => {
    const record = item && readItem(item);
    if (!record || !origin || opened.current === item || !(await screen.untilOnTop())) return;
    opened.current = item;
    const { store, serviceId, cloud, deliveryMethod } = origin;
    // Layout three leaves those to the partner's app, which offers itself there.
    if (layoutOf(store) === 3 && store.trelis_redirect) return;
    const params = { item: record, store, serviceId, cloud, deliveryMethod };
    navigation.navigate("ProductDetailModalScreen", params);
  });

  const isReady = !!origin;
  useEffect(() => {
    if (!item || !isReady) return undefined;
    const timer = setTimeout(() => void open(), 300);
    return () => clearTimeout(timer);
  }, [item, isReady]);
}
