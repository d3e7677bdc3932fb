import { queryOptions, useQuery } from "@tanstack/react-query";

import AppConfig from "@/core/AppConfig";
import type { UserInfo } from "@/core/store/user";

import type { SupportChatParams } from "../shared/params";
import { ChatWoodWebView } from "./ChatWoodWebView";
import { storeHelper, toCookieKey } from "./storeHelper";
import { toWidgetAttributes, toWidgetUser } from "./supportUser";

interface Props extends SupportChatParams {
  user: UserInfo;
  closeModal(): void;
}

const conversationQuery = (key: string) =>
  queryOptions({
    queryKey: ["support-conversation", key],
    queryFn: async () => (await storeHelper.getCookie(key)) ?? "",
    // Read once for each visit: a new token would load the page anew.
    staleTime: Infinity,
    gcTime: 0,
  });

/** The widget of the support server, or of a mini app, with the person's conversation in it. */
export function ChatWood({ user, attributes, configs, closeModal }: Props) {
  const key = toCookieKey(user.id, configs);
  const { data: cookie, isPending } = useQuery(conversationQuery(key));
  if (isPending) return null;
  return (
    <ChatWoodWebView
      baseUrl={configs?.baseUrl || AppConfig.Chatwood.baseUrl}
      websiteToken={configs?.websiteToken || AppConfig.Chatwood.websiteToken}
      cwCookie={cookie}
      user={toWidgetUser(user, configs?.identity)}
      customAttributes={toWidgetAttributes(user, attributes)}
      onConversation={(token) => void storeHelper.storeCookie(token, key).catch(() => {})}
      closeModal={closeModal}
    />
  );
}
