/*
 * Checks where a banner or a service-menu entry leads, by calling the handlers directly and
 * reading the current route afterwards. Before each test the hook is rendered inside the home
 * screen, and its result and that screen's navigation are kept in variables that the tests use
 * from outside. The mocked backend answers look-ups and can be told to fail or to wait.
 * sentReports shows which analytics went out.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { Text } from "react-native";

import { type AllParams, navigationRef } from "@/core/navigation";
import { queryClient } from "@/core/queryClient";
import { serviceMenuKey } from "@/core/serviceMenu/keys";
import { type MenuPress, openMenuItem } from "@/core/serviceMenu/menuRoutes";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { AppStore } from "@/core/store/index";
import { openLink } from "@/platform/openLink";

import services from "../../../backend/home/services";
import settings from "../../../backend/home/settings";
import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import type { Banner } from "./Banner";
import { useBannerClick } from "./useBannerClick";

// Resolves to true, as if the link had opened, so tests can check the address without leaving the
// app.
jest.mock("@/platform/openLink", () => ({ openLink: jest.fn(async () => true) }));

const platform = withBackend();

/**
 * Assigned anew whenever the home screen renders, so the tests call the handlers of its latest
 * render.
 */
let routing: ReturnType<typeof useBannerClick>;
let navigation: MenuPress["navigation"];

beforeEach(async () => {
  // Reports of an earlier test would otherwise break the checks that count them or expect none.
  sentReports.length = 0;
  await platform.signIn();
  renderScreen(
    "HomeTabScreen",
    (props) => {
      routing = useBannerClick();
      navigation = props.navigation as unknown as MenuPress["navigation"];
      return <Text>Home</Text>;
    },
    undefined,
  );
  // The two variables are filled during rendering; waiting for the text makes sure that they are
  // set before a test starts.
  await screen.findByText("Home");
});

type Destination = [name: keyof AllParams, params?: object];

/**
 * Without expected params only the name is compared, so a case can leave out params that don't
 * matter to it.
 */
const toRoute = ([name, params]: Destination) => (params ? { name, params } : { name });
const stay: Destination = ["HomeTabScreen"];
const place = () => navigationRef.getCurrentRoute();

// Cases with several destinations pin the order in openBanner: "wallet" must win over service_id
// 1, for example. The instruction case carries is_donation "0", which must count as not set.
test.each<[string, Banner, Destination]>([
  [
    "a redirect before its service",
    { redirect_service: "wallet", service_id: 1 },
    ["WalletsScreen"],
  ],
  ["a donation before its spotlight", { is_donation: 1, spotlight_id: 1 }, ["DoneeListScreen"]],
  [
    "a spotlight before its service",
    { title: "Deals", spotlight_id: 3, service_id: 1, image: "a.png" },
    [
      "SpotlightListByIDScreen",
      { title: "Deals", serviceId: 1, spotlight: { id: 3 }, image: "a.png" },
    ],
  ],
  [
    "a store that comes as a record",
    { service_id: 1, company: { store_id: 9 } },
    [
      "StoreItemListingScreen",
      {
        serviceId: 1,
        store: { store_id: 9 },
        analyticBanner: { id: 5, position: "front-top", service_id: 1, company: { store_id: 9 } },
      },
    ],
  ],
  ["the entry of its service", { service_id: 21, instruction_id: 1 }, ["TaxiHomeScreen", {}]],
  ["a service that nobody knows", { service_id: 99 }, ["StoreHomeScreen", { serviceId: 99 }]],
  ["the instruction", { is_donation: "0", instruction_id: 1 }, ["BannerInstructionScreen"]],
  [
    "a Cloud group",
    { service_slug: "cloud", cloud_id: 4 },
    ["CloudGroupDetailScreen", { cloud_id: 4 }],
  ],
  ["the games", { service_slug: "games" }, ["GameHomeScreen"]],
  ["the lucky draw", { reward: { type: "lucky-draw" } }, ["RedeemToLuckyDrawDetailScreen"]],
  ["nowhere for another reward", { reward: { type: "hat" } }, stay],
  ["nowhere without a destination", { title: "Hello" }, stay],
])("a banner leads to %s, and its click is reported", async (_, banner, destination) => {
  // None of the cases brings its own id or position, so each click is expected to be reported as
  // banner 5 in "front-top".
  await act(() => routing.handleClick({ id: 5, position: "front-top", ...banner }));
  // openService starts openMenuItem without awaiting it, so the route may still change after
  // handleClick has resolved.
  await waitFor(() => expect(place()).toMatchObject(toRoute(destination)));
  const data = { banner_id: 5, position: "front-top" };
  expect(sentReports).toEqual(
    expect.arrayContaining([expect.objectContaining({ name: "banner_click_by_id_5", data })]),
  );
});

test("a Cloud's screens learn which service they are for", async () => {
  await act(() => routing.handleClick({ service_slug: "cloud" }));
  await waitFor(() => expect(place()?.name).toBe("CloudHomeScreen"));
  // The banner names the service by its slug alone, so this id must have been found on the way to
  // the screen.
  expect(AppStore.getState().cart.cloudServiceId).toBe(23);
});

test("a banner whose look-up fails opens and reports nothing", async () => {
  platform.backend.inject("GET /donation/donee/list", { status: 500 });
  // The donee is what makes a look-up necessary; without one, the list of donees would open at
  // once and the failure would go unnoticed.
  await act(() => routing.handleClick({ id: 5, is_donation: true, donee: { id: 1 } }));
  expect(place()).toMatchObject(toRoute(stay));
  expect(sentReports).toEqual([]);
});

