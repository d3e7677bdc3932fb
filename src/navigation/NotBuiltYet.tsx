/*
 * Draws a placeholder with the name of the current route. A press on the line below the name opens
 * or closes a list of the `unbuilt` routes, where each entry navigates to its route. A back button
 * appears when there is something to go back to.
 */
import { useNavigation, useRoute } from "@react-navigation/native";
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/Button";
import { EmptyListIllustration } from "@/components/EmptyListIllustration";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { navigate } from "@/core/navigation";

import { unbuilt } from "./routes";

/** Stands for a route that has no screen yet, and can list them all. */
export function NotBuiltYet() {
  // Taken from the route and not from props, so one component can serve any number of routes.
  const { name } = useRoute();
  const navigation = useNavigation();
  // Used as margins outside the scroll view, so a long list scrolls between the insets and not
  // beneath the status bar.
  const insets = useSafeAreaInsets();
  const [isListed, setIsListed] = useState(false);
  // The count takes the route on show to be one of `unbuilt`: 12 entries read as "11 others". The
  // opened list does not leave it out.
  return (
    <ScrollView
      contentContainerClassName="min-h-full items-center justify-center gap-4 p-6"
      style={{ marginTop: insets.top, marginBottom: insets.bottom }}
    >
      <EmptyListIllustration width={150} height={150} />
      <TextProximaSoft fontSize={18} fontWeight="600">
        {name}
      </TextProximaSoft>
      <TextProximaSoft
        role="button"
        className="text-muted-foreground"
        onPress={() => setIsListed(!isListed)}
      >
        Not built yet, like {unbuilt.length - 1} others
      </TextProximaSoft>
      {isListed && (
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
      )}
      {navigation.canGoBack() && (
        <Button title="back" tone="brand" onPress={() => navigation.goBack()} />
      )}
    </ScrollView>
  );
}
