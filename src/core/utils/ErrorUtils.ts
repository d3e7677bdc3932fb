import { translateSync } from "@/core/i18n/I18n";

/** A message, or all messages of one field of a form. */
type ErrorEntry = string | string[];

export interface ParsedError {
  /** The answer's HTTP status; 0 when none came. */
  status: number;
  errors: ErrorEntry[];
}

const read = (value: unknown, key: string): unknown =>
  value !== null && typeof value === "object" ? (value as Record<string, unknown>)[key] : undefined;

const texts = (...values: unknown[]) =>
  values.filter((value): value is string => typeof value === "string" && value !== "");

/** Of an entry of the server's list: a message, or a record whose last value holds some. */
function readEntry(entry: unknown): ErrorEntry[] {
  if (entry === null || typeof entry !== "object") return texts(entry);
  const last = Object.values(entry).at(-1) as ErrorEntry | undefined;
  return last ? [last] : [];
}

function readErrors(failure: unknown, response: unknown): ErrorEntry[] {
  const body = read(response, "data");
  const errors = read(body, "errors");
  if (Array.isArray(errors)) return errors.flatMap(readEntry);
  if (errors !== null && typeof errors === "object") return Object.values(errors) as ErrorEntry[];
  return texts(errors, read(body, "message"), read(failure, "message")).slice(0, 1);
}

/** What went wrong, as the server or else the failure itself puts it. Takes any value. */
export function parseErrorSync(failure?: unknown): ParsedError {
  const parsed: ParsedError = { status: 0, errors: [] };
  try {
    const response = read(failure, "response");
    if (response) parsed.status = Number(read(response, "status")) || 0;
    parsed.errors = readErrors(failure, response);
  } catch (error) {
    console.error(error);
    parsed.errors.push("Unhandled exception");
  }
  return parsed;
}

// oxlint-disable-next-line typescript/require-await
export const parseError = async (failure?: unknown) => parseErrorSync(failure);

/** What JavaScript itself throws: its words are for developers. */
const exceptions = [TypeError, RangeError, ReferenceError, SyntaxError, URIError];
const isException = (failure: unknown) => exceptions.some((kind) => failure instanceof kind);

/** A server may answer with its whole log, which would cover the screen. */
const longest = 300;

/** The message to show for a failure, if it has any. */
export function firstMessage(failure: unknown): string | undefined {
  if (isException(failure)) return translateSync("msg_estimate_unknown_error");
  // A list of errors may be empty beside a message that says it all.
  const [message] = texts(
    ...parseErrorSync(failure).errors.flat(),
    read(read(read(failure, "response"), "data"), "message"),
    read(failure, "message"),
  );
  return message && message.length > longest ? `${message.slice(0, longest)}…` : message;
}

/** What the server tells of the trip that kept it from dispatching another, or false. */
export const parseErrorActiveTaxiState = (failure: unknown): unknown =>
  read(read(read(read(failure, "response"), "data"), "errors"), "active_trip") || false;

export default { parseErrorSync, parseError, firstMessage, parseErrorActiveTaxiState };
