import axios from "axios";
import { nonempty, string, type } from "superstruct";

import { API_ENDPOINT } from "@/core/AppConfig";
import { AppStore } from "@/core/store";
import { within } from "@/core/utils/within";
import { deviceInfo } from "@/platform/deviceInfo";
import { integrity } from "@/platform/integrity";

import { amount, maybe, parse } from "./answers";
import CredentialStore, { type TokenRecord } from "./CredentialStore";
import { placeHeader } from "./encode";
import { passFailure } from "./passFailure";
import { isSignInRefused, noteRefusal } from "./signInRefusal";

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
  request.headers.set({
    "Accept-Language": application.locale,
    ...integrity.headers(),
    ...placeHeader(cart.deliveryAddress),
  });
  return request;
});

ApiClient.interceptors.response.use(null, noteRefusal);
ApiClient.interceptors.response.use(null, passFailure);

export default ApiClient;

const NewToken = type({ access_token: nonempty(string()), expires_in: maybe(amount()) });

/** Takes the old token as it is given: asking for one here would wait for itself. */
export async function refreshToken(token: string) {
  const answer = await ApiClient.post<unknown>(
    "/api/v1/auth/refresh",
    { provider: "users" },
    { headers: token ? { Authorization: `Bearer ${token}` } : {} },
  );
  return parse(NewToken, answer.data);
}

const renewals = new Map<string, Promise<string>>();

/**
 * The old token serves on while no new one can be had, until it expires or the server refuses it. A
 * silent server keeps nobody waiting, least of all at the start.
 */
async function orOld(renewal: Promise<string>, { access_token, expires_after = 0 }: TokenRecord) {
  const isGood = expires_after > Date.now();
  const patience = isGood ? 3000 : 10_000;
  const token = await within(patience, renewal, isGood ? access_token : "").catch(
    (failure: unknown) => {
      if (!isGood || isSignInRefused(failure)) throw failure;
      return access_token;
    },
  );
  if (!token) throw new Error("No new token has come yet");
  return token;
}

/** One renewal of a token serves everyone who asks while it runs, in the order in which they asked. */
function renew(old: TokenRecord) {
  const oldToken = old.access_token;
  const running = renewals.get(oldToken);
  if (running) return running;
  const renewal = refreshToken(oldToken).then(({ access_token, expires_in }) => {
    CredentialStore.updateAccessToken(access_token, expires_in, oldToken).catch(() =>
      console.warn("The new sign-in token could not be stored"),
    );
    return access_token;
  });
  const served = orOld(renewal, old);
  renewals.set(oldToken, served);
  const end = () => renewals.delete(oldToken);
  renewal.then(end, end);
  return served;
}

/** The signed-in person's token, renewed in good time. Rejects when there is none to be had. */
export async function getAccessToken() {
  const { data: token } = await CredentialStore.readUser();
  return CredentialStore.willExpire(token.expires_after) ? renew(token) : token.access_token;
}

/** For spreading into a request's headers. Without a token the request goes as a guest's. */
export async function getAuthorizationHeader(token?: string): Promise<{ Authorization?: string }> {
  try {
    return { Authorization: `Bearer ${token || (await getAccessToken())}` };
  } catch {
    return {};
  }
}
