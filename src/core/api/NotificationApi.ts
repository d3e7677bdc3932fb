import ApiClient, { withAuthorization } from "./ApiClient";

/** A kind of message that people can turn off. */
export interface NotificationOption {
  key: string;
  title: string;
  description: string;
  /** 1 for on. */
  status: number;
}

export const NotificationApi = {
  getNotificationOptionList: async () =>
    ApiClient.get<{ data: NotificationOption[] }>(
      "/api/v1/customer/notification/status",
      await withAuthorization(),
    ),

  /** @param statuses By the options' keys. */
  notificationUpdateStatus: async (statuses: Record<string, number>) =>
    ApiClient.post(
      "/api/v1/customer/notification/status/save",
      statuses,
      await withAuthorization(),
    ),

  updateFcmToken: async (device_token: string) =>
    ApiClient.post("/api/v1/auth/token/renew", { device_token }, await withAuthorization()),
};
