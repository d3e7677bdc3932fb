/*
 * Checks how stored dates are read, how many days a month has, when a changed date loses its day,
 * and which years are offered.
 */
import { changeDate, generateYears, getBirthDate, onGetMaxDaysInMonth } from "./birthDate";

test("a stored date is read without its leading zeros, and a broken one part by part", () => {
  expect(getBirthDate("1990-03-07")).toEqual({ year: "1990", month: "3", day: "7" });
  // "x" isn't a number and the day is absent, so both become blank while the year is kept.
  expect(getBirthDate("1990-x")).toEqual({ year: "1990", month: "", day: "" });
  expect(getBirthDate(null)).toEqual({ year: "", month: "", day: "" });
});

test("a month has its days, and a day that it lacks is cleared", () => {
  const days = (year: string, month: string) => onGetMaxDaysInMonth({ year, month });
  expect([days("2024", "2"), days("2023", "2"), days("", "2"), days("", "")]).toEqual([
    29, 28, 28, 31,
  ]);
  // February 2024 ends on the 29th, so day 31 is cleared, while March keeps it.
  const date = { year: "2024", month: "1", day: "31" };
  expect(changeDate(date, { month: "2" })).toEqual({ year: "2024", month: "2", day: "" });
  expect(changeDate(date, { month: "3" }).day).toBe("31");
  expect(generateYears(2026)).toHaveLength(80);
  // Eighty years counted down from 2026 end at 2026 - 79 = 1947.
  expect(generateYears(2026).at(-1)).toBe("1947");
});
