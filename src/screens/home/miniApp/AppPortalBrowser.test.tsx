/*
 * Renders the mini app screen with a mocked web view against the backend from `withBackend`, and
 * checks what a page can ask for, learn and cause. The mock keeps the newest props, the scripts
 * and the replies in `mockPage`. `open` signs in, clears that record and renders; `ask` then plays
 * a page's request through `onMessage` and waits until the script that the app runs in return has
 * filed the reply under the same identifier. So every test opens the screen before it asks. In the
 * payment tests the requests that the backend received show what was really charged.
 */
import { runInNewContext as mockRun } from "node:vm";

import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { useImperativeHandle as mockHandle } from "react";
import { Alert, DeviceEventEmitter } from "react-native";

import { MINI_APP_TRUSTED_ORIGINS } from "@/core/AppConfig";
import { navigationRef } from "@/core/navigation";
import { DeviceEvent, deviceEvents } from "@/core/push/DeviceEvent";
import { share } from "@/platform/share";
import type { WebPage, WebViewProps } from "@/platform/WebView";

import paymentBook from "../../../../backend/payments/payments";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import AppPortalBrowser from "./AppPortalBrowser";

interface MockPage {
  props?: WebViewProps;
  scripts: string[];
  /** For which each script was meant. */
  origins: (string | undefined)[];
  /**
   * By the request's identifier, which is taken out of the reply itself.
   */
  replies: Record<string, object>;
}
/**
 * Jest lifts the `jest.mock` calls above the imports and lets their factories use outer variables
 * only if the names begin with `mock`. That is why this one and the two renamed imports have such
 * names.
 */
const mockPage: MockPage = {
  scripts: [],
  origins: [],
  replies: {},
};
jest.mock("@/platform/WebView", () => ({
  WebView: (props: WebViewProps) => {
    // Each render overwrites this, so with several mini apps open it holds the props of the one
    // that rendered last.
    mockPage.props = props;
    mockHandle(props.ref, (): WebPage => ({
      post() {},
      reload() {},
      goBack() {},
      run(script, origin) {
        mockPage.scripts.push(script);
        mockPage.origins.push(origin);
        const onMessage = ({ data }: { data: string }) => {
          const { identifier, ...reply } = JSON.parse(data) as { identifier: string };
          mockPage.replies[identifier] = reply;
        };
        // Reply scripts really run, in a context that has just this `window`, so a reply must
        // survive being spelled as a script and parsed again. Other scripts, such as window
        // events, are only recorded.
        if (script.includes("onMessage")) mockRun(script, { window: { zorvik: { onMessage } } });
        return true;
      },
    }));
    // Nothing loads by itself: a test that needs a shown or failed page calls `onLoad` or
    // `onError`.
    return null;
  },
}));
jest.mock("@/platform/contacts", () => ({}));
jest.mock("@/platform/cameraPermission", () => ({ cameraPermission: {} }));
jest.mock("@/platform/useReconnect", () => ({ useReconnect() {} }));
jest.mock("@/platform/share", () => ({
  share: jest.fn(async () => ({ action: "sharedAction" })),
  writeSharedFile: async (name: string) => `file:///cache/${name}`,
}));

const platform = withBackend();
/** Opens a page of the platform for the first demo account. */
const open = async () => {
  const user = await platform.signIn();
  // Changed in place, since the mocked web view writes to this same object.
  Object.assign(mockPage, { props: undefined, scripts: [], origins: [], replies: {} });
  renderScreen("AppPortalBrowser", AppPortalBrowser, { uri: `${platform.backend.url}/page` });
  // The screen renders nothing until the access token has been fetched, so the web view comes
  // later than the first render.
  await waitFor(() => expect(mockPage.props).toBeDefined());
  return user;
};

/**
 * Runs on across the tests, so a late reply to an earlier test can't pass for the answer to a new
 * request.
 */
let count = 0;
/** Sends a request as a page does, by default a trusted one, and waits for the reply. */
async function ask(action: string, params?: object, origin = platform.backend.url) {
  const identifier = String(count++);
  const message = JSON.stringify({ action, identifier, params });
  act(() => {
    mockPage.props?.onMessage?.(message, origin);
  });
  await waitFor(() => expect(mockPage.replies).toHaveProperty(identifier));
  return mockPage.replies[identifier];
}

