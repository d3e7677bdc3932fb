/*
 * Checks where a message's button leads, by rendering the modal with different fields filled in,
 * pressing the button and reading the current route. Opening a link is mocked, so an address is
 * only recorded. The last test covers the separate button for support.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";

import { navigationRef } from "@/core/navigation";
import { openLink } from "@/platform/openLink";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import type { InboxItem } from "../shared/InboxApi";
import { InboxDetailModal } from "../shared/InboxDetailModal";

// Jest lifts this above the imports, so the modal's code gets the mock as well.
jest.mock("@/platform/openLink", () => ({ openLink: jest.fn(async () => true) }));

const platform = withBackend();

/**
 * The modal loads its sheet lazily, so the tests have to wait for the first button with
 * findByRole.
 */
const show = (data: InboxItem) =>
  renderScreen(
    "InboxScreen",
    () => <InboxDetailModal visible data={data} onRequestClose={() => {}} />,
    undefined,
  );

// Each row fills in the fields for one target. The second also has a url, and still leads to the
// store, because the store is checked before the address.
test.each<[label: string, screen: string, item: InboxItem]>([
  ["Order Now", "VoucherScreen", { service_id: 1, store_id: 2, applink: "/applink/voucher" }],
  ["Order Now", "StoreItemListingScreen", { service_id: 1, store_id: 2, url: "https://a.b" }],
  ["Order Now", "SpotlightListByIDScreen", { service_id: 1, spotlight_id: 2 }],
  ["View Order", "OrderTrackingScreen", { order_id: 1, order_no: "ZV-1", service_slug: "food" }],
  ["Open", "RewardHistoryScreen", { is_reward_history: true }],
])("%s leads to %s", async (label, name, item) => {
  await platform.signIn();
  show({ title: "News", ...item });
  fireEvent.press(await screen.findByRole("button", { name: label }));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(name));
});

test("an address opens outside the app, but not in place of the consent", async () => {
  const url = "https://example.com";
  // Has both fields on purpose: consent is checked first, so the label is "OK" instead of "Learn
  // More".
  const { unmount } = show({ title: "News", url, is_consent: true });
  await screen.findByRole("button", { name: "OK" });
  // Takes the first modal away, so that the next query can only find the second one's button.
  unmount();
  show({ title: "News", url });
  fireEvent.press(await screen.findByRole("button", { name: "Learn More" }));
  expect(openLink).toHaveBeenCalledWith(url);
});

test("support is asked about the order once the message has closed", async () => {
  show({ title: "News", order_id: 1, order_no: "ZV-1" });
  fireEvent.press(await screen.findByRole("button", { name: "Contact Support" }));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("ChatSupportScreen"));
  // Further params are allowed; only the order number in these two places matters.
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    attributes: { Order: "ZV-1" },
    tags: ["order: #ZV-1"],
  });
});
