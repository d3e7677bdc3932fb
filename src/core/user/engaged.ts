import { useEffect } from "react";

/** What nothing that opens by itself may interrupt. Forms needn't be here: what opens above leaves them as they are. */
type Engagement = "pin" | "purchase" | "call" | "recording";

const current = new Map<symbol, Engagement>();
let waiting: (() => void)[] = [];

/** Begins one, and gives what ends it. */
export function engage(kind: Engagement) {
  const id = Symbol(kind);
  current.set(id, kind);
  return () => {
    if (!current.delete(id) || current.size) return;
    const free = waiting;
    waiting = [];
    for (const goOn of free) goOn();
  };
}

/** The same for as long as a component is there and `isOn`. */
export function useEngaged(kind: Engagement, isOn: boolean) {
  useEffect(() => (isOn ? engage(kind) : undefined), [kind, isOn]);
}

/** Whether one of this kind goes on. */
export const isEngaged = (kind: Engagement) => [...current.values()].includes(kind);

/** To be awaited before a screen or a pop-up opens that nobody has asked for, such as a rating. */
export async function untilFree() {
  // Of several that wait, the first may have begun something.
  // oxlint-disable-next-line no-await-in-loop -- Each turn waits for another end.
  while (current.size) await new Promise<void>((resolve) => void waiting.push(resolve));
}
