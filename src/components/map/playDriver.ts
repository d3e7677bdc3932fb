import { type DriverLocation, getCurrentLocationByChannel } from "@/core/api/TrackingApi";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";

import type { DriverPoint } from "./DriverMarker";
import { type FindWay, findOrderWay, findTripWay, toPoint } from "./driverWay";

export interface PlaybackSettings {
  findWay: FindWay;
  /** All times are in milliseconds. This one is between a fix and the next question. */
  pause(fix: DriverLocation): number;
  pauseAfterFailure(failures: number): number;
  /** The next question waits until fewer points than this are left to play. */
  refillBelow?: number;
  /** After such a silence the driver appears at the new place, instead of driving there. */
  forgetAfter?: number;
  /** How long a point shows while so many wait behind it. */
  tick(waiting: number): number;
}

/** For the courier of an order. */
export const orderPlayback: PlaybackSettings = {
  findWay: findOrderWay,
  pause: ({ is_moving }) => (is_moving === false ? 10_000 : 7000),
  pauseAfterFailure: () => 5000,
  tick: (waiting) => 1000 / (waiting || 1),
};

/** For the taxi of a running trip. */
export const tripPlayback: PlaybackSettings = {
  findWay: findTripWay,
  pause({ is_moving, speed }) {
    if (!is_moving) return 6000;
    return speed != null && speed < 10 ? 4000 : 1000;
  },
  pauseAfterFailure: (failures) => Math.min((failures - 1) * 1000, 10_000),
  refillBelow: 10,
  forgetAfter: 10_000,
  tick: (waiting) => (waiting <= 5 ? 200 : 1000 / waiting),
};

/** The same, with the taxi placed on each fix as it comes. */
export const directTripPlayback: PlaybackSettings = {
  ...tripPlayback,
  findWay: async (_, to) => [toPoint(to)],
};

export interface PlaybackEvents {
  /** Each point at the moment when it is to show. */
  onMove?(point: DriverPoint): void;
  /** Each fix as the service gives it. */
  onLocationFetched?(fix: DriverLocation): void;
  /** The first fix, and the first after each time in the background. */
  onLocationInitiated?(fix: DriverLocation): void;
  /** The service knows of no position. */
  onMissing?(): void;
}

const emptyPause = 5000;

/** Asks for a driver's fixes again and again, and plays the way between them point by point. */
export function playDriver(channel: Id, settings: PlaybackSettings, events: PlaybackEvents) {
  let isStopped = false;
  let last: DriverLocation | undefined;
  let waiting: DriverPoint[] = [];
  let isPlaying = false;
  let failures = 0;
  let answeredAt = Date.now();
  /** How long to wait with the next question, once few enough points are left. */
  let pause: number | undefined;
  let question: ReturnType<typeof setTimeout>;

  const askIn = (ms: number) => {
    question = setTimeout(() => void ask(), ms);
  };

  const forget = () => {
    last = undefined;
    waiting = [];
  };

  const askWhenFewWait = () => {
    if (pause === undefined || waiting.length >= (settings.refillBelow ?? Infinity)) return;
    askIn(pause);
    pause = undefined;
  };

  function play() {
    const point = waiting.shift();
    if (!point) return;
    isPlaying = true;
    setTimeout(() => {
      isPlaying = false;
      if (isStopped) return;
      play();
      askWhenFewWait();
    }, settings.tick(waiting.length));
    events.onMove?.(point);
  }

  async function take(fix: DriverLocation) {
    if (!last) events.onLocationInitiated?.(fix);
    events.onLocationFetched?.(fix);
    const from = last;
    const way = from ? await settings.findWay(from, fix) : [toPoint(fix)];
    // The app may have been in the background meanwhile.
    waiting.push(...(last === from ? way : [toPoint(fix)]));
    last = fix;
  }

  async function ask() {
    try {
      const { locations } = await getCurrentLocationByChannel({ channel });
      if (isStopped) return;
      failures = 0;
      const { forgetAfter = Infinity } = settings;
      if (Date.now() - answeredAt > forgetAfter) forget();
      answeredAt = Date.now();
      const fix = locations?.[0];
      if (!fix) {
        events.onMissing?.();
        return askIn(emptyPause);
      }
      if (pointOf(fix)) await take(fix);
      if (isStopped) return;
      if (!isPlaying) play();
      pause = settings.pause(fix);
      // While points are still playing, the next request follows the one that shows now.
      if (!isPlaying || !settings.refillBelow) askWhenFewWait();
    } catch {
      if (!isStopped) askIn(settings.pauseAfterFailure(++failures));
    }
  }

  void ask();
  return {
    forget,
    stop() {
      isStopped = true;
      clearTimeout(question);
    },
  };
}
