/*
 * Exercises the home screen's banners, offers, announcements, videos and highlighted text against
 * a simulated backend. Links and web views are mocked, so the tests read what was sent to them
 * instead of opening anything. Most tests go through show, which prepares the session and address
 * before rendering. The recorded views and mocked functions are shared by the tests, so some clear
 * them before looking.
 */
import { act, fireEvent, render, screen, waitFor, within } from "@testing-library/react-native";
import type { ReactElement } from "react";

import { AppStore } from "@/core/store";
import { setDeliveryAddress } from "@/core/store/CartActions";
import { openLink } from "@/platform/openLink";
import type { WebPage, WebViewProps } from "@/platform/WebView";

import homeContent from "../../../../backend/features/homeContent";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import { BannerListBottom } from "../banners/BannerListBottom";
import { BannerVideoModal } from "../banners/BannerVideoModal";
import { toColumns } from "../banners/toColumns";
import { TextHilight } from "../menu/TextHilight";
import { AnnouncementMarque } from "../shared/AnnouncementMarque";
import type { Banner } from "../shared/Banner";
import { HotDealList } from "../shared/HotDealList";
import { useStoreBannerV2 } from "../shared/useStoreBannerV2";
import { type VimeoControls, VimeoPlayer } from "../shared/VimeoPlayer";
import { VideoList } from "../videos/VideoList";

jest.mock("@/platform/openLink", () => ({ openLink: jest.fn(async () => true) }));

/**
 * Stands in for the page behind a web view's ref; commands to the player end up in this post.
 */
const mockPage: Pick<WebPage, "post"> = { post: jest.fn() };
const mockViews: WebViewProps[] = [];
jest.mock("@/platform/WebView", () => {
  // A mock factory is lifted above the imports, so it has to fetch React itself.
  const { useImperativeHandle } = jest.requireActual<typeof import("react")>("react");
  return {
    WebView(props: WebViewProps) {
      mockViews.push(props);
      useImperativeHandle(props.ref, () => mockPage as WebPage);
      return null;
    },
  };
});

const platform = withBackend();
const place = { latitude: 11.55, longitude: 104.92 };

/** Shows something on a screen of a signed-in person who has chosen a place. */
async function show(element: ReactElement) {
  // The session and the address are in place before the first render, so components that need a
  // location can ask for their data at once.
  await platform.signIn();
  AppStore.dispatch(setDeliveryAddress({ ...place, address: "" }));
  renderScreen("HomeTabScreen", () => element, undefined);
}

// Five offers get a column each, while seven stand in pairs, where the odd last column is filled
// up with the first offer again.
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
  // Shows the number of loaded entries as the list's title, which gives the test a text to wait
  // for.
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
  // Waits for a count that does not start with 15, which means that the second page has been
  // added.
  const all = await screen.findByText(/^(?!15)\d+$/);
  // Reaching the end again must not ask for a third page. The empty act that follows gives a wrong
  // request time to show itself.
  act(() => void list!.props.onEndReached());
  await act(async () => {});
  // The array must match in length too, so exactly two banner requests are allowed.
  expect(
    platform.backend.received.filter(({ route }) => route === "GET /customer/banner"),
  ).toMatchObject([
    { query: { page: "1", position: "front-mid", latitude: "11.55" } },
    { query: { page: "2" } },
  ]);
  // Fewer than 30 entries prove that the second page was not full, which is why no third one is
  // due.
  expect(Number(all.props.children)).toBeLessThan(30);
});

// The first row has a link too, yet the service wins and no link opens. The second lacks the
// company, so the link is used; the third has neither.
test.each<[string, Banner, chosen: boolean, links: string[][]]>([
  ["Order Now", { service_id: 1, company: { store_id: 1 }, external_link: "https://a" }, true, []],
  ["Learn More", { service_id: 1, external_link: "https://a" }, false, [["https://a"]]],
  ["OK", { service_id: 1 }, false, []],
])("a banner's video ends with %s", async (name, banner, chosen, links) => {
  // The mock keeps its calls from one row to the next, so they are cleared before counting.
  jest.mocked(openLink).mockClear();
  const [close, choose] = [jest.fn(), jest.fn()];
  await show(<BannerVideoModal banner={banner} visible onRequestClose={close} onPress={choose} />);
  fireEvent.press(await screen.findByText(name));
  expect(close).toHaveBeenCalledTimes(1);
  expect(choose.mock.calls).toEqual(chosen ? [[banner]] : []);
  expect(jest.mocked(openLink).mock.calls).toEqual(links);
});

test("a banner plays its video only when it also has a still picture", async () => {
  const choose = jest.fn();
  // Both have a video, but the first has no thumbnail and is therefore passed to onPress instead
  // of being played.
  const [still, film]: Banner[] = [
    { id: 1, title: "Still", video: "https://vimeo.com/1" },
    { id: 2, title: "Film", video: "https://vimeo.com/1", video_thumb: "a.png" },
  ];
  await show(<BannerListBottom data={[still!, film!]} onPress={choose} />);
  fireEvent.press(await screen.findByRole("button", { name: "Film" }));
  // This banner has neither company nor link, so an OK button is the sign that the video sheet is
  // open.
  screen.getByText("OK");
  expect(choose).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText("OK"));
  fireEvent.press(screen.getByRole("button", { name: "Still" }));
  expect(choose).toHaveBeenCalledWith(still);
});

