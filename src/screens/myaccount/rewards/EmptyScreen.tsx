import { View } from "react-native";

/** For routes that exist, but lead nowhere. */
export default function EmptyScreen() {
  return <View className="flex-1 bg-background" />;
}
