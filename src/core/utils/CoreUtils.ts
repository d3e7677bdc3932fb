/** The pause between closing one sheet and opening the next. */
export const delay = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** What the JSON text holds, or `fallback` when it isn't JSON. */
export function JSONParse(text: string | null | undefined, fallback: unknown = {}): unknown {
  try {
    return JSON.parse(text ?? "");
  } catch {
    return fallback;
  }
}

/** @public */
export default { delay, JSONParse };
