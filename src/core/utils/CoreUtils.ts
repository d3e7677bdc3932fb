/** The pause between closing one sheet and opening the next. */
export const delay = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** Waits for something helpful, but no longer (a race): after the limit there is no value. */
export async function atMost<Value>(ms: number, task: Promise<Value>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<undefined>((resolve) => (timer = setTimeout(resolve, ms, undefined)));
  return Promise.race([task, limit]).finally(() => clearTimeout(timer));
}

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
