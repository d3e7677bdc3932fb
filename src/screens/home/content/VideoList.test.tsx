/*
 * Checks which address VideoList gives the web view for different kinds of video. The web view is
 * replaced by a recorder of its props.
 */
import { waitFor } from "@testing-library/react-native";

import type { WebViewProps } from "@/platform/WebView";

import { renderScreen } from "../../../../jest/renderScreen";
import { VideoList } from "./VideoList";

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables whose names begin
 * with "mock".
 */
const mockViews: WebViewProps[] = [];
jest.mock("@/platform/WebView", () => ({
  WebView(props: WebViewProps) {
    mockViews.push(props);
    return null;
  },
}));

test.each([
  ["https://youtube.com/watch?v=abc&t=1", undefined, "https://www.youtube.com/embed/abc"],
  ["https://youtube.com/embed/def?rel=0", undefined, "https://www.youtube.com/embed/def"],
  ["https://films/1", "ghi", "https://www.youtube.com/embed/ghi"],
  ["https://films/1", undefined, "https://films/1"],
])("the video %s plays in its own player", async (url, youtubeId, page) => {
  renderScreen("HomeTabScreen", () => <VideoList videos={[{ url, youtubeId }]} />, undefined);
  await waitFor(() => expect(mockViews.at(-1)?.url).toBe(page));
});
