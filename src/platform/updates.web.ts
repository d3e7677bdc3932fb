/*
 * Plays over-the-air updates in a browser. One module-wide state holds what runs, what is
 * available and what was downloaded, and components read it through a subscription. A check has to
 * find an update before a download can take it. The download saves it in local storage, and the
 * reload behind a restart builds the state anew, with the saved update as the running one.
 */
import { useSyncExternalStore } from "react";

import { environment } from "./environment";
import type { Update, UpdateClient } from "./updates";

type State = ReturnType<UpdateClient["useUpdates"]>;

const storageKey = "updates.downloaded";

/** The local platform plays the update service. Its updates change no code, only what the app knows. */
async function fetchLatest() {
  const answer = await fetch(`${environment.serverUrl}/api/updates/zorvik/latest`);
  return answer.ok ? ((await answer.json()) as { data?: Update }).data : undefined;
}

function readSaved() {
  // A missing entry is null, which parses to null; broken text or absent storage ends in the
  // catch.
  try {
    const saved = JSON.parse(globalThis.localStorage.getItem(storageKey)!) as Update | null;
    return saved?.metadata ? saved : null;
  } catch {
    return null;
  }
}

function start(): State {
  // As on a phone, what was downloaded runs from the next start on.
  const saved = readSaved();
  const running = saved ? { ...saved, isBuiltIn: false } : { metadata: {}, isBuiltIn: true };
  return { running, isPending: false };
}

let state = start();
const listeners = new Set<() => void>();

function change(fields: Partial<State>) {
  // A new object each time, since React compares snapshots by identity and would overlook a change
  // in place.
  state = { ...state, ...fields };
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const updates: UpdateClient = {
  useUpdates: () => useSyncExternalStore(subscribe, () => state),
  async check() {
    const latest = await fetchLatest();
    // Without a saved update the running id is undefined, so an answer with an id counts as
    // available.
    const available = latest?.id === state.running.id ? undefined : latest;
    change({ available });
    return !!available;
  },
  async download() {
    const downloaded = state.available!;
    globalThis.localStorage?.setItem(storageKey, JSON.stringify(downloaded));
    change({ downloaded, isPending: true });
    return downloaded.metadata;
  },
  restart: async () => location.reload(),
};
