import { listOf } from "@/core/api/answers";
import { request } from "@/core/api/request";

/** A kind of message that people can turn off. */
export interface NotificationOption {
  key: string;
  title: string;
  description: string;
  /** 1 for on. */
  status: number;
}

const path = "/api/v1/customer/notification/status";

export const NotificationApi = {
  async getNotificationOptionList() {
    const { data } = await request.get<{ data?: unknown }>(path);
    return { data: listOf<NotificationOption>(data) };
  },

  /** @param statuses By the options' keys. */
  notificationUpdateStatus: (statuses: Record<string, number>) =>
    request.post(`${path}/save`, statuses, { isUnread: true }),

  updateFcmToken: (device_token: string) =>
    request.post("/api/v1/auth/token/renew", { device_token }),
};
