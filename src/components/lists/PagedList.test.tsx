/*
 * Renders `PagedList` on a made-up query and checks what stands on the screen and which callbacks
 * run. Each test lays a few fields of its own over one idle query through `show`. The mock
 * functions are created once for the module and shared by the tests.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";

import type { PagedQuery } from "@/core/api/usePagedQuery";
import { dispatch } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";
import { Providers } from "@/navigation/Providers";

import { PagedList } from "./PagedList";

interface Thing {
  id: number;
}

/**
 * A list at rest without entries or errors: with nothing laid over it, it leads to the empty
 * state.
 */
const idle: PagedQuery<Thing> = {
  entries: [],
  error: null,
  moreError: null,
  isLoading: false,
  isRefreshing: false,
  isLoadingMore: false,
  isOutdated: false,
  hasMore: false,
  choice: "",
  loadMore: jest.fn(),
  refresh: jest.fn(async () => {}),
  reload: jest.fn(),
};
const things = [{ id: 1 }, { id: 2 }];
const error = new Error("Busy");
const onPress = jest.fn();

async function show(list: Partial<PagedQuery<Thing>>) {
  render(
    <PagedList
      list={{ ...idle, ...list }}
      idOf={({ id }) => id}
      header={<Text>Header</Text>}
      renderItem={({ item }) => <Text onPress={() => onPress(item.id)}>Thing {item.id}</Text>}
    />,
    { wrapper: Providers },
  );
  // Waits for the header, so that the immediate lookups that follow find a drawn list.
  await screen.findByText("Header");
}

// The expected "No data" and "Retry" are the English texts.
beforeEach(() => dispatch({ type: APP_LOCALE_CHANGED, locale: "en" }));

test.each<[string, Partial<PagedQuery<Thing>>, string[]]>([
  ["an empty list", {}, ["No data"]],
  ["a list that failed", { error }, ["Busy", "Retry"]],
  ["a refresh that failed", { error, entries: things }, ["Busy", "Retry", "Thing 1", "Thing 2"]],
  ["a next page that failed", { moreError: error, entries: things }, ["Thing 2", "Busy", "Retry"]],
])("%s says so, below its header", async (_, list, texts) => {
  await show(list);
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  // `queryAllByText` gives an empty array instead of throwing, so one line covers both cases: once
  // for the empty list, and not at all beside an error.
  expect(screen.queryAllByText("No data")).toHaveLength(texts.includes("No data") ? 1 : 0);
});

test("what failed is tried again, and a next page only by the person's wish", async () => {
  await show({ error, entries: things });
  fireEvent.press(screen.getByText("Retry"));
  expect(idle.refresh).toHaveBeenCalledTimes(1);

  screen.unmount();
  await show({ moreError: error, entries: things });
  // The event climbs from the text to the nearest `onEndReached`. `PagedList` sets none while
  // `moreError` is there, so nothing is loaded.
  fireEvent(screen.getByText("Thing 2"), "endReached");
  expect(idle.loadMore).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText("Retry"));
  expect(idle.loadMore).toHaveBeenCalledTimes(1);
});

test("rows of the former choice take no taps", async () => {
  await show({ entries: things, isOutdated: true });
  // The row is `aria-hidden`, so the query has to ask for hidden elements too.
  fireEvent.press(screen.getByText("Thing 1", { hidden: true }));
  expect(onPress).not.toHaveBeenCalled();
  screen.unmount();
  // The same press on a current row gets through, which shows that `isOutdated` stopped the first.
  await show({ entries: things });
  fireEvent.press(screen.getByText("Thing 1"));
  expect(onPress).toHaveBeenCalledWith(1);
});
