import type { PushMessageData } from "@/core/store/application";
import { JSONParse } from "@/core/utils/CoreUtils";
import type { Id } from "@/core/utils/sameId";

// A push message's fields may hold anything. These give what they should hold, or nothing.

export const textOf = (value: unknown) => (typeof value === "string" && value ? value : undefined);

export const idOf = (value: unknown): Id | undefined =>
  typeof value === "number" ? value : textOf(value);

/** The fields of a record, which may have come as JSON text. */
export function fieldsOf(value: unknown): PushMessageData | undefined {
  const record = typeof value === "string" ? JSONParse(value, null) : value;
  return record && typeof record === "object" ? { ...record } : undefined;
}
