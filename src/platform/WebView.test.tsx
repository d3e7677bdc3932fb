/*
 * Checks the native WebView wrapper without a real web view. A mock stores the props that the
 * wrapper passes down, and the tests call those handlers as the native side would. They cover
 * headers on redirects, the outcome of a load, scripts bound to origins, and links that lead to
 * other apps.
 */
import { runInNewContext } from "node:vm";

import { render } from "@testing-library/react-native";
import { Linking } from "react-native";
import type { WebViewProps as NativeProps } from "react-native-webview";

import { type LoadFailure, WebView } from "./WebView";

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables whose names
 * begin with "mock".
 */
const mockNative: { props?: NativeProps } = {};
jest.mock("react-native-webview", () => ({
  WebView(props: NativeProps) {
    // Overwritten at each render, so tests must read the props anew after a change.
    mockNative.props = props;
    return null;
  },
}));

jest.useFakeTimers();

const shop = "https://shop.example";
const emit = (name: "onLoad" | "onHttpError" | "onError", nativeEvent = {}) =>
  mockNative.props?.[name]?.({ nativeEvent } as never);

test("a redirect to another site takes no headers along", async () => {
  const headers = { token: "secret" };
  const view = <WebView url={`${shop}/a`} headers={headers} />;
  const { rerender } = render(view);
  // Asks the wrapper whether the page's main frame may go to an address.
  const mayGo = (url: string) =>
    mockNative.props?.onShouldStartLoadWithRequest?.({ url, isTopFrame: true } as never);

  expect(mayGo(`${shop}/b`)).toBe(true);
  expect(mockNative.props?.source).toEqual({ uri: `${shop}/a`, headers });
  // Refused because the running request would carry the token; the wrapper loads the address
  // itself, without headers.
  expect(mayGo("https://other.example/")).toBe(false);
  // Lets the wrapper render with its new source before that is read.
  rerender(view);
  expect(mockNative.props?.source).toEqual({ uri: "https://other.example/" });
  // From here on there are none to take along.
  expect(mayGo("https://other.example/")).toBe(true);
  expect(mayGo("https://third.example/")).toBe(true);
});

test("an error's page doesn't count as loaded", () => {
  const ends: (LoadFailure | "loaded")[] = [];
  render(
    <WebView url={shop} onLoad={() => ends.push("loaded")} onError={(end) => ends.push(end)} />,
  );
  emit("onHttpError", { statusCode: 500 });
  // The status alone isn't reported yet; the failure waits for the end of the load.
  expect(ends).toEqual([]);
  emit("onLoad");
  // The first load is the error's page and gives { status: 500 }; the second one counts as loaded.
  emit("onLoad");
  expect(ends).toEqual([{ status: 500 }, "loaded"]);
});

test("only pages of its origins run a script", () => {
  render(
    <WebView
      startScripts={[{ source: "seen.push(1)", origins: [shop] }, { source: "seen.push(2)" }]}
    />,
  );
  // Runs the combined script in a fresh context with nothing but an origin and a list, and returns
  // the numbers that the scripts pushed.
  const runIn = (origin: string) => {
    const seen: number[] = [];
    const script = mockNative.props?.injectedJavaScriptBeforeContentLoaded ?? "";
    runInNewContext(script, { location: { origin }, seen });
    return seen;
  };
  expect(runIn(shop)).toEqual([1, 2]);
  // This origin begins with the shop's whole address, so comparing beginnings would wrongly let
  // the first script run.
  expect(runIn("https://shop.example.other")).toEqual([2]);
});

test("a page that nobody watches over can't open other apps again and again", async () => {
  const open = jest.spyOn(Linking, "openURL").mockResolvedValue(true);
  render(<WebView url={shop} />);
  for (let attempt = 0; attempt < 5; attempt += 1) {
    const call = { url: `tel:${attempt}`, isTopFrame: true } as never;
    // The web view itself must not load a tel: address, whether or not another app opens.
    expect(mockNative.props?.onShouldStartLoadWithRequest?.(call)).toBe(false);
    await jest.advanceTimersByTimeAsync(100);
  }
  // Five attempts within half a second open one link, the first.
  expect(open.mock.calls).toEqual([["tel:0"]]);
  await jest.advanceTimersByTimeAsync(60_000);
  // No new attempt was made, so the second call is a link that had been held back.
  expect(open).toHaveBeenCalledTimes(2);
});

test("whoever watches over a page hears where it leads outside the app, and from which site", () => {
  const onOtherApp = jest.fn();
  render(<WebView url={shop} onOtherApp={onOtherApp} />);
  const call = { url: "tel:012345678", isTopFrame: true } as never;
  expect(mockNative.props?.onShouldStartLoadWithRequest?.(call)).toBe(false);
  // Moves the page to another site; the next call must name that site's origin, without the path
  // /a.
  mockNative.props?.onNavigationStateChange?.({ url: "https://other.example/a" } as never);
  mockNative.props?.onShouldStartLoadWithRequest?.(call);
  expect(onOtherApp.mock.calls).toEqual([
    ["tel:012345678", shop],
    ["tel:012345678", "https://other.example"],
  ]);
});
