import dayjs from "dayjs";

import type { ScheduleDay } from "@/screens/store/shared/estimation";

// Times are epoch milliseconds, each the start of a slot.

export interface OfferedDay {
  /** A translation key, or the server's own title. */
  title: string;
  times: number[];
  /** How long a slot is. Without it only its start is told. */
  minutes?: number;
}

const quarter = 15;
const positive = (minutes?: number | null) => (minutes && minutes > 0 ? minutes : undefined);

/** A time that is a multiple already moves on by a whole one. */
const moveOn = (time: dayjs.Dayjs, multiple: number) =>
  time.add(multiple - (time.minute() % multiple), "minute");

/** At a fixed step of minutes. The last one counts only if it is on a step. */
export function timesBetween(first: dayjs.ConfigType, last: number, step: number) {
  const times: number[] = [];
  const [start, stepMs] = [dayjs(first).valueOf(), Math.max(1, step) * 60_000];
  for (let time = start; time <= last; time += stepMs) times.push(time);
  return times;
}

/** What a day of the estimate offers. Only the server knows when that is over. */
export function timesOfDay({ min, max, except_time, proximityMn, stepMn }: ScheduleDay) {
  if (!min || !max || !except_time) return [];
  const first = dayjs(min);
  const start = first.minute() === 0 ? first : moveOn(first, positive(proximityMn) ?? quarter);
  return timesBetween(start, max, positive(stepMn) ?? quarter).filter(
    (time) => !except_time.some((range) => range.min <= time && time <= range.max),
  );
}

/** The days of an estimate, with "as soon as possible" for the one that is today. */
export function offeredDays(schedules: ScheduleDay[]): OfferedDay[] {
  const days = schedules.map((day) => ({
    title: day.title,
    times: timesOfDay(day),
    minutes: positive(day.proximityMn),
  }));
  const [today, ...later] = days;
  if (!today || !schedules[0]?.isToday) return days;
  return [{ title: "asap", times: [] }, ...(today.times.length ? days : later)];
}

/** Without those that are over before they begin. */
export const selectableDays = (schedules: ScheduleDay[] = []) =>
  schedules.filter(({ min, max }) => !min || min !== max);

/** Whether a closed store can still be ordered from: on one of these days it has a time left. */
export const hasTimes = (days: ScheduleDay[]) => days.some((day) => timesOfDay(day).length > 0);

const lastOf = (day: dayjs.Dayjs) => day.startOf("day").hour(22).valueOf();

/** The days of a service without opening hours: from some minutes after now, and from 7:30 tomorrow. */
export function fixedDays(nextMins: number, now = dayjs()): OfferedDay[] {
  const earliest = moveOn(now.add(nextMins, "minute"), quarter).startOf("minute");
  const tomorrow = now.add(1, "day").startOf("day").add(7.5, "hour");
  const isToday = earliest.isSame(now, "day");
  const minutes = quarter;
  return [
    { title: "asap", times: [] },
    {
      title: "later_today",
      times: isToday ? timesBetween(earliest, lastOf(now), quarter) : [],
      minutes,
    },
    { title: "tomorrow", times: timesBetween(tomorrow, lastOf(tomorrow), quarter), minutes },
  ];
}

/** "11:15 AM - 11:30 AM", in the language of the app. */
export const formatSlot = (time: number, minutes?: number) =>
  [dayjs(time), ...(minutes ? [dayjs(time).add(minutes, "minute")] : [])]
    .map((moment) => moment.format("hh:mm A"))
    .join(" - ");
