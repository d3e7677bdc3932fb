import { createCipheriv, createDecipheriv, createHash, randomBytes } from "node:crypto";

/** The same in every run: a browser stays signed in when the platform starts anew. */
const key = createHash("sha256").update("local platform").digest();

/** A token that holds a value, which nobody outside can read or change. */
export function seal(value: unknown) {
  const nonce = randomBytes(12);
  const cipher = createCipheriv("aes-256-gcm", key, nonce);
  const text = Buffer.concat([cipher.update(JSON.stringify(value)), cipher.final()]);
  return Buffer.concat([nonce, cipher.getAuthTag(), text]).toString("base64url");
}

/** What the token holds, unless it isn't one of ours. */
export function unseal(token: string): unknown {
  const bytes = Buffer.from(token, "base64url");
  try {
    const decipher = createDecipheriv("aes-256-gcm", key, bytes.subarray(0, 12));
    decipher.setAuthTag(bytes.subarray(12, 28));
    const text = Buffer.concat([decipher.update(bytes.subarray(28)), decipher.final()]);
    return JSON.parse(text.toString());
  } catch {
    return undefined;
  }
}
