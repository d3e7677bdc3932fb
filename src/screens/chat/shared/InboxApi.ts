import ApiClient, { withAuthorization } from "@/core/api/ApiClient";
import type { Id } from "@/core/utils/sameId";

export const InboxApi = {
  markAsRead: async (body: { inbox_id: Id }) =>
    ApiClient.post("/api/v1/user/inbox/read", body, await withAuthorization()),
};
