import { isCancel } from "axios";

import { translateSync } from "@/core/i18n/I18n";

interface Holder {
  config?: unknown;
  request?: unknown;
}

interface Failure extends Holder {
  message: string;
  code?: string;
  response?: Holder;
}

/** People read it wherever the server itself says nothing. */
function explain({ response, code }: Failure) {
  if (response) return translateSync("msg_estimate_unknown_error");
  const isLate = code === "ECONNABORTED";
  return translateSync(isLate ? "server_connection_error" : "Network Error");
}

/** Hands a client's failure on to whoever asked. */
export function passFailure(failure: Failure) {
  if (!isCancel(failure)) failure.message = explain(failure);
  // Failures end up in logs and reports, and their request holds passwords and tokens.
  for (const holder of [failure, failure.response]) {
    delete holder?.config;
    delete holder?.request;
  }
  return Promise.reject(failure);
}
