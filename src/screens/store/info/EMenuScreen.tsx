/*
 * Shows a store's menu page in a web view under a header of its own. The page sends messages, and
 * the title found in one becomes the header's text.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderBack } from "@/components/buttons/HeaderBack";
import { HeaderText } from "@/components/text/HeaderText";
import { segment } from "@/core/api/encode";
import { SHARE_STORE_BASE_URL } from "@/core/AppConfig";
import type { ScreenProps } from "@/core/navigation";
import { JSONParse } from "@/core/utils/CoreUtils";
import { WebView } from "@/platform/WebView";

/** The title that the page gives itself. */
function titleIn(message: string) {
  // The page may send anything, so the shape is checked step by step. The check for a truthy value
  // is needed because typeof null is "object" too.
  const told = JSONParse(message);
  return typeof told === "object" && told && "title" in told && typeof told.title === "string"
    ? told.title
    : "";
}

/** A store's menu on the public web site. */
export default function EMenuScreen({ route }: ScreenProps<"EMenuScreen">) {
  const { serviceId, storeId } = route.params;
  const { top, bottom } = useSafeAreaInsets();
  // Empty until the page tells its title. A message without one gives "", and the title already
  // shown stays.
  const [title, setTitle] = useState("");
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top, paddingBottom: bottom }}>
      <View className="h-[45px] flex-row items-center pr-[15px]">
        <HeaderBack />
        <View className="flex-1">
          <HeaderText>{title}</HeaderText>
        </View>
      </View>
      <WebView
        url={`${SHARE_STORE_BASE_URL}/e-menu/${segment(serviceId)}/${segment(storeId)}`}
        onMessage={(message) => setTitle((current) => titleIn(message) || current)}
      />
    </View>
  );
}
