/*
 * Wraps a video's address in a small HTML page and gives that page to the web view as its content,
 * with a close button laid over it. Playing at once and in place takes both sides: `autoplay` and
 * `playsinline` in the page, and the matching props on the web view.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { CloseButton } from "@/components/buttons/CloseButton";
import type { ScreenProps } from "@/core/navigation";
import { WebView } from "@/platform/WebView";

const escapes: Record<string, string> = {
  "&": "&amp;",
  '"': "&quot;",
  "'": "&#39;",
  "<": "&lt;",
  ">": "&gt;",
};
/**
 * The text is replaced in one pass, so the `&` of a new `&quot;` isn't escaped again. Unescaped, a
 * quote in the address would end the `src` attribute early.
 */
const escape = (text: string) => text.replace(/[&"'<>]/g, (character) => escapes[character]!);

const toPage = (uri: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  html, body { margin: 0; height: 100%; overflow: hidden; background: black; }
  video { width: 100%; height: 100%; }
</style>
<video src="${escape(uri)}" autoplay playsinline controls>
  We are sorry. Video player is not supported on your device.
</video>`;

/** A driver's video, played by the web view itself. */
export default function VideoWebviewPlayerScreen({
  route,
  navigation,
}: ScreenProps<"VideoWebviewPlayerScreen">) {
  const { top } = useSafeAreaInsets();
  const uri = route.params?.uri;
  if (!uri) return null;
  return (
    <View className="flex-1 bg-black">
      <WebView
        html={toPage(uri)}
        bounces={false}
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
      />
      <View className="absolute left-[11px]" style={{ top: top + 6 }}>
        <CloseButton look="overlay" onPress={navigation.goBack} />
      </View>
    </View>
  );
}
