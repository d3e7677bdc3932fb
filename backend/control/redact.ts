const secrets = /password|token|authorization|card_number|cvc|(^|_)pin(_|$)/i;

/** What came in, as people may read it: without passwords, tokens, PINs and cards. */
export const redact = (value: unknown) =>
  JSON.stringify(value, (name, part: unknown) => (part && secrets.test(name) ? "…" : part), 2);
