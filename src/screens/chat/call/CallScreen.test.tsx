/*
 * Drives the call screen against a simulated backend whose voice rooms record who is present, who
 * was rung and which tokens were asked for. Tests open the screen with outgoing or incoming
 * parameters, let the driver act through named backend actions and move a fake clock past the time
 * limits. What happened is then read from the screen, the alert spy, the navigation state and the
 * room.
 */
import { StackActions } from "@react-navigation/native";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import { navigationRef } from "@/core/navigation";
import { playSound } from "@/platform/audio";

import calls from "../../../../backend/chat/calls";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import type { CallParams } from "../shared/params";
import CallScreen from "./CallScreen";

// The waits for an answer, a return or a retry last many seconds, so the clock is moved by hand.
jest.useFakeTimers();

jest.mock("@/platform/audio", () => ({ playSound: jest.fn() }));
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
/**
 * The action's exact spelling matters: the screen compares it with a constant before it offers the
 * Answer button.
 */
const incoming: CallParams = {
  order_no: 1001,
  is_incoming_call: true,
  action: "incomming_call",
  callerName: "Vuthy",
};

const tokenRoute = "POST /api/voice/v1/token";
const tokens = () => platform.backend.received.filter(({ route }) => route === tokenRoute);
/**
 * Undefined until the room exists, which is why callers use ?. or ?? on it.
 */
const room = () => platform.backend.state(calls).rooms.get("1001")?.participants;
/**
 * The name must match a backend action exactly. An unknown one throws here, so the test can't pass
 * with nothing done.
 */
const driver = (name: string) => act(async () => void platform.backend.actions.get(name)!());
/**
 * The async form lets promises settle between timers, so a timer set by an awaited step also fires
 * within the span.
 */
const advance = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function open(params: CallParams) {
  // The spy is shared by the whole file, so alerts of an earlier test are forgotten before the
  // screen opens.
  alert.mockClear();
  await platform.signIn();
  return renderScreen("CallScreen", CallScreen, params);
}

/** Where back leads somewhere. */
async function openAboveInbox() {
  await open(outgoing);
  await screen.findByText("Call Vuthy");
  const routes = [{ name: "InboxScreen" }, { name: "CallScreen", params: outgoing }] as const;
  // Index 1 puts the call on top with the inbox beneath it, so leaving the call has a visible
  // result.
  act(() => navigationRef.reset({ index: 1, routes: [...routes] }));
  // One participant is the caller alone, so the driver hasn't joined yet.
  await waitFor(() => expect(room()?.size).toBe(1));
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
  // 65 seconds are 0 hours, 1 minute and 5 seconds. The span also outlasts the wait for an answer,
  // so the missing alert shows that answering ended that wait.
  expect(screen.getByText("00:01:05")).toBeVisible();
  expect(alert).not.toHaveBeenCalled();

  await driver("The driver hangs up");
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(alert.mock.calls[0]?.slice(0, 2)).toEqual(["Disconnected", "Vuthy is disconnected"]);
  expect(screen.getByText("Vuthy")).toBeVisible();
  // The caller has left as well, though the screen still shows the driver's name.
  expect(room()?.size).toBe(0);
});

test("a driver whose connection broke has a few seconds to come back", async () => {
  await open(outgoing);
  await waitFor(() => expect(room()?.size).toBe(1));
  await driver("The driver answers the call");
  await screen.findByText("Vuthy");
  await driver("The driver hangs up");
  // Short enough to fall within the time allowed for a return.
  await advance(2000);
  await driver("The driver answers the call");
  // Long enough for the earlier hang-up to have ended the call if the driver's return had merely
  // delayed that.
  await advance(20_000);
  expect(screen.getByText("Vuthy")).toBeVisible();
  expect(alert).not.toHaveBeenCalled();
});

test("when nobody answers, an ordinary call is offered", async () => {
  await open(outgoing);
  await waitFor(() => expect(room()?.size).toBe(1));
  // The wait for an answer has to run out within these 31 seconds.
  await advance(31_000);
  expect(alert).toHaveBeenCalledWith(
    "Unable to make a call",
    expect.stringContaining("phone number"),
    [expect.objectContaining({ text: "Cancel" }), expect.objectContaining({ text: "Call" })],
    expect.objectContaining({ cancelable: true }),
  );
});

