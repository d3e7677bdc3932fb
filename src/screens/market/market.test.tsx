/*
 * Runs the market's screens against a backend whose state and received requests the tests can see,
 * and checks what a person is shown together with what was sent and stored. A test signs in, picks
 * or alters ads in the backend's state, renders a screen and then acts through labels and texts.
 * Lost answers and server errors are injected for a route just ahead of the step that should meet
 * them. Alerts, photo picking and video uploads are handled by spies, which are restored after
 * each test.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert, RefreshControl } from "react-native";

import { navigationRef } from "@/core/navigation";
import * as photos from "@/platform/photos";

import market from "../../../backend/market/market";
import { renderScreen } from "../../../jest/renderScreen";
import { withBackend } from "../../../jest/withBackend";
import AdsDetail from "./detail/AdsDetail";
import CreateProductScreen from "./editor/CreateProductScreen";
import * as uploads from "./editor/uploadVideo";
import MarketHomeScreen from "./home/MarketHomeScreen";
import ListAds from "./lists/ListAds";
import MyproductScreen from "./lists/MyproductScreen";
import { MarketApi } from "./parts/MarketApi";
import type { MarketPost } from "./parts/MarketPost";

// Jest lifts these calls above the imports, so the screens load with the replacements; the two
// components draw nothing.
jest.mock("@/platform/contacts", () => ({}));
jest.mock("@/platform/LocalVideo", () => ({ LocalVideo: () => null }));
jest.mock("@/platform/WebView", () => ({ WebView: () => null }));

const platform = withBackend();
afterEach(() => jest.restoreAllMocks());
/**
 * Filters anew at each call, so it can be polled. The text includes the method but not the /api/v1
 * of MarketApi's paths, and matching by prefix lets "POST /customer/market/post/update" count
 * updates of whichever ad.
 */
const asked = (route: string) =>
  platform.backend.received.filter((request) => request.route.startsWith(route));

test("an ad that is both featured and new has one heart", async () => {
  await platform.signIn();
  const { ads } = platform.backend.state(market);
  // Empties the backend's own array in place, as a new array wouldn't be the one it reads. The ad
  // is found before splice removes anything, because arguments are evaluated first. With one ad
  // left, the two hearts below must both belong to it.
  ads.splice(
    0,
    ads.length,
    ads.find(({ id, status }) => id % 3 === 0 && status === "published")!,
  );
  renderScreen("MarketHomeScreen", MarketHomeScreen, undefined);
  const hearts = (checked: boolean) =>
    screen.queryAllByRole("checkbox", { name: "Favorites", checked });
  await waitFor(() => expect(hearts(false)).toHaveLength(2));
  fireEvent.press(hearts(false)[0]!);
  // One press has to turn both hearts, not just the one that was pressed.
  await waitFor(() => expect(hearts(true)).toHaveLength(2));
});

test("a filter that isn't confirmed waits, and then the list begins anew with it", async () => {
  await platform.signIn();
  renderScreen("ListAds", ListAds, undefined);
  const lists = () => asked("GET /customer/market/post/list");
  // Hearts appear once the first list request has been answered, so the counts below start from
  // one.
  await screen.findAllByRole("checkbox", { name: "Favorites" });
  fireEvent.press(screen.getByRole("button", { name: "Filter" }));
  fireEvent.press(await screen.findByText("USED"));
  // Choosing a type sends nothing by itself; the one request is still that of the first load.
  expect(lists()).toHaveLength(1);
  fireEvent.press(screen.getByRole("button", { name: "OK" }));
  await waitFor(() => expect(lists()).toHaveLength(2));
  expect(lists()[1]!.query).toMatchObject({ "filter[type]": "used" });

  fireEvent.press(screen.getByRole("button", { name: "Filter" }));
  fireEvent.press(await screen.findByText("NEW"));
  // OK isn't pressed this time. The refresh is what takes the waiting choice along, so the third
  // request asks for "new".
  fireEvent(screen.UNSAFE_getByType(RefreshControl), "refresh");
  await waitFor(() => expect(lists()).toHaveLength(3));
  expect(lists()[2]!.query).toMatchObject({ "filter[type]": "new" });
});

test("a question is asked once, and a reply ends with the ad for which it was begun", async () => {
  await platform.signIn();
  const { ads } = platform.backend.state(market);
  const [first, second] = [ads.find(({ id }) => id === 5000)!, ads[6]!];
  renderScreen("AdsDetail", AdsDetail, { id: first.id, category_id: first.category_id });
  const field = await screen.findByLabelText("Write comment here...");
  fireEvent.changeText(field, "Still there?");
  // The keyboard's submit and the Send button both fire for the same text, and a single request
  // may come of it.
  fireEvent(field, "submitEditing");
  fireEvent.press(screen.getByRole("button", { name: "Send" }));
  // What is typed before the answer comes isn't lost.
  fireEvent.changeText(field, "Still there? In blue");
  expect(await screen.findByText("Still there?")).toBeVisible();
  // Only the part that was sent is taken off the front: "Still there? In blue" without "Still
  // there?" leaves " In blue", space included.
  expect(field).toHaveProp("value", " In blue");
  expect(asked("POST /customer/comment/store")).toHaveLength(1);

  fireEvent.press(screen.getAllByText("Reply")[0]!);
  fireEvent.changeText(field, "Yes");
  await screen.findByText("Reply To", { exact: false });
  // New params reach the screen while it stays mounted, so it has to drop the begun reply itself.
  // Otherwise "Yes" could be sent as an answer to a comment on the former ad.
  act(() =>
    navigationRef.current!.setParams({ id: second.id, category_id: second.category_id } as never),
  );
  await waitFor(() => expect(screen.queryByText("Reply To", { exact: false })).toBeNull());
  expect(field).toHaveProp("value", "");
});

