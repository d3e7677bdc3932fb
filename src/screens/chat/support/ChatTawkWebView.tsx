import { useRef, useState } from "react";
import { Platform, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import AppConfig from "@/core/AppConfig";
import { useKeyboardHeight } from "@/core/hooks/useKeyboardHeight";
import type { UserInfo } from "@/core/store/user";
import type { WebPage } from "@/platform/WebView";

import type { SupportConversation } from "../shared/params";
import { ChatPage } from "./ChatPage";
import { toHostedAttributes } from "./supportUser";

interface Props extends SupportConversation {
  user: UserInfo;
  closeModal(): void;
}

/** Tells the hosted chat, as soon as it is ready, whom it talks to and about what. */
function createScript({ user, attributes, tags = [] }: Omit<Props, "closeModal">) {
  const { phone, email } = user;
  const [visitor, context, labels] = [
    { name: phone, email: email || undefined },
    toHostedAttributes(user, attributes),
    tags,
  ].map((value) => JSON.stringify(value));
  return `(() => {
    const api = (window.Tawk_API = window.Tawk_API || {});
    api.visitor = ${visitor};
    api.onLoad = () => {
      api.setAttributes(${context}, () => {});
      api.addTags(${labels}, () => {});
    };
  })();`;
}

/** The hosted chat page, whose links open in its place. */
export function ChatTawkWebView({ closeModal, ...context }: Props) {
  const page = useRef<WebPage>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  const keyboardHeight = useKeyboardHeight();
  // On Android every page ends above the keyboard.
  const room = Platform.OS === "ios" && keyboardHeight ? keyboardHeight + 45 : 0;
  const url = AppConfig.BaseUrl.tawkChatBaseUrl;

  return (
    <View className="flex-1" style={{ paddingBottom: room }}>
      <IconButton
        set="AntDesign"
        icon={canGoBack ? "arrow-left" : "close"}
        label={canGoBack ? "back" : "close"}
        size={25}
        onPress={() => (canGoBack ? page.current?.goBack() : closeModal())}
      />
      <ChatPage
        ref={page}
        url={url}
        barHeight={2}
        // Pages to which links lead don't learn whom they are shown to.
        onLoad={() => page.current?.run(createScript(context), new URL(url).origin)}
        onFailure={() => setCanGoBack(false)}
        onHistory={setCanGoBack}
      />
    </View>
  );
}
