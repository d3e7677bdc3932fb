import type { attest as Native } from "./attestation";

/** Nobody vouches for an app in a browser, and the server may treat it accordingly. */
export const attest: typeof Native = async () => "browser";