test("a late look-up doesn't take people away from where they have gone", async () => {
  let answer = () => {};
  // The backend holds its answer until this resolves, which leaves time to navigate while the
  // look-up is under way.
  const until = new Promise<void>((resolve) => (answer = resolve));
  platform.backend.inject("GET /customer/service/list", { until });
  // Not awaited here, since the click can't finish before the answer is released below.
  const click = routing.handleClick({ service_id: 99 });
  act(() => navigation.navigate("WalletsScreen"));
  answer();
  await act(() => click);
  expect(place()?.name).toBe("WalletsScreen");
});

test("a consent banner asks those who haven't agreed, and sends the others on", async () => {
  const state = platform.backend.state(settings);
  const banner: Banner = { is_consent: true, agreement: { redirect_url: "https://partner" } };
  await act(() => routing.handleClick(banner));
  expect(openLink).toHaveBeenLastCalledWith("https://partner");
  expect(place()).toMatchObject(toRoute(stay));
  // Changes the backend's own state, so the second click on the same banner gets the other answer
  // and must show the terms instead of the link.
  state.agreement.consent = false;
  await act(() => routing.handleClick(banner));
  expect(place()).toMatchObject(
    toRoute(["ConsentTermsScreen", { data: state.agreement, utm_source: "banner" }]),
  );
});

const base_url = "https://page";

// Each entry is pressed twice: through the hook, as outside the home screen, and through
// openMenuItem with isHome. The two destinations can differ: a shop with a page opens that page
// elsewhere, but its store screen from the home.
test.each<[string, Partial<ServiceMenuItem>, elsewhere: Destination, home: Destination]>([
  [
    "a taxi",
    { slug: "rides" },
    ["TaxiHomeScreen", {}],
    ["TaxiHomeScreen", { experimental: true, serviceId: 70 }],
  ],
  ["games with a page", { slug: "games", base_url }, ["GameHomeScreen"], ["AppPortalBrowser"]],
  [
    "a shop with a page",
    { slug: "shop", base_url },
    ["AppPortalBrowser", { uri: base_url, params: { from: "test" } }],
    ["StoreHomeScreen", { serviceId: 70, serviceSlug: "shop", baseUrl: base_url, isFood: false }],
  ],
  [
    "a store",
    { slug: "one", store: { id: 3, service_id: 1 } },
    ["StoreHomeScreen", { serviceId: 70 }],
    ["StoreItemListingScreen", { storeId: 3, serviceId: 1 }],
  ],
  [
    "a spotlight",
    { slug: "deals", name: "Deals", spotlight: { id: 3, service_id: 1 } },
    ["SpotlightListByIDScreen", { title: "Deals", serviceId: 1, spotlight: { id: 3 } }],
    ["SpotlightListByIDScreen", { title: "Deals", serviceId: 1, spotlight: { id: 3 } }],
  ],
  ["a namesake with a page", { slug: "quiz" }, ["AppPortalBrowser"], ["StoreHomeScreen"]],
])("the menu leads to %s", async (_, fields, elsewhere, home) => {
  const menu = { id: 70, ...fields };
  await act(() => routing.onMenuItemPress({ menu, extraData: { from: "test" } }));
  expect(place()).toMatchObject(toRoute(elsewhere));
  // Returns to the home screen, so that the second press starts from the same place as the first.
  act(() => navigationRef.goBack());
  await act(() => openMenuItem(menu, { navigation, isHome: true }));
  expect(place()).toMatchObject(toRoute(home));
  // Both ways of pressing must report the click under the entry's id, which makes two.
  expect(sentReports.filter(({ name }) => name === "service_menu_click_70")).toHaveLength(2);
});

test("an entry of the home's menu may leave the app, or lead back to the running trip", async () => {
  // The external address wins over the slug; without it, the same "rides" entry calls openTrip
  // further down instead of opening a screen.
  const external = { id: 1, slug: "rides", external_url: "https://partner" };
  await act(() => openMenuItem(external, { navigation, isHome: true }));
  expect(openLink).toHaveBeenLastCalledWith("https://partner");
  const openTrip = jest.fn();
  await act(() => openMenuItem({ id: 1, slug: "rides" }, { navigation, isHome: true, openTrip }));
  expect(openTrip).toHaveBeenCalled();
  expect(place()).toMatchObject(toRoute(stay));
});

test("a store service's settings are on their way before its screen has opened", async () => {
  await act(() => openMenuItem({ id: 1, slug: "food" }, { navigation, isHome: true }));
  // Comparing with a list of one also fixes its length, so a further request would fail the test.
  await waitFor(() =>
    expect(platform.backend.received).toMatchObject([
      { route: "GET /settings/app", query: { service_id: "1" } },
    ]),
  );
});

test("a store service that the home's menu knows opens without asking the server", async () => {
  // Filling the query cache with the menu beforehand is what lets the look-up succeed without a
  // request; the empty list of received requests proves it.
  queryClient.setQueryData(serviceMenuKey(), {
    serviceMenuList: [{ id: 2, slug: "store" }],
  });
  await act(() => routing.handleClick({ service_id: 2 }));
  expect(place()).toMatchObject(toRoute(["StoreHomeScreen", { serviceId: 2 }]));
  expect(platform.backend.received).toEqual([]);
});

test("a banner finds also a service that the menu doesn't show", async () => {
  const { modules } = platform.backend.state(services);
  // Takes the service out of the visible menu. The banner still reaches it because openService
  // searches with includeInactive.
  modules.find(({ slug }) => slug === "market")!.is_active = false;
  await act(() => routing.handleClick({ service_id: 24 }));
  expect(place()).toMatchObject(toRoute(["MarketHomeScreen"]));
});
