import { useRoute } from "@react-navigation/native";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { TextProximaSoft } from "@/components/TextProximaSoft";
import { navigate } from "@/core/navigation";

import { unbuilt } from "./routes";

// Opens screens whose entry isn't built yet, from the browser's console and from journeys.
Object.assign(globalThis, { navigate });

/** Stands for a route that has no screen yet, and lists them all. */
export function NotBuiltYet() {
  const { name } = useRoute();
  const insets = useSafeAreaInsets();
  return (
    <ScrollView
      contentContainerClassName="gap-4 p-6"
      style={{ marginTop: insets.top, marginBottom: insets.bottom }}
    >
      <TextProximaSoft fontSize={20} fontWeight="600">
        {name}
      </TextProximaSoft>
      <TextProximaSoft className="text-muted-foreground">
        Not built yet, like {unbuilt.length - 1} others:
      </TextProximaSoft>
      <View className="flex-row flex-wrap gap-x-3 gap-y-2">
        {unbuilt.map((other) => (
          <TextProximaSoft
            key={other}
            role="link"
            fontSize={11}
            className="text-muted-foreground"
            onPress={() => navigate(other)}
          >
            {other}
          </TextProximaSoft>
        ))}
      </View>
    </ScrollView>
  );
}
