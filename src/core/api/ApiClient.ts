import axios, { type AxiosRequestConfig } from "axios";

import { API_ENDPOINT } from "@/core/AppConfig";
import { AppStore } from "@/core/store";
import { deviceInfo } from "@/platform/deviceInfo";
import { integrity } from "@/platform/integrity";

import CredentialStore from "./CredentialStore";
import { passFailure } from "./passFailure";

/** The client of the REST API, and of the side services that speak JSON. */
const ApiClient = axios.create({
  baseURL: API_ENDPOINT,
  timeout: 60_000,
  headers: {
    client: "android",
    "client-id": "zorvik",
    "client-version": String(deviceInfo.osVersion),
    "app-version": `${deviceInfo.appVersion}.${deviceInfo.buildNumber}`,
  },
});

ApiClient.interceptors.request.use((request) => {
  const { application, cart } = AppStore.getState();
  const { latitude, longitude } = cart.deliveryAddress ?? {};
  request.headers.set({ "Accept-Language": application.locale, ...integrity.headers() });
  if (Number(latitude) && Number(longitude))
    request.headers.set("location", `${latitude},${longitude}`);
  return request;
});

ApiClient.interceptors.response.use(null, passFailure);

export default ApiClient;

export interface NewToken {
  access_token: string;
  expires_in: number;
}

/** Takes the old token as it is given: asking for one here would wait for itself. */
export const refreshToken = (token: string) =>
  ApiClient.post<NewToken>(
    "/api/v1/auth/refresh",
    { provider: "users" },
    { headers: token ? { Authorization: `Bearer ${token}` } : {} },
  );

const refreshes = new Map<string, Promise<string>>();

/** One refresh of a token serves everyone who asks while it runs, in the order in which they asked. */
function getNewAccessToken(oldToken: string) {
  const running = refreshes.get(oldToken);
  if (running) return running;
  const refresh = refreshToken(oldToken)
    .then(({ data: { access_token, expires_in } }) => {
      CredentialStore.updateAccessToken(access_token, expires_in, oldToken).catch(() =>
        console.warn("The new sign-in token could not be stored"),
      );
      return access_token;
    })
    .finally(() => refreshes.delete(oldToken));
  refreshes.set(oldToken, refresh);
  return refresh;
}

/** The signed-in person's token, renewed in good time. Rejects when there is none to be had. */
export async function getAccessToken() {
  const { data: token } = await CredentialStore.readUser();
  return CredentialStore.willExpire(token.expires_after)
    ? getNewAccessToken(token.access_token)
    : token.access_token;
}

/** For spreading into a request's headers. Without a token the request goes as a guest's. */
export async function getAuthorizationHeader(token?: string): Promise<{ Authorization?: string }> {
  try {
    return { Authorization: `Bearer ${token || (await getAccessToken())}` };
  } catch {
    return {};
  }
}

type Options = Omit<AxiosRequestConfig, "headers"> & { headers?: object };

/** A request's options, with the signed-in person's token. */
export const withAuthorization = async ({ headers, ...options }: Options = {}) => ({
  ...options,
  headers: { ...(await getAuthorizationHeader()), ...headers },
});
