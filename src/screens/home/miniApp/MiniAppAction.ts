import { parseErrorSync } from "@/core/utils/ErrorUtils";

/** What a page sends along. Nothing in it can be relied on. */
export type ActionParams = Partial<Record<string, unknown>>;

/** Something that the app does for a page. */
export interface MiniAppAction {
  name: string;
  /** Only for pages of trusted origins. */
  isGated: boolean;
  /** What it gives, or resolves with, is the reply's data; what it throws, the error. */
  run(params: ActionParams, request: { raw: unknown; isTrusted: boolean }): unknown;
}

/** A failure that pages know by its code. */
export class ActionError extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

export const toReplyError = (error: unknown) =>
  error instanceof ActionError
    ? { code: error.code, message: error.message }
    : { errors: parseErrorSync(error).errors };

export const toParams = (value: unknown) =>
  (value !== null && typeof value === "object" ? value : {}) as ActionParams;

/** A field that should hold a text. Numbers are taken as such. */
export const toText = (value: unknown) =>
  typeof value === "string" || typeof value === "number" ? String(value) : undefined;
