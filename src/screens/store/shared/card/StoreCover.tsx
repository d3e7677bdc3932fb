/*
 * Stacks the layers of a store's picture: the image, the ribbons, the veil of a closed store and
 * last the children, which therefore lie on top. A closed store's image is also blurred. Ribbons
 * and veil let touches through, so a button around the cover still gets them.
 */
import { type PropsWithChildren } from "react";
import { View } from "react-native";

import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import AppConfig from "@/core/AppConfig";
import { cn } from "@/core/cn";
import type { StoreRecord } from "@/core/store/records";

import { StoreRibbons } from "./StoreRibbons";

type Props = PropsWithChildren<{
  store: StoreRecord;
  /**
   * Needed as numbers, since the box and the image inside it are both given this size.
   */
  width: number;
  height: number;
  className?: string;
}>;

/** A store's picture with its ribbons, and, while it is closed, when it opens. */
export const StoreCover = ({ store, width, height, className, children }: Props) => (
  <View className={cn("overflow-hidden rounded-xl bg-muted", className)} style={{ width, height }}>
    <NetworkFastImage
      source={{
        uri: store.cover,
        width: AppConfig.ImageSizes.STORE_COVER,
        blur: store.store_open ? undefined : 2,
      }}
      contentFit="cover"
      recyclingKey={String(store.store_id)}
      transition={150}
      style={{ width, height }}
    />
    <StoreRibbons store={store} />
    {!store.store_open && <Closed store={store} />}
    {children}
  </View>
);

/**
 * Ordering for later is offered unless the flag is exactly false; a store that doesn't tell still
 * shows it.
 */
const Closed = ({ store }: { store: StoreRecord }) => (
  <View
    className="absolute inset-0 items-center justify-center gap-2 bg-black/50 px-5"
    pointerEvents="none"
  >
    <TextProximaSoft fontSize={16} className="text-center font-bold text-white">
      {store.store_open_at}
    </TextProximaSoft>
    {store.can_order_for_later !== false && (
      <View className="rounded-full bg-white/80 px-3 py-1">
        <TextProximaSoft code="order_for_later" fontSize={12} className="font-medium text-black" />
      </View>
    )}
  </View>
);