test("a comment whose answer gets lost shows, so that nobody sends it again", async () => {
  await platform.signIn();
  const ad = platform.backend.state(market).ads.find(({ id }) => id === 5000)!;
  renderScreen("AdsDetail", AdsDetail, { id: ad.id, category_id: ad.category_id });
  fireEvent.changeText(await screen.findByLabelText("Write comment here..."), "Still there?");
  // With hangUp the backend does its work but the answer never arrives, so the screen sees a
  // failure for something that succeeded.
  platform.backend.inject("POST /customer/comment/store", { hangUp: true });
  fireEvent.press(screen.getByRole("button", { name: "Send" }));
  expect(await screen.findByText("Still there?")).toBeVisible();
});

test("an ad that was deleted without an answer is gone", async () => {
  await platform.signIn();
  const alert = jest.spyOn(Alert, "alert");
  const { ads } = platform.backend.state(market);
  const own = ads.find(({ owner_id, status }) => owner_id === 1 && status === "published")!;
  // Changed in the state before the screen asks for its list, so that the row can be found by a
  // known title.
  own.title = "Piano";
  renderScreen("MyproductScreen", MyproductScreen, undefined);
  fireEvent.press(await screen.findByRole("button", { name: "Piano: …" }));
  fireEvent.press(await screen.findByText("Delete"));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  platform.backend.inject(`POST /customer/market/post/delete/${own.id}`, { hangUp: true });
  // The spy's third argument holds the alert's buttons. The test calls OK's handler by hand,
  // inside act because it sets off state changes.
  act(() => alert.mock.lastCall![2]!.find(({ text }) => text === "OK")!.onPress!());
  await waitFor(() => expect(screen.queryByRole("button", { name: "Piano: …" })).toBeNull());
  expect(ads).not.toContain(own);
});

test("an ad that is gone says so, and its notice has been read", async () => {
  await platform.signIn();
  // Asks the backend directly rather than through the screen, so it tells what the server has
  // recorded as read.
  const isUnread = async () =>
    (await MarketApi.getInbox()).data.some(({ post_id, read }) => post_id === 1 && !read);
  expect(await isUnread()).toBe(true);
  renderScreen("AdsDetail", AdsDetail, { id: 1, category_id: 1 });
  await screen.findByText("Ad(s) removed by the poster");
  await screen.findByText("Similar Ads");
  // MarketApi.adsDetail turns a 404 into null instead of a failure, so there is nothing to retry,
  // and the similar ads can go by the category in the params.
  expect(screen.queryByRole("button", { name: "Retry" })).toBeNull();
  expect(screen.queryByText(/Comments/)).toBeNull();
  expect(await isUnread()).toBe(false);
});

test.each(["new", "changed"])("a %s ad whose answer gets lost is saved once", async (kind) => {
  await platform.signIn();
  const alert = jest.spyOn(Alert, "alert");
  jest.spyOn(photos, "pickMedia").mockResolvedValue({ uri: "file:///a.png", base64: "AAAA" });
  jest.spyOn(photos.photosPermission, "check").mockResolvedValue({ granted: true } as never);
  const { ads } = platform.backend.state(market);
  const own = ads.find(({ owner_id }) => owner_id === 1)!;
  // An ad in the params makes the editor change it; undefined makes it begin a new one.
  const former = kind === "new" ? undefined : { ...own, contact_name: "Sok" };
  renderScreen("CreateProductScreen", CreateProductScreen, former as unknown as MarketPost);
  fireEvent.changeText(await screen.findByLabelText("Title"), "Piano");
  fireEvent.changeText(screen.getByLabelText("Price"), "1250");
  fireEvent.press(screen.getByText("Add Photo/Video"));
  fireEvent.press(await screen.findByText("Photo Gallery"));
  // The picked photo comes on top of those the ad already has: a new ad has 0 + 1, hence "1/6".
  const count = (former?.galleries.length ?? 0) + 1;
  await screen.findByText(`${count}/6`);
  // A changed ad brings its category and province along; for a new one they are chosen here.
  if (!former) {
    fireEvent.press(screen.getByText("Select a Category"));
    fireEvent.press(await screen.findByText("Electronics"));
    fireEvent.press(screen.getByText("Contact"));
    fireEvent.press(await screen.findByText("Select Location"));
    fireEvent.press(await screen.findByText("Kampot"));
  }

  // The second path is the read by which the editor can find out whether a lost save took place:
  // the ad itself for a change, the person's own ads for a new one.
  const [sent, look] = former ? [`update/${own.id}`, `detail/${own.id}`] : ["store", "user"];
  platform.backend.inject(`POST /customer/market/post/${sent}`, { hangUp: true });
  // With this read lost too, the editor can't know how the save ended, so it must report the
  // failure and show no alert.
  platform.backend.inject(`GET /customer/market/post/${look}`, { hangUp: true });
  fireEvent.press(screen.getByRole("button", { name: "Save" }));
  await screen.findByText("No internet access");
  expect(alert).not.toHaveBeenCalled();
  // The injected failures are used up, so this press can discover the ad that was already stored.
  // It must end in success without a second POST.
  fireEvent.press(screen.getByRole("button", { name: "Save" }));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(asked(`POST /customer/market/post/${sent}`)).toHaveLength(1);
  const saved = ads.filter(({ title }) => title === "Piano");
  // Comparing the list of lengths checks two things at once: exactly one ad has the title, and it
  // holds the expected number of pictures.
  expect(saved.map(({ galleries }) => galleries.length)).toEqual([count]);
});

