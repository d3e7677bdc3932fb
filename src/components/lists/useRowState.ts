import { useRef, useState } from "react";

import type { Id } from "@/core/utils/sameId";

import { showFailure } from "../overlays/feedback";

/**
 * What people change in the rows of a list, such as a heart. It is held beside the list, whose rows
 * are reused for other entries, and changes only with the server's yes, so that nothing is undone.
 * @param answer What the rows were told last, such as `list.first`. A new one replaces the changes.
 */
export function useRowState<Value>(answer?: unknown) {
  const running = useRef(new Set<string>());
  const [busy, setBusy] = useState<ReadonlySet<string>>(new Set());
  const [changes, setChanges] = useState<ReadonlyMap<string, Value>>(new Map());
  const [seenAnswer, setSeenAnswer] = useState(answer);
  if (answer !== seenAnswer) {
    setSeenAnswer(answer);
    setChanges(new Map());
  }

  const set = (id: Id, value: Value) =>
    setChanges((current) => new Map(current).set(String(id), value));

  return {
    /** The row's state, if it was changed: `hearts.get(id) ?? store.is_favorite`. */
    get: (id: Id) => changes.get(String(id)),
    isBusy: (id: Id) => busy.has(String(id)),
    /** For a change that the server knows already. */
    set,

    /** One change of a row at a time: while `save` runs, others are ignored. */
    async change(id: Id, value: Value, save: () => Promise<unknown>) {
      const key = String(id);
      if (running.current.has(key)) return;
      const show = () => setBusy(new Set(running.current));
      running.current.add(key);
      show();
      try {
        await save();
        set(id, value);
      } catch (error) {
        showFailure(error);
      } finally {
        running.current.delete(key);
        show();
      }
    },
  };
}
