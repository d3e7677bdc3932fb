/*
 * Shows an article from the route's parameters as one web page, its text first and its pictures
 * after it.
 */
import { View } from "react-native";

import { htmlPage, toAttribute } from "@/components/theme/htmlPage";
import { useThemeVars } from "@/components/theme/ThemeProvider";
import type { ScreenProps } from "@/core/navigation";
import { WebView } from "@/platform/WebView";

export default function ArticleDetailScreen({ route }: ScreenProps<"ArticleDetailScreen">) {
  const { content, images } = route.params.article;
  const vars = useThemeVars();
  // Missing images count as none. Addresses are escaped so that a quote in one cannot end the src
  // attribute early.
  const pictures = (images ?? [])
    .map((address) => `<img src="${toAttribute(address)}" width="100%" alt="" />`)
    .join(" ");
  return (
    <View className="flex-1 opacity-99">
      <WebView html={htmlPage(`${content ?? ""}${pictures}`, vars, { padding: 20 })} />
    </View>
  );
}
