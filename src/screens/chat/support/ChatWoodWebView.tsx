/*
 * Loads the widget in a web view and talks with it through messages. After loading, the page is
 * told who the person is, the language and the attributes; in return it reports the conversation's
 * token or asks to be closed. Navigation passes through one check, which lets only the widget's
 * own address load in place. Other web links pile up as pages over it, and the close button takes
 * the top one off first.
 */
import { useRef, useState } from "react";
import { View } from "react-native";

import { CloseButton } from "@/components/buttons/CloseButton";
import { query } from "@/core/api/encode";
import { openLink } from "@/platform/openLink";
import { WebView, type WebPage } from "@/platform/WebView";

import { ChatPage } from "./ChatPage";
import type { toWidgetUser } from "./supportUser";
import { createWootMessage, readWootMessage } from "./wootMessages";

interface Props {
  baseUrl: string;
  websiteToken: string;
  /** Of the conversation that goes on. */
  cwCookie?: string;
  locale?: string;
  user: ReturnType<typeof toWidgetUser>;
  customAttributes: object;
  /** Gets the conversation's token. */
  onConversation(token: string): void;
  closeModal(): void;
}

const sameAddress = (one: string, other: string) =>
  URL.canParse(one) && new URL(one).href === new URL(other).href;

/** The support server's widget. Its links open in pages of their own, above it. */
export function ChatWoodWebView({
  baseUrl,
  websiteToken,
  cwCookie,
  locale = "en",
  user,
  customAttributes,
  onConversation,
  closeModal,
}: Props) {
  const page = useRef<WebPage>(null);
  // Until then the app shows its own close button; afterwards the widget's "close-widget" message
  // does that job.
  const [hasLoaded, setHasLoaded] = useState(false);
  // A stack: the last address is the page on top.
  const [overlays, setOverlays] = useState<string[]>([]);
  // `baseUrl` must be absolute, or this throws. Messages in both directions are tied to this
  // origin.
  const { origin } = new URL(baseUrl);
  // With no earlier conversation the parameter is left out, as an empty token becomes undefined.
  const address = `${baseUrl}/widget${query({
    website_token: websiteToken,
    locale,
    cw_conversation: cwCookie || undefined,
  })}`;

  function introduce() {
    setHasLoaded(true);
    const { identifier } = user;
    const messages = [
      createWootMessage({ event: "set-user", identifier, user }),
      createWootMessage({ event: "set-locale", locale }),
      createWootMessage({ event: "set-custom-attributes", customAttributes }),
    ];
    // Addressed to the origin, so that a page from elsewhere doesn't get the person's details.
    for (const message of messages) page.current?.post(message, origin);
  }

  function listen(text: string, sender: string) {
    // Other pages can post messages too, and one of them could otherwise replace the stored token
    // or close the chat.
    if (sender !== origin) return;
    const { event, type, config } = readWootMessage(text);
    const token = config?.authToken;
    // An empty or non-text token is not passed on, so it can't overwrite a good one.
    if (event === "loaded" && typeof token === "string" && token) onConversation(token);
    else if (type === "close-widget") closeModal();
  }

  function mayLoad(target: string) {
    if (sameAddress(target, address)) return true;
    // Web addresses get a page above the widget; other schemes, such as "tel:", are handed to
    // `openLink`.
    if (/^https?:/i.test(target)) setOverlays((current) => [...current, target]);
    else void openLink(target);
    return false;
  }

  return (
    <View className="flex-1">
      <ChatPage
        ref={page}
        url={address}
        barHeight={3}
        onLoad={introduce}
        onFailure={() => setHasLoaded(false)}
        onMessage={listen}
        onNavigate={mayLoad}
      />
      {overlays.map((url, index) => (
        <View key={`${index} ${url}`} className="absolute inset-0 bg-background pt-14">
          <WebView url={url} bounces={false} />
        </View>
      ))}
      {overlays.length > 0 ? (
        <CloseButton
          className="absolute top-1.5 right-1.5"
          size={28}
          onPress={() => setOverlays(overlays.slice(0, -1))}
        />
      ) : (
        !hasLoaded && (
          <CloseButton className="absolute top-1.5 right-1.5" size={28} onPress={closeModal} />
        )
      )}
    </View>
  );
}
