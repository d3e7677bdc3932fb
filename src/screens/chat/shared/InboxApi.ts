import { listBody } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import { withReadFlags } from "@/core/utils/flags";
import type { Id } from "@/core/utils/sameId";

export type InboxType = "personal" | "promotion";

/** What the platform writes to a person. Title and body also come in each language. */
export interface InboxItem {
  id?: Id;
  title?: string | null;
  /** What stands between a pair of `**` is bold. */
  body?: string | null;
  /** For showing. */
  date?: string | null;
  read?: boolean | null;
  image?: string | null;
  /** Asks whether the person's data may be shared. */
  is_consent?: boolean | null;
  applink?: string | null;
  service_id?: Id | null;
  service_slug?: string | null;
  store_id?: Id | null;
  spotlight_id?: Id | null;
  cloud_id?: Id | null;
  url?: string | null;
  order_id?: Id | null;
  order_no?: Id | null;
  is_reward_history?: boolean | null;
}

export const readInboxItem = (item: InboxItem) =>
  withReadFlags(item, ["read", "is_consent", "is_reward_history"]);

export interface InboxPage extends ApiEnvelope<InboxItem[]> {
  unread?: number;
  personal_unread?: number;
  promotion_unread?: number;
}

interface Unread {
  inbox?: number;
  personal?: number;
  promotion?: number;
}

const path = "/api/v1/user/inbox";

async function getPage(address: string, type?: InboxType, signal?: AbortSignal) {
  const page = listBody(await request.get<InboxPage>(address, { query: { type }, signal }));
  return { ...page, data: page.data.map(readInboxItem) };
}

export const getInboxList = (type?: InboxType, signal?: AbortSignal) => getPage(path, type, signal);

export const InboxApi = {
  /** The next page, whose address the one before it tells. */
  getListByLink: getPage,

  markAsRead: (body: { inbox_id: Id }) => request.post(`${path}/read`, body, { isUnread: true }),

  deleteItem: (inbox_id: Id) =>
    request.post(`${path}/delete/${segment(inbox_id)}`, { inbox_id }, { isUnread: true }),

  getUnread: () => request.get<Unread>(`${path}/unread`),
};
