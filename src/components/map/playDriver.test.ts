/*
 * Plays drivers against a fake clock and fake services. A test sets the next fix with `answer`,
 * starts with `play` and moves time with `pass`, then looks at how often the services were asked
 * and which points landed in `shown`. The expected times follow from the pauses and ticks of the
 * settings, so a change there moves the numbers here.
 */
import { getDirections, getDirectionsV2 } from "@/core/api/RoadApi";
import { type DriverLocation, getCurrentLocationByChannel } from "@/core/api/TrackingApi";

import type { DriverPoint } from "./DriverMarker";
import { directTripPlayback, orderPlayback, playDriver, tripPlayback } from "./playDriver";

jest.useFakeTimers();
jest.mock("@/core/api/TrackingApi", () => ({ getCurrentLocationByChannel: jest.fn() }));
jest.mock("@/core/api/RoadApi", () => ({ getDirections: jest.fn(), getDirectionsV2: jest.fn() }));

const ask = jest.mocked(getCurrentLocationByChannel);
const askRoad = jest.mocked(getDirections);
const askTaxiRoad = jest.mocked(getDirectionsV2);

/** A thousandth of a degree to the north is 111 metres. */
const start: DriverLocation = { latitude: 11.55, longitude: 104.92, bearing: 90, time: 1 };
const north = (degrees: number, more: Partial<DriverLocation> = {}) => ({
  ...start,
  latitude: start.latitude + degrees,
  ...more,
});
/**
 * The answer stays until the next call, however often it is asked for. Without a fix the list is
 * empty.
 */
const answer = (fix?: DriverLocation) => ask.mockResolvedValue({ locations: fix ? [fix] : [] });

/**
 * The async form lets promises settle between timers. The player awaits its answers, so even
 * `pass(0)` is needed to get the first one.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

let player: ReturnType<typeof playDriver> | undefined;
let shown: DriverPoint[] = [];
const play = (settings = orderPlayback, events = {}) => {
  player = playDriver("7", settings, { onMove: (point) => void shown.push(point), ...events });
};

beforeEach(() => {
  // Clears the calls but not the answers, so each test sets its own answer before it plays.
  jest.clearAllMocks();
  shown = [];
});
// A player asks on without end, and would count in the next test if it were not stopped.
afterEach(() => player?.stop());

/** Two points, 111 metres apart, in Google's format. */
const road = "ozneA_ek_SgE?";

test("the courier of an order rides along the road, and is not asked for too often", async () => {
  const onLocationInitiated = jest.fn();
  answer(start);
  play(orderPlayback, { onLocationInitiated });
  await pass(0);
  expect(shown).toEqual([{ latitude: 11.55, longitude: 104.92, bearing: 90, time: 1 }]);
  expect(onLocationInitiated).toHaveBeenCalledTimes(1);

  answer(north(0.001));
  askRoad.mockResolvedValue({ data: { routes: [{ geometry: road, distance: 111 }] } });
  // The pause of 7 seconds runs from the first fix, so at 6.9 nothing new has been asked.
  await pass(6900);
  expect(ask).toHaveBeenCalledTimes(1);
  await pass(6900);
  expect(ask).toHaveBeenCalledTimes(2);
  // 111 metres in steps of 1.5 make about 75 points. Each shows for a second divided by those
  // behind it, so the last appears after some five seconds.
  expect(shown.length).toBeGreaterThan(70);
  expect(shown.at(-1)).toMatchObject({ latitude: expect.closeTo(11.551, 5), bearing: 0, time: 1 });

  // A short hop needs no road.
  answer(north(0.0012, { is_moving: false }));
  // The clock goes from 13.8 to 14 seconds, when the third question is due. The driver now stands,
  // so the fourth comes 10 seconds later, at 24.
  await pass(200);
  expect(ask).toHaveBeenCalledTimes(3);
  expect(askRoad).toHaveBeenCalledTimes(1);
  await pass(9900);
  expect(ask).toHaveBeenCalledTimes(3);
  await pass(200);
  expect(ask).toHaveBeenCalledTimes(4);
});

test("a long way round, a failed road and a return to the app place the driver directly", async () => {
  answer(start);
  play();
  await pass(0);
  // The fixes are 33 metres apart but the road has 111, more than 2.5 times as much.
  askRoad.mockResolvedValueOnce({ data: { routes: [{ geometry: road, distance: 111 }] } });
  answer(north(0.0003));
  await pass(7000);
  expect(shown).toHaveLength(2);
  askRoad.mockRejectedValueOnce(new Error("no road"));
  answer(north(0.01));
  await pass(7000);
  expect(shown).toHaveLength(3);

  // With the last fix forgotten, the next one is placed as if it were the first, and no road is
  // asked for.
  player!.forget();
  answer(north(0.02));
  await pass(7000);
  expect(shown).toHaveLength(4);
  expect(askRoad).toHaveBeenCalledTimes(2);
});

test("a position at zero is not kept, nor does it count as the first", async () => {
  const onLocationInitiated = jest.fn();
  const onMissing = jest.fn();
  answer({ latitude: 0, longitude: 0 });
  play(orderPlayback, { onLocationInitiated, onMissing });
  await pass(0);
  expect(onLocationInitiated).not.toHaveBeenCalled();
  answer();
  // A position at zero still brings the usual pause of 7 seconds, while an empty answer brings one
  // of 5.
  await pass(7000);
  expect(onMissing).toHaveBeenCalledTimes(1);
  answer(start);
  await pass(5000);
  expect(onLocationInitiated).toHaveBeenCalledWith(start);
  expect(shown).toHaveLength(1);
});

// Each time is the pause of 1, 4 or 6 seconds plus the 200 milliseconds for which the point shows,
// since the pause starts only after that.
test.each([
  ["moving without a known speed", { is_moving: true }, 1200],
  ["slow", { is_moving: true, speed: 5 }, 4200],
  ["standing", { is_moving: false }, 6200],
])("a taxi that is %s is asked for again in time", async (_, state, ms) => {
  answer({ ...start, ...state });
  play(directTripPlayback);
  await pass(ms - 10);
  expect(ask).toHaveBeenCalledTimes(1);
  await pass(20);
  expect(ask).toHaveBeenCalledTimes(2);
});

test("a taxi is tried again faster than an order's courier, and jumps after a long silence", async () => {
  answer({ ...start, is_moving: true });
  play(tripPlayback);
  await pass(0);
  ask.mockRejectedValue(new Error("offline"));
  // The second question fails at 1.2 seconds. The first failure waits 0 milliseconds, so the third
  // follows at once, and the next waits a second.
  await pass(1210);
  expect(ask).toHaveBeenCalledTimes(3);
  await pass(1000);
  expect(ask).toHaveBeenCalledTimes(4);
  // Further failures wait 2, 3, 4 and 5 seconds, so the good answer comes after about 16, well
  // over the 10 after which the last fix is forgotten.
  await pass(12_000);
  answer(north(0.001));
  await pass(10_000);
  expect(shown[1]?.latitude).toBe(11.551);
  expect(askTaxiRoad).not.toHaveBeenCalled();
});

test("nothing is asked or shown once the screen has gone", async () => {
  answer(start);
  play();
  // The first question has already gone out, and its answer is dropped when it arrives.
  player!.stop();
  await pass(30_000);
  expect(ask).toHaveBeenCalledTimes(1);
  expect(shown).toEqual([]);
});
