/*
 * Plays the part of the web page: a mocked WebView records its props and the commands posted to
 * it, and say passes messages to the latest onMessage. The one test walks through the player's
 * states in order, so each step depends on those before it: covered, playing, finished, failed and
 * tried again.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { useImperativeHandle as mockHandle } from "react";
import { ActivityIndicator } from "react-native";

import type { WebPage, WebViewProps } from "@/platform/WebView";

import { renderScreen } from "../../../jest/renderScreen";
import { type VimeoControls, VimeoPlayer } from "./VimeoPlayer";

/**
 * The mock prefix lets the hoisted jest.mock factory refer to these variables.
 */
const mockPage: Pick<WebPage, "post"> = { post: jest.fn() };
const mockViews: WebViewProps[] = [];
jest.mock("@/platform/WebView", () => ({
  WebView(props: WebViewProps) {
    mockViews.push(props);
    mockHandle(props.ref, () => mockPage as WebPage);
    return null;
  },
}));

test("a Vimeo video starts with a tap, and a second one plays it", async () => {
  jest.spyOn(console, "log").mockImplementation();
  const events: string[] = [];
  let controls: VimeoControls | undefined;
  renderScreen(
    "HomeTabScreen",
    () => (
      <VimeoPlayer
        videoUrl={'https://vimeo.com/1?a="b'}
        onRef={(given) => (controls = given)}
        onPlay={() => events.push("play")}
        onPause={() => events.push("pause")}
        onFinish={() => events.push("finish")}
      />
    ),
    undefined,
  );
  mockViews.length = 0;
  // Two buttons mean that the cover lies over the play area; in the state "ready" only the play
  // area is left.
  const buttons = () => screen.getAllByRole("button");
  await waitFor(() => expect(buttons()).toHaveLength(2));
  expect(mockViews).toEqual([]);
  fireEvent.press(buttons()[1]!);
  expect(mockViews.at(-1)?.html).toContain('data-vimeo-url="https://vimeo.com/1?a=&quot;b"');

  const say = (message: unknown) =>
    act(() =>
      mockViews
        .at(-1)
        ?.onMessage?.(typeof message === "string" ? message : JSON.stringify(message), "null"),
    );
  // None of these three counts: a message needs both an event and data.
  say("not JSON");
  say("null");
  say({ event: "play" });
  expect(events).toEqual([]);
  say({ event: "play", data: {} });
  expect(buttons()).toHaveLength(1);
  // The play message has set isPlaying, so this tap sends pause.
  fireEvent.press(buttons()[0]!);
  controls?.setVolume(0);
  expect(jest.mocked(mockPage.post).mock.calls).toEqual([
    ['{"command":"pause"}'],
    ['{"command":"setVolume","value":0}'],
  ]);
  say({ event: "finish", data: {} });
  expect(buttons()).toHaveLength(2);
  expect(events).toEqual(["play", "finish"]);
  // The last button is the cover, which plays again after the end.
  fireEvent.press(buttons()[1]!);
  expect(mockPage.post).toHaveBeenLastCalledWith('{"command":"play"}');

  say({ event: "failure", data: {} });
  const spinners = () => screen.UNSAFE_queryAllByType(ActivityIndicator);
  expect(spinners()).toHaveLength(0);
  // After a failure the cover goes back to waiting, and spins until the new page answers.
  fireEvent.press(buttons()[1]!);
  expect(spinners()).toHaveLength(1);
});
