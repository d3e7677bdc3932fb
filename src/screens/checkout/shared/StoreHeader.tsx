/*
 * Shows a store's picture, name and address in one row, with tags below them for the menu link and
 * for the opening time. The opening tag needs both a closed store and a text in store_open_at, so
 * a closed store without that text gets no tag. The whole row is one touch target, and the menu
 * tag has no handler of its own.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { StoreRecord } from "@/core/store/records";

import { isClosed } from "./isClosed";

interface Props {
  store: StoreRecord;
  /** Offers to look at everything that the store has. */
  hasMenuLink?: boolean;
  /**
   * Without it the row is plain information: it loses its button role and can't be pressed.
   */
  onPress?(): void;
}

/** The store that an order's lines come from. */
export const StoreHeader = ({ store, hasMenuLink = false, onPress }: Props) => (
  <TouchableOpacity
    role={onPress && "button"}
    disabled={!onPress}
    className="flex-row items-center gap-3"
    onPress={onPress}
  >
    <View className="size-15 overflow-hidden rounded-lg bg-muted">
      <NetworkFastImage
        source={{ uri: store.image, width: 60, height: 60 }}
        style={{ width: 60, height: 60 }}
      />
    </View>
    <View className="min-w-0 flex-1 gap-0.5">
      <TextProximaSoft fontSize="big" className="font-bold">
        {store.company_name}
      </TextProximaSoft>
      <TextProximaSoft numberOfLines={1} fontSize="small" className="text-muted-foreground">
        {store.address}
      </TextProximaSoft>
      <View className="flex-row flex-wrap gap-2">
        {hasMenuLink && <Tag text="see_full_menu" />}
        {isClosed(store) && !!store.store_open_at && (
          <Tag tone="warning" text={store.store_open_at} />
        )}
      </View>
    </View>
  </TouchableOpacity>
);