/**
 * A gated action asked for from an untrusted origin gets the same answer as a name that doesn't
 * exist, so a page can't tell the two apart.
 */
const notFound = { error: { code: "404", message: "requested action not found" } };

test("only trusted pages learn who is signed in", async () => {
  const { first_name } = await open();
  // Sent as a header because the address that `open` uses has a trusted origin.
  const token = mockPage.props?.headers?.token;
  expect(platform.backend.accounts.find(token)?.user.first_name).toBe(first_name);

  const action = "request/user";
  const data = expect.objectContaining({ first_name, access_token: token }) as object;
  expect(await ask(action)).toEqual({ action, data, channel: "postMessage" });
  // The page is still the same one; only the origin of the message differs, and that alone
  // decides.
  expect(await ask(action, {}, "https://elsewhere.example")).toMatchObject(notFound);
  expect(await ask("ping", {}, "https://elsewhere.example")).toMatchObject({ data: "pong" });
  expect(await ask("app/unheard-of")).toMatchObject(notFound);
});

test("the back key is the page's while it shows one, and closes it otherwise", async () => {
  await open();
  const page = mockPage.props!;
  // Tells whether the press was passed on to the page as an event.
  const press = () => {
    mockPage.scripts = [];
    act(() => {
      DeviceEventEmitter.emit("hardwareBackPress");
    });
    return mockPage.scripts.some((script) => script.includes("app/android-back"));
  };
  // Before `onLoad` the state is still "loading", so the page doesn't get the key.
  expect(press()).toBe(false);
  act(() => page.onLoad?.());
  expect(press()).toBe(true);
  act(() => page.onError?.({ status: 500 }));
  screen.getByText("Unable to connect to the server");
  expect(press()).toBe(false);
  // Retrying goes back to "loading", and the mock's `reload` never reports a load, so the key
  // still isn't the page's.
  fireEvent.press(screen.getByText("Retry"));
  expect(press()).toBe(false);
});

describe("a page can't keep people inside", () => {
  const uri = "https://partner.example";
  // The first mini app is one route and the partner's page the second, so 2 means that the
  // partner's is still open and 1 that it has gone.
  const count = () => navigationRef.getRootState()?.routes.length;
  const press = () =>
    act(() => {
      DeviceEventEmitter.emit("hardwareBackPress");
    });
  // Unlike `ask`, sends no identifier and doesn't wait for a reply.
  const say = (action: string) =>
    act(() => {
      mockPage.props?.onMessage?.(JSON.stringify({ action }), uri);
    });
  const wait = (ms: number) => act(() => new Promise((done) => setTimeout(done, ms)));

  async function openPartner() {
    await open();
    await ask("app/nav-open", { uri });
    await waitFor(() => expect(mockPage.props?.url).toBe(uri));
    // Without this the partner's page would count as loading, and the back key would not be passed
    // to it.
    act(() => mockPage.props?.onLoad?.());
  }

  test("by hanging", async () => {
    await openPartner();
    press();
    // The page gets a moment to react first, so nothing has closed right after the press.
    expect(count()).toBe(2);
    await waitFor(() => expect(count()).toBe(1));
  });

  test("by hanging, and what has covered it meanwhile stays", async () => {
    await openPartner();
    press();
    // Covers the page before its time is up. Of the three routes the middle one must then go, not
    // the one on top.
    act(() => navigationRef.navigate("WalletsScreen"));
    expect(count()).toBe(3);
    await waitFor(() => expect(count()).toBe(2));
    expect(navigationRef.getCurrentRoute()?.name).toBe("WalletsScreen");
  });

  test("by hearing the back key and doing nothing", async () => {
    await openPartner();
    press();
    say("app/android-back");
    // Longer than the second that `waitFor` by default gives the hanging page to close, so a page
    // that has reported the key is seen to stay.
    await wait(1200);
    expect(count()).toBe(2);
    // The second press closes at once, with no wait for the page.
    press();
    expect(count()).toBe(1);
  });

  test("by opening the scanner again and again", async () => {
    await openPartner();
    say("app/scan-qr");
    await waitFor(() => expect(count()).toBe(3));
    const { params } = navigationRef.getCurrentRoute() as { params: { onCallback(): void } };
    act(() => navigationRef.goBack());
    // Called without a result, as when the person leaves the scanner without a code.
    params.onCallback();
    // Lets the pending promise settle, so that the refusal is noted before the page asks again.
    await wait(0);
    say("app/scan-qr");
    await wait(300);
    expect(count()).toBe(2);
  });
});

