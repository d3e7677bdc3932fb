/*
 * Waits for the app's settings, picks one of two chat components by the provider named there, and
 * gives it the signed-in person, the way to close, and the route's params. Both chats are used
 * through the same props, so the choice is made in one place.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Spinner } from "@/components/layout/tinted";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import type { ScreenProps } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";

import { ChatTawkWebView } from "./ChatTawkWebView";
import { ChatWood } from "./ChatWood";

/** The chat with support, on the provider that the platform has chosen. */
export default function ChatSupportScreen({ route }: ScreenProps<"ChatSupportScreen">) {
  const { top } = useSafeAreaInsets();
  const { data: settings, isLoading } = useAppSettingApi();
  const user = useUserInfo();
  // Anything but "tawkto", including settings that couldn't be loaded, leads to ChatWood.
  const Chat = settings?.supports?.chat_provider === "tawkto" ? ChatTawkWebView : ChatWood;
  const close = useCloseScreen();
  // Without this wait the fallback could mount first and then be swapped for the other chat.
  if (isLoading) return <Spinner className="flex-1 bg-background" />;
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      {user && <Chat user={user} closeModal={close} {...route.params} />}
    </View>
  );
}