test("a change that the server failed to save isn't told as saved, however small", async () => {
  await platform.signIn();
  const alert = jest.spyOn(Alert, "alert");
  const own = platform.backend.state(market).ads.find(({ owner_id }) => owner_id === 1)!;
  const ad = await MarketApi.adsDetail(own.id);
  renderScreen("CreateProductScreen", CreateProductScreen, ad!);
  const other = own.type === "new" ? "used" : "new";
  fireEvent.press(await screen.findByText(other.toUpperCase()));
  const update = `POST /customer/market/post/update/${own.id}`;
  // Unlike a hang-up, this answer stands for a save that didn't happen. It serves one request, so
  // the next press gets through.
  platform.backend.inject(update, { status: 500, body: { message: "Busy" } });
  fireEvent.press(screen.getByRole("button", { name: "Save" }));
  await screen.findByText("Busy");
  expect(alert).not.toHaveBeenCalled();

  fireEvent.press(screen.getByRole("button", { name: "Save" }));
  await waitFor(() => expect(alert).toHaveBeenCalled());
  // Here a second request is right, since the first changed nothing.
  expect(asked(update)).toHaveLength(2);
  expect(own.type).toBe(other);
});

test("an ad waits for its video, and two presses put it up once", async () => {
  await platform.signIn();
  const alert = jest.spyOn(Alert, "alert");
  jest.spyOn(photos, "pickMedia").mockResolvedValue({ uri: "file:///video.mp4" });
  jest.spyOn(photos.photosPermission, "check").mockResolvedValue({ granted: true } as never);
  // The first upload fails; the one that Retry starts gets its own result further down.
  const upload = jest.spyOn(uploads, "uploadVideo").mockRejectedValueOnce(new Error("Offline"));
  const { ads, videos } = platform.backend.state(market);
  videos.set("v1", "https://example.com/video.mp4");
  const own = ads.find(({ owner_id }) => owner_id === 1)!;
  const draft = { ...own, contact_name: "Sok", galleries: [] };
  renderScreen("CreateProductScreen", CreateProductScreen, draft as unknown as MarketPost);

  fireEvent.press(await screen.findByText("Add Photo/Video"));
  fireEvent.press(await screen.findByText("Video Gallery"));
  const save = screen.getByRole("button", { name: "Save" });
  const retry = await screen.findByRole("button", { name: "Retry" });
  fireEvent.press(save);
  // Saving with a failed upload is refused before anything is sent.
  expect(await screen.findByText(/upload didn't finish/)).toBeVisible();
  expect(asked("POST /customer/market/post/update")).toHaveLength(0);

  fireEvent.changeText(screen.getByLabelText("Price"), "1,250");
  // Keeps the promise's resolve function so that the test decides when the upload ends. The empty
  // function is replaced at once, as a Promise runs its executor synchronously.
  let arrive = (_media: string) => {};
  upload.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  fireEvent.press(retry);
  fireEvent.press(save);
  await screen.findByText(/Your video is on its way/);
  // Cancel ends the waiting save, not the upload, which still delivers the video for the next
  // save.
  fireEvent.press(screen.getByRole("button", { name: "Cancel" }));
  await waitFor(() => expect(screen.queryByText(/Your video is on its way/)).toBeNull());
  expect(asked("POST /customer/market/post/update")).toHaveLength(0);

  arrive("v1");
  // Both presses come with nothing awaited between them, so the second one meets a save that is
  // already under way.
  fireEvent.press(save);
  fireEvent.press(save);
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(asked("POST /customer/market/post/update")).toHaveLength(1);
  const saved = ads.find(({ id }) => id === draft.id)!;
  expect(saved.price).toBe("1,250");
  expect(saved.galleries.filter(({ has_video }) => has_video)).toHaveLength(1);
});