// The requests come from the trusted origin, so being covered stops even a page that may otherwise
// use these actions.
test("a covered page opens nothing over the screen that people see", async () => {
  await open();
  act(() => navigationRef.navigate("WalletsScreen"));
  for (const action of [
    "app/select-address",
    "app/scan-qr",
    "app/open-settings",
    "payment/get-pin",
  ])
    expect(await ask(action)).toMatchObject({ error: { code: "app/covered" } });
  expect(navigationRef.getCurrentRoute()?.name).toBe("WalletsScreen");
});

test("push messages reach trusted pages only", async () => {
  await open();
  mockPage.scripts = [];
  mockPage.origins = [];
  act(() => deviceEvents.emit(DeviceEvent.FCM, { data: { channel: "driver-7" } }));
  expect(mockPage.scripts.join()).toContain("driver-7");
  // The event is run once for each trusted origin, in the order of the list, and each run names
  // the origin it is meant for.
  expect(mockPage.origins).toEqual([...MINI_APP_TRUSTED_ORIGINS]);
});

test("a page opens others, and closes only itself", async () => {
  await open();
  const count = () => navigationRef.getRootState()?.routes.length;
  await ask("app/nav-open", { uri: "https://one.example/" });
  await waitFor(() => expect(mockPage.props?.url).toBe("https://one.example/"));
  // The address may also come one level deeper, within a `params` of its own.
  await ask("app/nav-open", { params: { uri: "https://two.example/" } });
  await waitFor(() => expect(mockPage.props?.url).toBe("https://two.example/"));
  expect(count()).toBe(3);
  // Belongs to the topmost page. Asking to close and to go back in one go must take away one
  // route, from 3 to 2, and not the page below as well.
  const { onMessage } = mockPage.props!;
  act(() => {
    onMessage?.('{"action":"app/close"}', "");
    onMessage?.('{"action":"app/nav-back"}', "");
  });
  await waitFor(() => expect(count()).toBe(2));
});

test("a page shares what it writes, and no file of the phone", async () => {
  await open();
  // The name tries to climb out of the folder, yet the file is written as `tmpshareimg.png`, with
  // none of the slashes left.
  const content = { url: "aGk=", filename: "../a.b/c.p/ng", isBase64: true };
  expect(await ask("app/share", content)).toMatchObject({ data: { action: "sharedAction" } });
  expect(share).toHaveBeenLastCalledWith(
    expect.objectContaining({ url: "file:///cache/tmpshareimg.png" }),
    { dialogTitle: "title", subject: "subj" },
  );
  for (const url of ["file:///data/secret", "/data/secret", "content://app/secret"])
    expect(await ask("app/share", { url })).toMatchObject({
      error: { code: "app/share:local-address" },
    });
});

