interface Holder {
  config?: unknown;
  request?: unknown;
  response?: Holder;
}

/** Failures end up in logs and reports, and their request holds passwords and tokens. */
export function forgetRequest(failure: Holder) {
  for (const holder of [failure, failure.response]) {
    delete holder?.config;
    delete holder?.request;
  }
  return Promise.reject(failure);
}
