import { createContext, use, useEffect, useState } from "react";

export function createDrafts() {
  const values = new Map<string, unknown>();
  return {
    read: (name: string) => values.get(name),
    keep: (name: string, value: unknown) => void values.set(name, value),
  };
}

/** What is being written in the sheet around this. */
export const SheetDrafts = createContext<ReturnType<typeof createDrafts> | undefined>(undefined);

/**
 * `useState` for what people write in a sheet: its content is unmounted while another screen covers
 * it, such as a call, and finds the value again after that. It goes when the sheet is closed.
 */
export function useSheetState<Value>(name: string, initial: Value) {
  const drafts = use(SheetDrafts);
  const state = useState(() => (drafts?.read(name) as Value | undefined) ?? initial);
  const [value] = state;
  useEffect(() => drafts?.keep(name, value), [drafts, name, value]);
  return state;
}