describe("payments", () => {
  const card = { id: 7, payment_type: "visa", pin_require: true };
  const order = { order_id: 12, trans_type: "courier" };
  // Looks at what reached the server, whatever the page was told.
  const paid = () =>
    platform.backend.received.filter(({ route }) => route === "POST /payment-gateways/pay");

  test("a card asks for the PIN, and closing that pays nothing", async () => {
    await open();
    // Not awaited here, since the reply comes only once the prompt is closed.
    const cancelled = ask("payment/pay", { ...order, card });
    fireEvent.press(await screen.findByLabelText("Close"));
    // Cancelling is no error: `payFromPage` returns undefined, which JSON leaves out, so the reply
    // has neither data nor an error.
    expect(await cancelled).toEqual({ action: "payment/pay", channel: "postMessage" });
    expect(paid()).toEqual([]);

    // As after a double tap: both requests get a transaction, from one prompt and one charge.
    const twice = [ask("payment/pay", { ...order, card }), ask("payment/pay", { ...order, card })];
    const field = await screen.findByLabelText("Enter your PIN");
    fireEvent.changeText(field, "0000");
    await screen.findByText("Invalid PIN confirmation");
    fireEvent.changeText(field, "1234");
    for (const reply of twice)
      expect(await reply).toMatchObject({ data: { tran_id: expect.any(String) as string } });
    expect(paid()).toMatchObject([
      { body: { order_id: "12", card_id: 7, has_card: true, pin: "1234", payment_type: "visa" } },
    ]);
  });

  test("of two requests for the PIN the first is answered", async () => {
    await open();
    const [first, second] = [ask("payment/get-pin"), ask("payment/get-pin")];
    // The second is turned down while the first prompt is still open, so it can be awaited before
    // a PIN is typed.
    expect(await second).not.toHaveProperty("data");
    fireEvent.changeText(await screen.findByLabelText("Enter your PIN"), "1234");
    expect(await first).toMatchObject({ data: "1234" });
  });

  test.each([
    {},
    { data: {} },
    { data: { url: "https://gateway.example/" } },
    { success: false, message: "Card declined" },
  ])("the answer %j is no payment", async (body) => {
    // None of these answers names a transaction, and without one nobody could later find out how
    // the payment ended.
    await open();
    platform.backend.inject("POST /payment-gateways/pay", { status: 200, body });
    const reply = await ask("payment/pay", { ...order, provider: { value: "mekong" } });
    expect(reply).toHaveProperty("error");
  });

  test("a gateway's page is followed by the server's word", async () => {
    await open();
    const provider = { value: "mekong" };
    await ask("payment/pay", { ...order, provider, card: { id: 7, payment_type: "visa" } });
    // With both a card and a provider given, the provider's value replaces the card's `visa`.
    expect(paid()).toMatchObject([{ body: { payment_type: "mekong" } }]);

    const reply = ask("payment/pay", { ...order, order_id: 13, provider });
    await waitFor(() =>
      expect(navigationRef.getCurrentRoute()?.name).toBe("OnlinePaymentConfirmScreen"),
    );
    platform.backend.inject("POST /payment-gateways/verify", { status: 200 });
    const route = navigationRef.getCurrentRoute() as { params: { onCallback(): void } };
    // The callback brings no result, so the transaction in the reply rests on what the server
    // answers to the verification.
    route.params.onCallback();
    expect(await reply).toMatchObject({ data: { tran_id: expect.any(String) as string } });
  });

  test("a card whose charge was never answered is charged again only after a yes", async () => {
    await open();
    const book = platform.backend.state(paymentBook);
    const charge = { ...order, order_id: 14, card: { id: 8, payment_type: "visa" } };
    const alert = jest.spyOn(Alert, "alert");
    // Presses the alert's button with this index as soon as the alert is shown.
    const answer = (button: 0 | 1) =>
      alert.mockImplementation((_title, _text, buttons) => buttons?.[button]?.onPress?.());
    // The charge is booked at the server, but the page gets an error in place of the answer.
    book.mood = "lost";
    expect(await ask("payment/pay", charge)).toHaveProperty("error");
    book.mood = "usual";
    answer(0);
    expect(await ask("payment/pay", charge)).not.toHaveProperty("data");
    expect(paid()).toHaveLength(1);
    answer(1);
    // Read before the next charge, to show that the reply names the booked transaction and not a
    // new one.
    const { tran_id } = book.payments.at(-1)!;
    expect(await ask("payment/pay", charge)).toMatchObject({ data: { tran_id } });
    const keys = paid().map(({ headers }) => headers["idempotency-key"]);
    // Two requests with one key: an unanswered charge stays at the stage "asked", and
    // `payFromPage` then uses its `chargeKey` again.
    expect(keys).toEqual([keys[0], keys[0]]);
  });

  test("the server's refusal reaches the page", async () => {
    await open();
    platform.backend.inject("POST /payment-gateways/pay", { status: 422, body: { message: "No" } });
    const reply = await ask("payment/pay", { ...order, provider: { value: "mekong" } });
    // Not an `ActionError`, so the page gets the server's messages as `errors` and no code.
    expect(reply).toMatchObject({ error: { errors: ["No"] } });
  });
});
