import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

export const InboxApi = {
  markAsRead: (body: { inbox_id: Id }) => request.post("/api/v1/user/inbox/read", body),
};
