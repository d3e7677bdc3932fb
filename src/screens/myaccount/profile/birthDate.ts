/** As the form holds it: digits, or "" for what isn't chosen. */
export interface BirthDate {
  year: string;
  month: string;
  day: string;
}

const digits = (text?: string) => (Number(text) ? String(Number(text)) : "");

export function getBirthDate(text?: string | null): BirthDate {
  const [year, month, day] = (text ?? "").split("-");
  return { year: digits(year), month: digits(month), day: digits(day) };
}

/** As it is saved: whole, or not at all. */
export const toText = ({ year, month, day }: BirthDate) =>
  year && month && day ? `${year}-${month}-${day}` : undefined;

export const isHalfFilled = (date: BirthDate) =>
  !toText(date) && Object.values(date).some((part) => part !== "");

/** An absent month has 31 days. Without a year, February has 28. */
export const onGetMaxDaysInMonth = ({ year, month }: Pick<BirthDate, "year" | "month">) =>
  month ? new Date(Number(year) || 1901, Number(month), 0).getDate() : 31;

/** A day that the month doesn't have is cleared, and never moved. */
export function changeDate(date: BirthDate, change: Partial<BirthDate>): BirthDate {
  const next = { ...date, ...change };
  return Number(next.day) > onGetMaxDaysInMonth(next) ? { ...next, day: "" } : next;
}

const upTo = (last: number) => Array.from({ length: last }, (_, index) => String(index + 1));

export const generateYears = (now = new Date().getFullYear()) =>
  Array.from({ length: 80 }, (_, index) => String(now - index));
export const generateMonths = () => upTo(12);
export const generateDays = upTo;
