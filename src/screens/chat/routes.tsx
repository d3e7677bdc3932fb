/*
 * Declares the chat screens, the params they take and how they are loaded. The same params type
 * checks the table below and is merged into React Navigation's global list, so both stay in step.
 * Each screen is a dynamic import, which runs only when its function is called.
 */
import type { Routes } from "@/core/navigation";

import type { CallParams, SupportChatParams, TripChatParams } from "./shared/params";

interface ChatParams {
  InboxScreen: undefined;
  ChatSupportScreen: SupportChatParams | undefined;
  CallScreen: CallParams | undefined;
  /**
   * Without `undefined`, so this screen can't be opened without params.
   */
  TripChatScreen: TripChatParams;
  VideoWebviewPlayerScreen: { uri?: string } | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ChatParams {}
  }
}

export const routes: Routes<ChatParams> = {
  InboxScreen: { screen: () => import("./inbox/InboxScreen") },
  ChatSupportScreen: {
    screen: () => import("./support/ChatSupportScreen"),
    isWide: true,
    options: { headerShown: false },
  },
  CallScreen: {
    screen: () => import("./call/CallScreen"),
    isWide: true,
    options: { headerShown: false },
  },
  TripChatScreen: {
    screen: () => import("./trip/TripChatScreen"),
    options: { headerShown: false },
  },
  VideoWebviewPlayerScreen: {
    screen: () => import("./trip/VideoWebviewPlayerScreen"),
    isWide: true,
    options: { headerShown: false },
  },
};