test("a driver who answers while an ordinary call is offered isn't hung up on", async () => {
  await openAboveInbox();
  await advance(31_000);
  await driver("The driver answers the call");
  await screen.findByText("Vuthy");
  // Presses the first button, Cancel, after the driver has joined. It would otherwise leave the
  // call, and the inbox beneath would become the current route.
  await act(async () => alert.mock.calls[0]?.[2]?.[0]?.onPress?.());
  expect(navigationRef.getCurrentRoute()?.name).toBe("CallScreen");
});

test("a call goes on while another screen is looked at, and its end is told there", async () => {
  await openAboveInbox();
  await driver("The driver answers the call");
  await screen.findByText("Vuthy");
  const before = tokens().length;
  act(() => navigationRef.dispatch(StackActions.push("MyAddressScreen")));
  act(() => navigationRef.goBack());
  await advance(1000);
  // An unchanged count of token requests and two people in the room show that coming back found
  // the same call and didn't join again.
  expect(tokens()).toHaveLength(before);
  expect(room()?.size).toBe(2);

  act(() => navigationRef.dispatch(StackActions.push("MyAddressScreen")));
  await driver("The driver hangs up");
  // Away from the call screen its end appears as text on the screen in view, with no alert.
  await screen.findByText("Vuthy is disconnected");
  expect(room()?.size).toBe(0);
  expect(alert).not.toHaveBeenCalled();
  const open = navigationRef.getRootState()?.routes.map(({ name }) => name);
  // The ended call is taken out from under the address screen, so going back leads to the inbox
  // and not to a dead call.
  expect(open).toEqual(["InboxScreen", "MyAddressScreen"]);
});

test("a driver's call is joined by those who answer it, and nobody is rung", async () => {
  await open(incoming);
  const answer = await screen.findByRole("button", { name: "Answer" });
  await waitFor(() => expect(answer).toBeEnabled());
  // Opening the screen mustn't join by itself. The room may not exist yet, hence the fallback to
  // 0.
  expect(room()?.size ?? 0).toBe(0);
  fireEvent.press(answer);
  await waitFor(() => expect(room()?.size).toBe(1));
  expect(platform.backend.state(calls).rung).toEqual([]);

  // The driver has hung up meanwhile.
  await advance(9000);
  expect(alert).not.toHaveBeenCalled();
  // Having answered, the person is alone in the room. Nine seconds pass quietly, and by the tenth
  // the driver counts as gone.
  await advance(1000);
  expect(alert.mock.calls[0]?.slice(0, 2)).toEqual(["Disconnected", "Vuthy is disconnected"]);
});

test.each([
  ["that opened by itself rings until it is answered", { driver_info: outgoing.driver_info }, 1],
  ["that was tapped has rung already", {}, 0],
])("a driver's call %s", async (_, params, times) => {
  // Stands for the function that ends the ringing, which playSound returns.
  const stop = jest.fn();
  const play = jest.mocked(playSound).mockReset().mockReturnValue(stop);
  await open({ ...incoming, ...params });
  const answer = await screen.findByRole("button", { name: "Answer" });
  await waitFor(() => expect(answer).toBeEnabled());
  expect(play).toHaveBeenCalledTimes(times);
  // The ringing has to last until the press below.
  expect(stop).not.toHaveBeenCalled();
  fireEvent.press(answer);
  // Every ring that was started is stopped once. In the case with 0 rings this holds at once.
  await waitFor(() => expect(stop).toHaveBeenCalledTimes(times));
});

test("whoever leaves is out of the room, and hears of no failure", async () => {
  const { unmount } = await open(outgoing);
  await waitFor(() => expect(room()?.size).toBe(1));
  unmount();
  await waitFor(() => expect(room()?.size).toBe(0));
  // Longer than the 31 seconds after which an unanswered call brings an alert, so a timer that
  // outlived the screen would show up here.
  await advance(40_000);
  expect(alert).not.toHaveBeenCalled();
});

test("a call without a token says so", async () => {
  // With lasts the failure applies to every request, so the retries fail too.
  platform.backend.inject(tokenRoute, { status: 500, lasts: true });
  await open(outgoing);
  // Four requests are expected, one per round, and three seconds are enough to bring on the next
  // try. The alert is awaited after the fourth.
  for (let count = 1; count <= 4; count++) {
    // oxlint-disable-next-line no-await-in-loop -- Each try waits for the one before.
    await waitFor(() => expect(tokens()).toHaveLength(count));
    // oxlint-disable-next-line no-await-in-loop -- As above.
    await advance(3000);
  }
  await waitFor(() => expect(alert.mock.calls[0]?.[1]).toBe("Unable to make a call"));
});
