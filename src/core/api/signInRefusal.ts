import { type AxiosResponse, isAxiosError } from "axios";

import AppConfig, { API_ENDPOINT } from "@/core/AppConfig";

import CredentialStore from "./CredentialStore";

const refusals = new WeakSet<object>();

/** The services that know the person's sign-in. */
const services = [API_ENDPOINT, AppConfig.P2PChat.baseUrl].map((url) => new URL(url).origin);

/** A proxy on the way answers with a page of its own. */
const isOwn = ({ config, data }: AxiosResponse<unknown>) =>
  services.includes(new URL(config.url ?? "", config.baseURL).origin) &&
  !(typeof data === "string" && data.trim());

/**
 * Notes the answers by which the server ends the sign-in that is in use. A late one to somebody who
 * has left, or to a token that was renewed meanwhile, says nothing about it. Has to see the failure
 * before its request is taken off, and the token with it.
 */
export function noteRefusal(failure: unknown) {
  if (isAxiosError(failure) && failure.response?.status === 401 && isOwn(failure.response)) {
    const sent = failure.config?.headers.get("Authorization")?.toString().replace("Bearer ", "");
    if (sent === CredentialStore.currentToken()) refusals.add(failure);
  }
  return Promise.reject(failure);
}

/** Whether this failure means that the person has to sign in again. */
export const isSignInRefused = (failure: unknown) =>
  typeof failure === "object" && failure !== null && refusals.has(failure);
