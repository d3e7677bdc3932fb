/*
 * Renders the greeting modal alone against a fake backend and checks when it asks for banners, how
 * its pages turn and what its button says. Each test signs in, injects the banners and renders
 * first, and only then chooses a place, because the request waits for one.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import type { Banner } from "@/components/banners/Banner";
import { navigationRef } from "@/core/navigation";
import { AppStore } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { BannerFrontModal } from "./BannerFrontModal";

jest.mock("@/platform/WebView", () => ({ WebView: "WebView" }));

const platform = withBackend();
const choosePlace = (latitude: number) =>
  AppStore.dispatch(setDeliveryAddress({ latitude, longitude: 104.9, address: "" }));

/**
 * The answer must be injected before the place is chosen, since choosing it sets off the request.
 */
async function show(...data: Banner[]) {
  await platform.signIn();
  platform.backend.inject("GET /customer/banner/list", { status: 200, body: { data } });
  renderScreen("HomeTabScreen", BannerFrontModal, undefined);
}

test("the greeting waits for a place, turns around, and stays away once it was followed", async () => {
  await show(
    { id: 1, title: "One", spotlight_id: 1 },
    { id: 2, title: "Two", button_title: "Go", redirect_service: "wallet" },
  );
  // Lets pending effects and promises run, so the empty list below proves that nothing was asked,
  // not merely that it was too early.
  await act(async () => {});
  expect(platform.backend.received).toEqual([]);
  act(() => void choosePlace(11.5));
  await screen.findByText("One");
  screen.getByText("View Detail");
  // Going back from the first of two banners wraps around to the last.
  fireEvent.press(screen.getByRole("button", { name: "Previous" }));
  await screen.findByText("Two");

  fireEvent.press(screen.getByText("Go"));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("WalletsScreen"));
  act(() => navigationRef.goBack());
  // The home has its focus again here, so the greeting stays away because following it closed it.
  expect(screen.queryByText("Two")).toBeNull();
});

// The first case also has a service, which shows that a link takes precedence in the button's
// text.
test.each<[string, Banner]>([
  ["Open Link", { external_link: "https://a", service_id: 1 }],
  ["Start Ordering", { service_id: 1, company_id: 1 }],
  ["View Detail", { service_id: 1 }],
  ["Continue", {}],
])("the way on is called %s", async (text, banner) => {
  await show(banner);
  act(() => void choosePlace(11.5));
  await screen.findByText(text);
  // A single banner gets no pager.
  expect(screen.queryByText("1 / 1")).toBeNull();
});