test("announcements pass by, also untranslated, and open when there is more to say", async () => {
  // Replaces the announcements within the existing array: from index 0, all are removed and these
  // two put in.
  platform.backend.state(homeContent).announcements.splice(
    0,
    Infinity,
    {
      screen: "home",
      title_km: "…",
      title_en: "Rain",
      description_en: "Take a coat",
      description_km: "",
    },
    { screen: "home", title_km: "…", title_en: "Sun" },
  );
  await show(<AnnouncementMarque screen="home" />);
  // The text may be on screen more than once, so the first match is taken.
  const [rain] = await screen.findAllByText(/Rain/);
  // "Sun" has no description, so pressing it must open nothing.
  fireEvent.press(screen.getAllByText(/^Sun/)[0]!);
  expect(screen.queryByText("Take a coat")).toBeNull();
  fireEvent.press(rain!);
  screen.getByText("Take a coat");
});

test.each([
  ["https://youtube.com/watch?v=abc&t=1", undefined, "https://www.youtube.com/embed/abc"],
  ["https://youtube.com/embed/def?rel=0", undefined, "https://www.youtube.com/embed/def"],
  ["https://films/1", "ghi", "https://www.youtube.com/embed/ghi"],
  ["https://films/1", undefined, "https://films/1"],
])("the video %s plays in its own player", async (url, youtubeId, page) => {
  const { backend } = platform;
  // The answer has to be set before rendering, as the list asks for its videos when it appears.
  backend.inject("GET /customer/video/list", { status: 200, body: { data: [{ url, youtubeId }] } });
  await show(<VideoList />);
  await waitFor(() => expect(mockViews.at(-1)?.url).toBe(page));
});

test("a Vimeo video starts with a tap, and a second one plays it", async () => {
  jest.spyOn(console, "log").mockImplementation();
  const events: string[] = [];
  let controls: VimeoControls | undefined;
  await show(
    <VimeoPlayer
      videoUrl={'https://vimeo.com/1?a="b'}
      onRef={(given) => (controls = given)}
      onPlay={() => events.push("play")}
      onPause={() => events.push("pause")}
      onFinish={() => events.push("finish")}
    />,
  );
  // Views recorded by earlier tests are dropped, so that the next check can prove that no web view
  // exists before the first tap.
  mockViews.length = 0;
  const buttons = () => screen.getAllByRole("button");
  await waitFor(() => expect(buttons()).toHaveLength(2));
  expect(mockViews).toEqual([]);
  fireEvent.press(buttons()[1]!);
  // The quote in the address must arrive escaped, or it would end the attribute early.
  expect(mockViews.at(-1)?.html).toContain('data-vimeo-url="https://vimeo.com/1?a=&quot;b"');

  // Speaks as the page would, through the newest view's handler. Strings go as they are and other
  // values as JSON, so "null" arrives as a valid JSON null and "not JSON" as text that cannot be
  // parsed.
  const say = (message: unknown) =>
    act(() =>
      mockViews
        .at(-1)
        ?.onMessage?.(typeof message === "string" ? message : JSON.stringify(message), "null"),
    );
  say("not JSON");
  say("null");
  say({ event: "play" });
  // Unparsable text, null and an event without data must all be ignored.
  expect(events).toEqual([]);
  say({ event: "play", data: {} });
  // While playing one button remains, and pressing it posts the pause command.
  expect(buttons()).toHaveLength(1);
  fireEvent.press(buttons()[0]!);
  controls?.setVolume(0);
  expect(jest.mocked(mockPage.post).mock.calls).toEqual([
    ['{"command":"pause"}'],
    ['{"command":"setVolume","value":0}'],
  ]);
  say({ event: "finish", data: {} });
  expect(buttons()).toHaveLength(2);
  // The pause command alone reports nothing: callbacks follow what the page says, and it never
  // said "pause".
  expect(events).toEqual(["play", "finish"]);
  fireEvent.press(buttons()[1]!);
  // After the end the page is still there, so a tap posts a play command to it.
  expect(mockPage.post).toHaveBeenLastCalledWith('{"command":"play"}');
});

test("words stand out however they are written, and only they", () => {
  // The dot must match literally, so "axb" stays plain, while "A.B" is found in spite of its
  // capitals.
  const keywords = [{ keyword: "a.b", style: { color: "green" } }];
  render(<TextHilight text="axb and A.B" keywords={keywords} />);
  expect(screen.getByText("A.B")).toHaveStyle({ color: "green" });
  within(screen.getByText("axb and A.B")).getByText("axb and");
});
