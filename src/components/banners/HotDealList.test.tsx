/*
 * Checks how offers are split into columns, and that reaching the end of a list loads the next
 * page until there are no more. The paging test runs against the mocked backend, signed in and
 * with a delivery address whose latitude must turn up in the query.
 */
import { act, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";

import { setDeliveryAddress } from "@/core/store/CartActions";
import { AppStore } from "@/core/store/index";

import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import { HotDealList, toColumns } from "./HotDealList";
import { useStoreBannerV2 } from "./useStoreBannerV2";

const platform = withBackend();

/**
 * The address must be set before rendering: Trending reads it straight from the store without
 * subscribing, so a later change would not draw it again.
 */
async function show(element: ReactElement) {
  await platform.signIn();
  AppStore.dispatch(setDeliveryAddress({ latitude: 11.55, longitude: 104.92, address: "" }));
  renderScreen("HomeTabScreen", () => element, undefined);
}

// With 2 rows, 5 offers give 2.5 per row, under the 3 that are needed, and stay in one row. 7 give
// 3.5 and fill 4 columns, offer 1 taking the eighth place.
test.each([
  [5, "1 | 2 | 3 | 4 | 5"],
  [7, "1 2 | 3 4 | 5 6 | 7 1"],
])("%i offers stand in columns as %s", (count, columns) => {
  const offers = Array.from({ length: count }, (_, index) => index + 1);
  expect(
    toColumns(offers, 2)
      .map((column) => column.join(" "))
      .join(" | "),
  ).toBe(columns);
});

test("the end of the trending offers brings the next page, while there is one", async () => {
  const Trending = () => {
    const location = AppStore.getState().cart.deliveryAddress;
    const { entries, loadMore } = useStoreBannerV2({
      filterPosition: "front-mid",
      perPage: 15,
      location,
    });
    return (
      <HotDealList
        data={entries}
        onPress={() => {}}
        onShowAllPress={() => {}}
        title={String(entries.length)}
        onEndReached={loadMore}
      />
    );
  };
  await show(<Trending />);
  await screen.findByText("15");
  const [list] = screen.UNSAFE_getAllByProps({ horizontal: true });
  act(() => void list!.props.onEndReached());
  // Matches a number that doesn't start with 15, so it waits until the second page has changed the
  // count.
  const all = await screen.findByText(/^(?!15)\d+$/);
  act(() => void list!.props.onEndReached());
  await act(async () => {});
  expect(
    platform.backend.received.filter(({ route }) => route === "GET /customer/banner"),
  ).toMatchObject([
    { query: { page: "1", position: "front-mid", latitude: "11.55" } },
    { query: { page: "2" } },
  ]);
  // Fewer than 2 × 15 entries means that the second page wasn't full, which is why the second call
  // above must not ask for a third.
  expect(Number(all.props.children)).toBeLessThan(30);
});
