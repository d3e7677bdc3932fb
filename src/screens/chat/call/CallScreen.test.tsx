import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { navigationRef } from "@/core/navigation";

import calls from "../../../../backend/chat/calls";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import type { CallParams } from "../shared/params";
import CallScreen from "./CallScreen";

jest.useFakeTimers();

jest.mock("@/platform/callAudio", () => jest.requireActual("@/platform/callAudio.web"));
// Only the sound is missing, which needs a browser: the room is the platform's own.
jest.mock("livekit-client", () => jest.requireActual("../../../../jest/voiceRoomClient"));

const platform = withBackend();
const alert = jest.spyOn(Alert, "alert").mockImplementation(() => {});

const outgoing: CallParams = {
  order_no: 1001,
  driver_info: { id: 13, name: "Vuthy", phone: "011683927", type: "driver" },
  driver_phone: "011 683 927",
  socket_channel: "1_13",
};
const incoming: CallParams = {
  order_no: 1001,
  is_incoming_call: true,
  action: "incomming_call",
  callerName: "Vuthy",
};

const room = () => platform.backend.state(calls).rooms.get("1001")?.participants;
const driver = (name: string) => act(async () => void platform.backend.actions.get(name)!());
const advance = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function open(params: CallParams) {
  alert.mockClear();
  await platform.signIn();
  return renderScreen("CallScreen", CallScreen, params);
}

test("the driver is rung and answers, and the call ends when they hang up", async () => {
  await open(outgoing);
  await screen.findByText("Call Vuthy");
  await waitFor(() => expect(room()?.size).toBe(1));
  const { rung } = platform.backend.state(calls);
  await waitFor(() => expect(rung).toEqual([{ order_no: "1001", receiver: outgoing.driver_info }]));

  await driver("The driver answers the call");
  await screen.findByText("Vuthy");
  await advance(65_000);
  expect(screen.getByText("00:01:05")).toBeVisible();
  expect(alert).not.toHaveBeenCalled();

  await driver("The driver hangs up");
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(alert.mock.calls[0]?.slice(0, 2)).toEqual(["Disconnected", "Vuthy is disconnected"]);
});

test("when nobody answers, an ordinary call is offered", async () => {
  await open(outgoing);
  await waitFor(() => expect(room()?.size).toBe(1));
  await advance(31_000);
  expect(alert).toHaveBeenCalledWith(
    "Unable to make a call",
    expect.stringContaining("phone number"),
    [expect.objectContaining({ text: "Cancel" }), expect.objectContaining({ text: "Call" })],
    expect.objectContaining({ cancelable: true }),
  );
});

test("a driver who answers while an ordinary call is offered isn't hung up on", async () => {
  await open(outgoing);
  await screen.findByText("Call Vuthy");
  const routes = [{ name: "InboxScreen" }, { name: "CallScreen", params: outgoing }] as const;
  act(() => navigationRef.reset({ index: 1, routes: [...routes] }));
  await waitFor(() => expect(room()?.size).toBe(1));
  await advance(31_000);
  await driver("The driver answers the call");
  await screen.findByText("Vuthy");
  await act(async () => alert.mock.calls[0]?.[2]?.[0]?.onPress?.());
  expect(navigationRef.getCurrentRoute()?.name).toBe("CallScreen");
});

test("a call goes on while another screen is looked at, until there is a newer way in", async () => {
  await open(outgoing);
  await waitFor(() => expect(room()?.size).toBe(1));
  await driver("The driver answers the call");
  await screen.findByText("Vuthy");

  platform.backend.inject("POST /api/voice/v1/token", { status: 500, lasts: true });
  act(() => navigationRef.navigate("InboxScreen"));
  act(() => navigationRef.goBack());
  for (let count = 0; count < 5; count++)
    // oxlint-disable-next-line no-await-in-loop -- Each try waits for the one before.
    await advance(3000);
  expect(room()?.size).toBe(2);
  expect(screen.getByText("Vuthy")).toBeVisible();
  expect(alert).not.toHaveBeenCalled();
});

test("a driver's call is joined by those who answer it, and nobody is rung", async () => {
  await open(incoming);
  const answer = await screen.findByRole("button", { name: "Answer" });
  await waitFor(() => expect(answer).toBeEnabled());
  expect(room()?.size ?? 0).toBe(0);
  fireEvent.press(answer);
  await waitFor(() => expect(room()?.size).toBe(1));
  expect(platform.backend.state(calls).rung).toEqual([]);
});

test("whoever leaves is out of the room, and hears of no failure", async () => {
  const { unmount } = await open(outgoing);
  await waitFor(() => expect(room()?.size).toBe(1));
  unmount();
  await waitFor(() => expect(room()?.size).toBe(0));
  await advance(40_000);
  expect(alert).not.toHaveBeenCalled();
});

test("a call without a token says so", async () => {
  const route = "POST /api/voice/v1/token";
  platform.backend.inject(route, { status: 500, lasts: true });
  await open(outgoing);
  const tries = () => platform.backend.received.filter((request) => request.route === route);
  for (let count = 1; count <= 4; count++) {
    // oxlint-disable-next-line no-await-in-loop -- Each try waits for the one before.
    await waitFor(() => expect(tries()).toHaveLength(count));
    // oxlint-disable-next-line no-await-in-loop -- As above.
    await advance(3000);
  }
  await waitFor(() => expect(alert.mock.calls[0]?.[1]).toBe("Unable to make a call"));
});
