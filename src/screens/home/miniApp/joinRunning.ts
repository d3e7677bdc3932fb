/** What a page asks for again while it happens, as after a double tap, happens once and answers both. */
export function joinRunning() {
  const running = new Map<string, Promise<unknown>>();
  return (key: string, start: () => Promise<unknown>) => {
    const task = running.get(key) ?? start().finally(() => running.delete(key));
    running.set(key, task);
    return task;
  };
}
