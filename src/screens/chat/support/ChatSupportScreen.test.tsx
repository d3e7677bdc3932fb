import AsyncStorage from "@react-native-async-storage/async-storage";
import { act, screen, waitFor } from "@testing-library/react-native";
import { useImperativeHandle } from "react";

import AppConfig from "@/core/AppConfig";
import type { WebPage, WebViewProps } from "@/platform/WebView";

import settings from "../../../../backend/home/settings";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import type { SupportChatParams } from "../shared/params";
import ChatSupportScreen from "./ChatSupportScreen";

/**
 * The props of each render of each web view, in order. The names begin with "mock" because Jest
 * lifts `jest.mock` above the imports and lets its factory use only outer variables named so.
 */
const mockPages: WebViewProps[] = [];
const mockTold: [text: string, origin?: string][] = [];
const mockHandle = useImperativeHandle;
jest.mock("@/platform/WebView", () => ({
  WebView: (props: WebViewProps) => {
    mockPages.push(props);
    mockHandle(props.ref, (): WebPage => ({
      post: (...message) => void mockTold.push(message),
      // `push` gives the new length, at least 1, so this reports true, as if the script had run.
      run: (...script) => !!mockTold.push(script),
      reload() {},
      goBack() {},
    }));
    return null;
  },
}));

const platform = withBackend();
/**
 * The latest render, whose callbacks are the current ones.
 */
const page = () => mockPages.at(-1)!;
const { origin } = new URL(AppConfig.Chatwood.baseUrl);
/**
 * Quotes and a backslash would break a script into which the name was pasted without escaping.
 */
const name = `Chan "the \\ one"`;

async function open(params?: SupportChatParams) {
  // Empties the arrays in place, since the mock keeps pushing to these same ones.
  mockPages.length = mockTold.length = 0;
  const account = platform.backend.accounts.all[0]!;
  // Without an email the widget's identifier falls back to the phone number at the mail domain.
  Object.assign(account.user, { fullname: name, email: "" });
  await platform.signIn(account);
  const view = renderScreen("ChatSupportScreen", ChatSupportScreen, params);
  await waitFor(() => expect(mockPages).not.toHaveLength(0));
  return view;
}
/**
 * What the widget says once it runs, with the token of its conversation.
 */
const loaded = (authToken: string) =>
  `chatwoot-widget:${JSON.stringify({ event: "loaded", config: { authToken } })}`;

// A token left by one test would otherwise end up in the next one's address.
beforeEach(() => AsyncStorage.clear());

test("the widget learns whom it talks to, and only at its own address", async () => {
  // The given "Full Name" replaces the person's own, because the caller's attributes are spread
  // last.
  await open({ attributes: { Order: "ZV-1", "Full Name": "Somebody" } });
  act(() => page().onLoad?.());
  const messages = mockTold.map(([text, target]) => {
    expect(target).toBe(origin);
    return JSON.parse(text.replace("chatwoot-widget:", "")) as object;
  });
  expect(messages).toEqual([
    expect.objectContaining({
      event: "set-user",
      identifier: `12345678@${AppConfig.Chatwood.mailDomain}`,
      user: expect.objectContaining({ name }),
    }),
    { event: "set-locale", locale: "en" },
    {
      event: "set-custom-attributes",
      customAttributes: {
        "User Id": 1,
        "Full Name": "Somebody",
        "Phone Number": "012345678",
        Order: "ZV-1",
      },
    },
  ]);

  // A link opens above the widget, which stays where it is.
  const { url } = page();
  // False keeps the widget from following the link, which is put on top in a second web view.
  act(() => expect(page().onNavigate?.("https://example.com/")).toBe(false));
  expect(mockPages.at(-1)?.url).toBe("https://example.com/");
  // The overlay renders after the widget, so the widget's props are the last but one; its own
  // address may still load.
  expect(mockPages.at(-2)?.onNavigate?.(url!)).toBe(true);
  expect(screen.getByRole("button", { name: "Close" })).toBeVisible();
});

test("a conversation goes on the next time, and another website's is kept apart", async () => {
  const first = await open();
  // This token comes from a foreign origin and must not be stored; the one after it must.
  act(() => page().onMessage?.(loaded("stolen"), "https://example.com"));
  act(() => page().onMessage?.(loaded("mine"), origin));
  first.unmount();
  const other = await open({ configs: { baseUrl: "https://shop.example", websiteToken: "shop" } });
  expect(page().url).toBe("https://shop.example/widget?website_token=shop&locale=en");
  act(() => page().onMessage?.(loaded("theirs"), "https://shop.example"));
  other.unmount();

  await open();
  expect(page().url).toMatch(/&cw_conversation=mine$/);
  // The app's own widget uses the key without a suffix, so the shop's token hasn't overwritten it.
  expect(await AsyncStorage.getItem("cwCookie-1")).toBe("mine");
});

test("the hosted chat gets a name with quotes intact", async () => {
  platform.backend.state(settings).settings.supports.chat_provider = "tawkto";
  await open({ attributes: { Store_Name: name, Empty: "" }, tags: ["order: #1"] });
  act(() => page().onLoad?.());
  const [script, target] = mockTold[0]!;
  expect(target).toBe(new URL(AppConfig.BaseUrl.tawkChatBaseUrl).origin);

  // Stands for the API object that the page already has. The script keeps the object but replaces
  // its `onLoad`, which is why that is called by hand below.
  const chat = { setAttributes: jest.fn(), addTags: jest.fn(), onLoad() {} };
  // oxlint-disable-next-line typescript/no-implied-eval -- As the page does.
  new Function("window", script)({ Tawk_API: chat });
  chat.onLoad();
  // "Store_Name" has become "Store-Name", and the empty attribute is gone.
  const told = { "Store-Name": name, "user-id": 1, "customer-phone": "12345678" };
  expect(chat.setAttributes).toHaveBeenCalledWith(told, expect.anything());
  expect(chat.addTags).toHaveBeenCalledWith(["order: #1"], expect.anything());
});
