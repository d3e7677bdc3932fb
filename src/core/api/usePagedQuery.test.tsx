/*
 * Drives the paged list hook by hand: every page it asks for is parked in `requests`, and a test
 * settles it with `answer` or `fail` whenever it likes, even after the list has moved on. That
 * makes races between pages, refreshes, choices and persons repeatable. Each step goes through
 * `settled`, so that the hook's state is up to date when the next expectation reads it. The query
 * cache is shared by the tests and emptied after each.
 */
import { notifyManager } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";

import { queryClient } from "@/core/queryClient";
import { AppStore } from "@/core/store";
import { USER_INFO, USER_LOGOUT } from "@/core/store/user";
import type { Id } from "@/core/utils/sameId";
import { Providers } from "@/navigation/Providers";

import type { ApiEnvelope } from "./ApiEnvelope";
import { type PagedQuery, type PageAddress, usePagedQuery } from "./usePagedQuery";

type Answer = ApiEnvelope<{ id: Id }[]>;

interface Request {
  page: PageAddress;
  signal: AbortSignal;
  resolve(answer: Answer): void;
  reject(error: Error): void;
}

/** What the list has asked for. Each test answers in the order that it is about. */
let requests: Request[];
/**
 * Looked up at the moment of the call, so a request that is to be answered late has to be kept
 * before the next one is made.
 */
const last = () => requests.at(-1)!;

// So that news arrive within the step that brings them.
notifyManager.setScheduler(queueMicrotask);

// Without retries a failure reaches the list at once, and unmounted lists stay cached for the test
// that opens one again.
beforeEach(() => {
  requests = [];
  queryClient.setDefaultOptions({ queries: { gcTime: Infinity, retry: false } });
});
// Most tests use the same key, so cached pages or a signed-in person would leak into the next one.
afterEach(() => {
  AppStore.dispatch({ type: USER_LOGOUT });
  queryClient.clear();
});

/**
 * `setImmediate` fires after the pending microtasks, so promise chains and the cache's
 * notifications finish inside `act`.
 */
const settled = (task: () => unknown = () => {}) =>
  act(async () => {
    task();
    await new Promise(setImmediate);
  });

async function show() {
  const hook = renderHook(
    ({ search }: { search: string }) =>
      usePagedQuery({
        queryKey: ["things", search],
        fetchPage: (page, signal) =>
          new Promise<Answer>((resolve, reject) => {
            // Reading `signal` here also tells the cache that the request can be aborted, which
            // the tests on late answers rely on.
            requests.push({ page, signal, resolve, reject });
          }),
        idOf: ({ id }) => id,
      }),
    { wrapper: Providers, initialProps: { search: "a" } },
  );
  await settled();
  return hook;
}

/** Without a next address the page is the last one. */
const answer = (request: Request, ids: Id[], next?: string) =>
  settled(() => request.resolve({ data: ids.map((id) => ({ id })), links: { next } }));

const fail = (request: Request) => settled(() => request.reject(new Error("Busy")));

const ids = ({ current }: { current: PagedQuery<{ id: Id }> }) =>
  current.entries.map(({ id }) => id).join(" ");

test("two calls bring one page, and what moved onto it shows once", async () => {
  const { result } = await show();
  await answer(last(), [1, 2], "/things?page=2");
  await settled(() => {
    result.current.loadMore();
    result.current.loadMore();
  });
  expect(requests.map(({ page }) => page)).toEqual([
    { number: 1 },
    { number: 2, link: "/things?page=2" },
  ]);
  // Ids are compared as strings, so "2" is the 2 of the first page and is dropped. No next address
  // comes with it, so the following `loadMore` asks for nothing.
  await answer(last(), ["2", 3]);
  expect(ids(result)).toBe("1 2 3");
  await settled(result.current.loadMore);
  expect(requests).toHaveLength(2);
});

test("a server that repeats one page for ever isn't asked for ever", async () => {
  const { result } = await show();
  await answer(last(), [1, 2], "/2");
  for (let page = 0; page < 5; page++) {
    await settled(result.current.loadMore);
    await answer(last(), [1, 2], "/2");
  }
  // One repeated page is tolerated. With the third, all pages hold 2 different entries, as many as
  // the first alone, so no next page is named. The later rounds only settle the third request
  // again, which has no effect.
  expect(requests).toHaveLength(3);
  expect([ids(result), result.current.hasMore]).toEqual(["1 2", false]);
});

