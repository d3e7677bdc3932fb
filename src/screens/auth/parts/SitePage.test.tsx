import { act, screen, waitFor } from "@testing-library/react-native";

import { AppStore } from "@/core/store/index";
import type { WebViewProps } from "@/platform/WebView";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import AuthSocialSetPhoneWebViewScreen from "../signIn/AuthSocialSetPhoneWebViewScreen";

const mockRun = jest.fn();
// Jest lifts this call above the imports, so the factory loads what it needs itself. The ref
// offers run, as the real page does, and records each script with its origin.
jest.mock("@/platform/WebView", () => {
  const { useImperativeHandle } = jest.requireActual("react");
  const { View } = jest.requireActual("react-native");
  return {
    WebView({ ref, ...props }: WebViewProps) {
      useImperativeHandle(ref, () => ({ run: mockRun }));
      return <View testID="page" {...props} />;
    },
  };
});

const platform = withBackend();

test("only the web site gets the person's data, and only it signs them in", async () => {
  renderScreen("AuthSocialSetPhoneWebViewScreen", AuthSocialSetPhoneWebViewScreen, {
    firebase_auth_token: "secret",
    location: { latitude: 11.5 },
  });
  const page = (await screen.findByTestId("page", { includeHiddenElements: true })).props;
  const { url } = platform.backend;
  expect(page.onNavigate(`${url}/next`)).toBe(true);
  // Begins with the site's address but belongs to another host, which a comparison of prefixes
  // would miss.
  expect(page.onNavigate(`${url}.example.com/next`)).toBe(false);
  expect(page.onNavigate("file:///secret")).toBe(false);

  act(() => void page.onLoad());
  // The device's id is read asynchronously, so the script may run without it first and again once
  // it is known.
  await waitFor(() => expect(mockRun.mock.lastCall[0]).toContain('"device_uuid":"test-phone"'));
  for (const [script, origin] of mockRun.mock.calls) {
    expect(origin).toBe(url);
    expect(script).toContain('"latitude":"11.5"');
  }

  const account = platform.backend.accounts.all[0]!;
  const data = { data: account.user, ...platform.backend.accounts.signIn(account) };
  const say = (message: object, origin = url) => page.onMessage(JSON.stringify(message), origin);
  // Three messages that must not sign anybody in: one from another origin, one without success,
  // and one that reports success but brings no data.
  await act(async () => {
    say({ success: true, data }, "https://example.com");
    say({ data });
    say({ success: true });
  });
  expect(AppStore.getState().user.info).toBeFalsy();
  // The same data from the right origin and with success is what finally signs the person in.
  act(() => void say({ success: true, data }));
  await waitFor(() => expect(AppStore.getState().user.info?.id).toBe(account.id));
});
