/** A wait with a limit (timeout): what was promised or, if that takes longer, the fallback. */
export function within<Value>(ms: number, promised: Promise<Value>): Promise<Value | undefined>;
export function within<Value>(
  ms: number,
  promised: Promise<Value>,
  fallback: Value,
): Promise<Value>;
export async function within<Value>(ms: number, promised: Promise<Value>, fallback?: Value) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<Value | undefined>((resolve) => {
    timer = setTimeout(resolve, ms, fallback);
  });
  try {
    return await Promise.race([promised, limit]);
  } finally {
    clearTimeout(timer);
  }
}
