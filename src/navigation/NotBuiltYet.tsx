import { useRoute } from "@react-navigation/native";
import { ScrollView } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { TextProximaSoft } from "@/components/TextProximaSoft";

import { unbuilt } from "./routes";

/** Stands for a route that has no screen yet, and lists all of them. */
export function NotBuiltYet() {
  const { name } = useRoute();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      contentContainerClassName="gap-4 p-6"
      contentContainerStyle={{ marginTop: top, marginBottom: bottom }}
    >
      <TextProximaSoft fontSize={20} fontWeight="600">
        {name}
      </TextProximaSoft>
      <TextProximaSoft className="text-muted-foreground">Not built yet</TextProximaSoft>
      <TextProximaSoft fontSize={12} className="text-muted-foreground">
        {unbuilt.length}: {unbuilt.join(", ")}
      </TextProximaSoft>
    </ScrollView>
  );
}
