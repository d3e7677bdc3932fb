import { ScrollView } from "react-native";

import { LanguageList } from "@/components/choices/LanguageList";

/** The languages that the app speaks. A tap speaks another at once. */
export default function LanguageScreen() {
  return (
    <ScrollView className="flex-1 bg-background">
      <LanguageList />
    </ScrollView>
  );
}