test("a late page never lands under a newer choice", async () => {
  const { result, rerender } = await show();
  await answer(last(), [1], "/2");
  await settled(result.current.loadMore);
  const late = last();
  await settled(() => rerender({ search: "b" }));
  expect(late.signal.aborted).toBe(true);
  // The former entries stand in as placeholder, but the new key has no pages of its own yet, hence
  // nothing more to load.
  expect(result.current).toMatchObject({ isOutdated: true, hasMore: false, isLoading: false });
  await answer(late, [2]);
  expect(ids(result)).toBe("1");
  await answer(last(), [7]);
  expect(ids(result)).toBe("7");
  expect(result.current.isOutdated).toBe(false);
});

test("a refresh begins anew, drops the page under way, and tells when it ends", async () => {
  const { result } = await show();
  await answer(last(), [1], "/2");
  await settled(result.current.loadMore);
  await answer(last(), [2], "/3");
  await settled(result.current.loadMore);
  const late = last();
  let isOver = false;
  await settled(() => result.current.refresh().then(() => (isOver = true)));
  expect(result.current).toMatchObject({ isRefreshing: true, isLoadingMore: false });
  // The refresh has cancelled this page, so its entry 3 must not join the old list.
  await answer(late, [3]);
  expect([ids(result), isOver]).toEqual(["1 2", false]);
  // One page replaces both former ones, as a refresh asks for a single page however many were
  // loaded.
  await answer(last(), [0, 1], "/2");
  expect([ids(result), isOver]).toEqual(["0 1", true]);
  expect(result.current).toMatchObject({ isRefreshing: false, hasMore: true });

  await settled(result.current.refresh);
  // `refresh` swallows the rejection, so the failure shows in `error` while the old entries stay.
  await fail(last());
  expect(ids(result)).toBe("0 1");
  expect(result.current).toMatchObject({ isRefreshing: false, error: { message: "Busy" } });
});

test("a reload keeps the pages that are there", async () => {
  const { result } = await show();
  await answer(last(), [1], "/2");
  await settled(result.current.loadMore);
  await answer(last(), [2]);
  await settled(result.current.reload);
  expect(ids(result)).toBe("1 2");
  // Loaded pages are asked for again one after the other, the second because this answer names it,
  // and the list changes when both are there.
  await answer(last(), [3], "/2");
  await answer(last(), [4]);
  expect(ids(result)).toBe("3 4");
});

test("a refresh ends when something else is chosen, and leaves that alone", async () => {
  const { result, rerender } = await show();
  await answer(last(), [1]);
  let isOver = false;
  await settled(() => result.current.refresh().then(() => (isOver = true)));
  const late = last();
  await settled(() => rerender({ search: "b" }));
  // `isRefreshing` compares the refreshed choice with the current one, so it is false for "b" at
  // once.
  expect([isOver, late.signal.aborted, result.current.isRefreshing]).toEqual([true, true, false]);
  await answer(last(), [7]);
  await answer(late, [2]);
  expect(ids(result)).toBe("7");
});

test("a list that is opened again asks for its first page only", async () => {
  const { result, unmount } = await show();
  await answer(last(), [1], "/2");
  await settled(result.current.loadMore);
  await answer(last(), [2], "/3");
  // Closing the list cuts its cached pages down to the first, which is shown on reopening while it
  // is asked for again.
  await settled(unmount);
  const { result: reopened } = await show();
  expect(ids(reopened)).toBe("1");
  await answer(last(), [0, 1], "/2");
  expect(ids(reopened)).toBe("0 1");
  expect(requests.map(({ page }) => page.number)).toEqual([1, 2, 1]);
});

test("a next page that failed can be asked for again", async () => {
  const { result } = await show();
  await answer(last(), [1], "/2");
  await settled(result.current.loadMore);
  await fail(last());
  // The same failure goes to one field or the other, depending on whether a next page was being
  // fetched.
  expect(result.current).toMatchObject({ error: null, moreError: { message: "Busy" } });
  await settled(result.current.loadMore);
  await answer(last(), [2]);
  expect(ids(result)).toBe("1 2");
  expect(result.current.moreError).toBeNull();
});

test("nobody sees another person's entries", async () => {
  AppStore.dispatch({ type: USER_INFO, payload: { id: 1 } });
  const { result } = await show();
  await answer(last(), [1]);
  await settled(() => AppStore.dispatch({ type: USER_INFO, payload: { id: 2 } }));
  // The person ends the key, and former entries serve as placeholder only if that part is
  // unchanged.
  expect(result.current).toMatchObject({ entries: [], isLoading: true });
  await answer(last(), [5]);
  expect(ids(result)).toBe("5");
});
