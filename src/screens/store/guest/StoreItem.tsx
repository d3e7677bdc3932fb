import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { StoreRecord } from "@/core/store/records";

/** A store that guests may look at. */
export const StoreItem = ({ item, onPress }: { item: StoreRecord; onPress(): void }) => (
  <TouchableOpacity
    role="button"
    className="mx-auto w-full max-w-2xl flex-row items-center gap-4 p-[15px]"
    onPress={onPress}
  >
    <NetworkFastImage
      source={{ uri: item.image, width: 100 }}
      contentFit="cover"
      recyclingKey={String(item.store_id)}
      style={{ width: 100, height: 100, borderRadius: 16 }}
    />
    <View className="flex-1 gap-2">
      <TextProximaSoft fontSize={20}>{item.company_name}</TextProximaSoft>
      <TextProximaSoft className="text-muted-foreground">{item.address}</TextProximaSoft>
    </View>
  </TouchableOpacity>
);
