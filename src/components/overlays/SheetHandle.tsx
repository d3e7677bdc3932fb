import { View } from "react-native";

/** The bar at the top of a sheet, for `handleComponent`. */
export const SheetHandle = () => (
  <View className="items-center pt-2.5 pb-2">
    <View className="h-1 w-9 rounded-full bg-muted-foreground/40" />
  </View>
);
