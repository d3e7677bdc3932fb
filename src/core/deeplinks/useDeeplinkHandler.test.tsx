/*
 * Runs links through the real handler, navigation and store against a test backend, and checks
 * where each one leads. `open` plays the link that started the app, so the tests differ in what
 * they set up before it: a signed-in user and a promotion, a signed-in user alone, or a guest.
 * Results are awaited with `waitFor`, since a link is followed in several asynchronous steps.
 */
import { act, waitFor } from "@testing-library/react-native";
import { Linking } from "react-native";

import { sentReports } from "@/platform/browser/sentReports";

import promotionsPart from "../../../backend/home/promotions";
import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import { navigationRef } from "../navigation";
import { AppStore } from "../store/index";
import { useDeeplinkHandler } from "./useDeeplinkHandler";

// `waitFor` advances the fake clock, so the pause of 700 ms in `loadPromotion` costs no real time.
jest.useFakeTimers();
const platform = withBackend();

/** Mounts a screen that follows links, in an app that this link has opened. */
async function open(link: string, onPromotionCode?: (code: string) => void) {
  jest.spyOn(Linking, "getInitialURL").mockResolvedValue(link);
  // Forgets the listeners of earlier tests, so that those found later belong to this mount.
  jest.mocked(Linking.addEventListener).mockClear();
  const Home = () => {
    useDeeplinkHandler(true, onPromotionCode);
    return null;
  };
  renderScreen("HomeTabScreen", Home, undefined);
  await act(async () => {}); // The stored theme is read first.
}

const route = () => navigationRef.getCurrentRoute();
/**
 * Other reports may be sent meanwhile; only names with "deeplink" in them are compared, in their
 * order.
 */
const logged = () =>
  sentReports.map(({ name }) => name).filter((name) => name?.includes("deeplink"));

const company = { store_id: 7, company_name: "Malis" };
const agreement = { consent: false, step: "step_2" };

// Each row holds the promotion, the screen and params expected, and the reports in order. The
// first row also has a spotlight, to show that a search goes first, and the donation also has a
// service, to show that its type decides.
test.each<[object, string, object | undefined, string[]]>([
  [
    { type: "search_item", search: "tea", service_id: 2, spotlight_id: 3 },
    "StoreSearchScreen",
    { serviceId: 2, searchType: "search_item", searchValue: "tea" },
    ["deeplink_spotlight"],
  ],
  [
    { type: "search_store", search: "tea" },
    "GlobalSearchScreen",
    { searchText: "tea", searchType: "search_store" },
    ["deeplink_spotlight"],
  ],
  [
    { service_id: 2, spotlight_id: 3, company, title_en: "Soups" },
    "SpotlightListByIDScreen",
    { serviceId: 2, spotlight: { id: 3 }, title: "Soups" },
    ["deeplink_spotlight"],
  ],
  [
    { service_id: 2, company, items: [{ id: 1 }], title_en: "Soups" },
    "StoreItemListingScreen",
    {
      serviceId: 2,
      store: company,
      promotions: { items: [{ id: 1 }], title: "Soups" },
      returnHomeScreen: true,
    },
    ["deeplink_spotlight"],
  ],
  [{ service_id: 2, search: "tea" }, "StoreHomeScreen", { serviceId: 2 }, ["deeplink_spotlight"]],
  [{}, "HomeTabScreen", undefined, ["deeplink_spotlight"]],
  [{ type: "donee_detail", donee_id: 4, service_id: 2 }, "DonationScreen", { doneeId: 4 }, []],
  [
    { agreement, utm_source: "mail", service_id: 2 },
    "ConsentTermsScreen",
    { data: agreement, utm_source: "mail" },
    ["deeplink_agreement", "deeplink_agreement_open"],
  ],
  [
    { agreement: { consent: true }, service_id: 2 },
    "HomeTabScreen",
    undefined,
    ["deeplink_agreement"],
  ],
])("the promotion %j opens %s", async (promotion, name, params, reports) => {
  await platform.signIn();
  // The id is stored with a plain space while the link carries `%20`, so the promotion is found
  // only if the id is decoded on the way.
  platform.backend.state(promotionsPart).promotions.set("a b", { ...promotion });
  // The list is shared by all the tests and may hold reports from signing in, so it is emptied
  // just before the link opens.
  sentReports.length = 0;
  await open("zorvik://promotion/a%20b");
  // The reports come first: where the app should stay on the home tab, the route alone would look
  // right before the promotion has even loaded.
  await waitFor(() => expect(logged()).toEqual(reports));
  await waitFor(() => expect(route()).toMatchObject({ name, params }));
});

test("a shared donation opens with what it can be paid with", async () => {
  await platform.signIn();
  await open("zorvik://share/donation/2");
  // `toMatchObject` ignores further fields of an object but not further entries of an array, so
  // there must be exactly three payments and two cards.
  await waitFor(() =>
    expect(route()).toMatchObject({
      name: "DonationScreen",
      params: {
        donee: { id: 2 },
        payments: [{ value: "mekong" }, { value: "abapay" }, { disabled: true }],
        cards: [{ title: "Visa" }, { type: "ABA_PAY" }],
      },
    }),
  );
});

test("a guest's links bring a friend's code, and a payment for later", async () => {
  const onPromotionCode = jest.fn();
  await open("zorvik://promotion/from-sophea", onPromotionCode);
  await waitFor(() => expect(onPromotionCode).toHaveBeenCalledWith("from-sophea"));

  // The key contains a slash, which would split the path if it were left raw. Encoded, it is
  // `k3y%2F%2B9%3D%3D`, a single segment.
  const url = `zorvik://deeplink/payment/${encodeURIComponent("k3y/+9==")}`;
  // Hands the link to the listeners as if it had arrived while the app was already open.
  for (const [, receive] of jest.mocked(Linking.addEventListener).mock.calls) receive({ url });
  await waitFor(() => expect(AppStore.getState().user.payment?.payment).toBe("PAY-2027-0616"));
});
