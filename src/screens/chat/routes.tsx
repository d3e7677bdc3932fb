import type { Routes } from "@/core/navigation";

interface ChatParams {
  InboxScreen: undefined;
  ChatSupportScreen:
    | {
        attributes?: object;
        tags?: string[];
        /** Another widget than the app's own. */
        configs?: { identity?: object; websiteToken?: string; baseUrl?: string };
      }
    | undefined;
  CallScreen: {
    order_no: number;
    action: "incomming_call";
    callerName: string;
    is_incoming_call: boolean;
    driver_info?: { id: number | string; name: string; type: string; phone: string };
    driver_phone?: string;
  };
  TripChatScreen: {
    channel: string;
    name?: string;
    profile?: string;
    subtitle?: string;
    service?: string;
  };
  VideoWebviewPlayerScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ChatParams {}
  }
}

export const routes: Routes<ChatParams> = {
  InboxScreen: {},
  ChatSupportScreen: { options: { headerShown: false } },
  CallScreen: { options: { headerShown: false } },
  TripChatScreen: { options: { headerShown: false } },
  VideoWebviewPlayerScreen: { options: { headerShown: false } },
};
