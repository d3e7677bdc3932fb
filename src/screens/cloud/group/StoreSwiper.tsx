import { useState } from "react";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { Pages } from "@/components/pictures/Pages";
import type { CloudGroup } from "@/core/store/records";

import type { CloudStore } from "../parts/cloudStores";
import { StoreSwiperItem } from "./StoreSwiperItem";

interface Props {
  cloud: CloudGroup;
  stores: CloudStore[];
  /** The store in the middle. */
  index: number;
  onTurn(index: number): void;
}

/** The cards of a Cloud's stores, which are turned one by one. */
export function StoreSwiper({ cloud, stores, index, onTurn }: Props) {
  const width = useContentWidth();
  const [rested, setRested] = useState(0);
  return (
    <Pages
      data={stores}
      index={index}
      keyExtractor={({ store_id }) => String(store_id)}
      renderItem={({ item, index: place }) => (
        <StoreSwiperItem
          cloud={cloud}
          item={item}
          isActive={place === index}
          isMoving={place !== rested}
          onPress={() => onTurn(place)}
        />
      )}
      renderWindowSize={3}
      layout={{ type: "parallax", scale: 1, offset: 0, adjacentScale: 0.9 }}
      // So narrow that the neighbours, which are smaller, look in at both sides.
      width={0.76 * width + 6}
      height={0.28 * width + 30}
      contentContainerStyle={{ overflow: "visible" }}
      onTurn={onTurn}
      onRest={setRested}
    />
  );
}
