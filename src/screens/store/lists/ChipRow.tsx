import type { PropsWithChildren } from "react";
import { ScrollView, View } from "react-native";

/** Chips above a list, as high as they are. */
export const ChipRow = ({ children }: PropsWithChildren) => (
  <View className="shrink">
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerClassName="gap-2 px-[15px] py-1"
    >
      {children}
    </ScrollView>
  </View>
);
