/**
 * Holds the unread counts of the inbox, which setUnreadCount replaces as a set.
 */
export const SET_INBOX_UNREAD = "SET_INBOX_UNREAD";

interface InboxState {
  unread?: number;
  personal_unread?: number;
  promotion_unread?: number;
}

interface InboxAction {
  type: typeof SET_INBOX_UNREAD;
  payload: InboxState;
}

export function inboxReducer(state: InboxState = {}, action: InboxAction): InboxState {
  if (action.type !== SET_INBOX_UNREAD) return state;
  const { unread, personal_unread, promotion_unread } = action.payload;
  // A count missing from the payload becomes undefined instead of keeping its old value.
  return { unread, personal_unread, promotion_unread };
}

export const setUnreadCount = (payload: InboxState): InboxAction => ({
  type: SET_INBOX_UNREAD,
  payload,
});
