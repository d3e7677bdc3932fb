import ApiClient, { getAuthorizationHeader } from "./ApiClient";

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
    ApiClient.get<{ data: NotificationOption[] }>("/api/v1/customer/notification/status", {
      headers: await getAuthorizationHeader(),
    }),

  /** @param statuses By the options' keys. */
  notificationUpdateStatus: async (statuses: Record<string, number>) =>
    ApiClient.post("/api/v1/customer/notification/status/save", statuses, {
      headers: await getAuthorizationHeader(),
    }),

  updateFcmToken: async (device_token: string) =>
    ApiClient.post(
      "/api/v1/auth/token/renew",
      { device_token },
      { headers: await getAuthorizationHeader() },
    ),
};
