/*
 * Holds app-wide state: the language, whether the start is still going on, and two values about
 * chats. `applicationReducer` answers each action it knows by replacing one field in a copy of the
 * state. It also listens to the logout action of the user store, so signing out needs no second
 * action here.
 */
import type { Locale } from "@/core/AppConstants";

import type { LogoutAction } from "./user";
import { USER_LOGOUT } from "./user";

export const APP_LOCALE_CHANGED = "APP_LOCALE_CHANGED";
export const APP_SET_LOAIDNG_STATE = "APP_SET_LOAIDNG_STATE";
export const APP_NAVIGATE_TO_CHAT_SUPPORT_SCREEN_STATE =
  "APP_NAVIGATE_TO_CHAT_SUPPORT_SCREEN_STATE";
export const SET_CHAT_FROM_NOTIFICATION = "SET_CHAT_FROM_NOTIFICATION";
export const RESET_CHAT_FROM_NOTIFICATION = "RESET_CHAT_FROM_NOTIFICATION";

/** The data of a push message: texts, some of which hold JSON. */
export type PushMessageData = Record<string, unknown>;

interface ApplicationState {
  /** Null until the stored language has been read. */
  locale: Locale | null;
  /** True until the start screen has chosen between the guest's and the user's screens. */
  loading: boolean;
  isNavigateToChatSupportScreen: boolean;
  /** A driver's message that came while the app was in the background. */
  chatMessage: PushMessageData | null;
}

/**
 * The constants' literal types let the `switch` in the reducer tell which fields an action has.
 */
export type ApplicationAction =
  | { type: typeof APP_LOCALE_CHANGED; locale: Locale }
  | { type: typeof APP_SET_LOAIDNG_STATE; loading: boolean }
  | {
      type: typeof APP_NAVIGATE_TO_CHAT_SUPPORT_SCREEN_STATE;
      isNavigateToChatSupportScreen: boolean;
    }
  | { type: typeof SET_CHAT_FROM_NOTIFICATION; payload: PushMessageData }
  | { type: typeof RESET_CHAT_FROM_NOTIFICATION };

const initialState: ApplicationState = {
  locale: null,
  loading: true,
  isNavigateToChatSupportScreen: false,
  chatMessage: null,
};

export function applicationReducer(
  state = initialState,
  action: ApplicationAction | LogoutAction,
): ApplicationState {
  switch (action.type) {
    // The action can't carry null, so a language once set is only ever replaced by another.
    case APP_LOCALE_CHANGED:
      return { ...state, locale: action.locale };
    case APP_SET_LOAIDNG_STATE:
      return { ...state, loading: action.loading };
    case APP_NAVIGATE_TO_CHAT_SUPPORT_SCREEN_STATE:
      return { ...state, isNavigateToChatSupportScreen: action.isNavigateToChatSupportScreen };
    case SET_CHAT_FROM_NOTIFICATION:
      return { ...state, chatMessage: action.payload };
    // Null marks that no message is waiting, as at the start.
    case RESET_CHAT_FROM_NOTIFICATION:
      return { ...state, chatMessage: null };
    // Goes back to loading as at the start, while the language and any waiting chat message stay.
    case USER_LOGOUT:
      return { ...state, loading: true };
    // Returning the same object tells the store's readers that nothing here changed.
    default:
      return state;
  }
}

export const setLoadingState = (loading: boolean): ApplicationAction => ({
  type: APP_SET_LOAIDNG_STATE,
  loading,
});

export const setNavigateToChatSupporScreen = (
  isNavigateToChatSupportScreen: boolean,
): ApplicationAction => ({
  type: APP_NAVIGATE_TO_CHAT_SUPPORT_SCREEN_STATE,
  isNavigateToChatSupportScreen,
});

export const setChatFromNotification = (payload: PushMessageData): ApplicationAction => ({
  type: SET_CHAT_FROM_NOTIFICATION,
  payload,
});

export const resetChatFromNotification = (): ApplicationAction => ({
  type: RESET_CHAT_FROM_NOTIFICATION,
});
