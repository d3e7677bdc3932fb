/*
 * Checks the slot arithmetic with fixed clock times: which slots a day of an estimate offers, when
 * "asap" is put in front, and what the fixed days give at different hours. Expected times are
 * written as "HH:mm" and go through dayjs in local time both ways, so the results don't depend on
 * the time zone.
 */
import dayjs from "dayjs";

import type { ScheduleDay } from "@/screens/store/shared/estimation";

import { fixedDays, formatSlot, hasTimes, offeredDays, timesOfDay } from "./scheduleTimes";

const at = (time: string, day = 4) => dayjs(`2027-01-0${day}T${time}`).valueOf();
const clock = (times: number[]) => times.map((time) => dayjs(time).format("HH:mm"));
/**
 * Without `proximityMn` and `stepMn` both fall back to a quarter of an hour.
 */
const day = (min: string, max: string, more: Partial<ScheduleDay> = {}): ScheduleDay => ({
  title: "Monday",
  isToday: true,
  min: at(min),
  max: at(max),
  except_time: [],
  ...more,
});
/**
 * Both ends are excluded too: a range from 10:15 to 10:30 takes out both of those slots.
 */
const except = (min: string, max: string) => ({ except_time: [{ min: at(min), max: at(max) }] });

// 10:30 is already on a quarter and still moves on to 10:45. With a step of 30 minutes 11:15
// follows, and 11:45 would be past 11:20.
test.each<[string, ScheduleDay, string[]]>([
  ["up to its last", day("09:50", "10:40"), ["10:00", "10:15", "10:30"]],
  ["without the excluded", day("09:50", "10:40", except("10:15", "10:30")), ["10:00"]],
  ["from the next multiple", day("10:30", "11:20", { stepMn: 30 }), ["10:45", "11:15"]],
  ["from a full hour", day("10:00", "10:15", { proximityMn: -1, stepMn: 0 }), ["10:00", "10:15"]],
  ["where it has an end", day("10:00", "11:00", { max: 0 }), []],
  ["where it says what is excluded", day("10:00", "11:00", { except_time: null }), []],
])("a day offers its times %s", (_, offered, times) => {
  expect(clock(timesOfDay(offered))).toEqual(times);
});

test("today can also be as soon as possible, and only that when its times are over", () => {
  const later = day("10:00", "10:00", { title: "Tuesday", isToday: false });
  const titles = (...days: ScheduleDay[]) => offeredDays(days).map(({ title }) => title);
  expect(titles(day("10:00", "11:00"), later)).toEqual(["asap", "Monday", "Tuesday"]);
  expect(titles(day("10:00", "11:00", except("09:00", "12:00")), later)).toEqual([
    "asap",
    "Tuesday",
  ]);
  // The first day isn't today, so no "asap" is put in front.
  expect(titles(later)).toEqual(["Tuesday"]);
});

test("a closed store without a time left on any day takes no order", () => {
  const full = day("10:00", "11:00", except("09:00", "12:00"));
  expect([hasTimes([full]), hasTimes([full, day("10:00", "11:00")])]).toEqual([false, true]);
});

// At 10:07:20, 60 minutes ahead is 11:07:20, which moves on to 11:15. From there to 22:00 are 43
// quarters, so 44 slots with both ends. From 21:05 the earliest is 22:15, past the last slot, and
// from 23:20 it is already the next day.
test.each<[string, number, number, string | undefined]>([
  ["10:07:20", 60, 44, "11:15"],
  ["10:00:40", 60, 44, "11:15"],
  ["10:00:30", 24, 47, "10:30"],
  ["20:50:00", 60, 1, "22:00"],
  ["21:05:00", 60, 0, undefined],
  ["23:20:00", 60, 0, undefined],
])("at %s, %d minutes ahead, a parcel has %d times left today", (now, ahead, count, first) => {
  const [, today, tomorrow] = fixedDays(ahead, dayjs(at(now)));
  expect(today?.times).toHaveLength(count);
  expect(clock(today?.times ?? [])[0]).toBe(first);
  // From 7:30 to 22:00 are 58 quarters, so 59 slots, whatever the time is now.
  expect(tomorrow?.times).toHaveLength(59);
  expect(clock(tomorrow?.times ?? [])).toEqual(expect.arrayContaining(["07:30", "22:00"]));
});

test("a slot tells its end where it has one", () => {
  expect([formatSlot(at("11:15"), 15), formatSlot(at("11:15"))]).toEqual([
    "11:15 AM - 11:30 AM",
    "11:15 AM",
  ]);
});
