/*
 * Checks the bottom banners and their video modal: which button ends a video and what it does, and
 * when a press plays a video instead of passing the banner on. Both are rendered inside a
 * signed-in home tab, with links and web views mocked so that nothing leaves the test.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";

import type { Banner } from "@/components/banners/Banner";
import { openLink } from "@/platform/openLink";

import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { BannerListBottom } from "./BannerListBottom";
import { BannerVideoModal } from "./BannerVideoModal";

// Resolves to true, as though the link had opened, and records its arguments.
jest.mock("@/platform/openLink", () => ({ openLink: jest.fn(async () => true) }));
jest.mock("@/platform/WebView", () => ({ WebView: "WebView" }));

const platform = withBackend();

/**
 * Wraps the finished element in a component, because renderScreen takes a component and not an
 * element.
 */
async function show(element: ReactElement) {
  await platform.signIn();
  renderScreen("HomeTabScreen", () => element, undefined);
}

// Each row gives the button's text, the banner, whether the banner is passed on, and the calls to
// openLink as lists of arguments. The first row has a link too, yet a service with a company's
// store comes first and no link opens. With a service alone, the button just closes.
test.each<[string, Banner, chosen: boolean, links: string[][]]>([
  ["Order Now", { service_id: 1, company: { store_id: 1 }, external_link: "https://a" }, true, []],
  ["Learn More", { service_id: 1, external_link: "https://a" }, false, [["https://a"]]],
  ["OK", { service_id: 1 }, false, []],
])("a banner's video ends with %s", async (name, banner, chosen, links) => {
  // The mock is shared by all rows, so calls from the row before must go first.
  jest.mocked(openLink).mockClear();
  const [close, choose] = [jest.fn(), jest.fn()];
  await show(<BannerVideoModal banner={banner} visible onRequestClose={close} onPress={choose} />);
  fireEvent.press(await screen.findByText(name));
  // Whatever the button is called, it closes the modal exactly once.
  expect(close).toHaveBeenCalledTimes(1);
  expect(choose.mock.calls).toEqual(chosen ? [[banner]] : []);
  expect(jest.mocked(openLink).mock.calls).toEqual(links);
});

test("a banner plays its video only when it also has a still picture", async () => {
  const choose = jest.fn();
  // Both have a video, but only the second has a thumbnail, so the first counts as a plain banner.
  const [still, film]: Banner[] = [
    { id: 1, title: "Still", video: "https://vimeo.com/1" },
    { id: 2, title: "Film", video: "https://vimeo.com/1", video_thumb: "a.png" },
  ];
  await show(<BannerListBottom data={[still!, film!]} onPress={choose} />);
  fireEvent.press(await screen.findByRole("button", { name: "Film" }));
  // "OK" belongs to the video modal, so finding it shows that the film opened. The banner must not
  // have been passed on by then.
  screen.getByText("OK");
  expect(choose).not.toHaveBeenCalled();
  // The modal is closed before the other banner is pressed. That press goes straight to the
  // handler.
  fireEvent.press(screen.getByText("OK"));
  fireEvent.press(screen.getByRole("button", { name: "Still" }));
  expect(choose).toHaveBeenCalledWith(still);
});
