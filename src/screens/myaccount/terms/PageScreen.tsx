/*
 * Shows the link of the page it got through the route's params, or just the background if that
 * page has no link.
 */
import { View } from "react-native";

import type { ScreenProps } from "@/core/navigation";

import { WebPage } from "../shared/WebPage";

/** One content page. */
export default function PageScreen({ route: { params } }: ScreenProps<"PageScreen">) {
  const { link } = params.pages;
  return <View className="flex-1 bg-background">{link && <WebPage url={link} />}</View>;
}
