import dayjs from "dayjs";

/** "TODAY", "TOMORROW" or "Mon-04-Jan", and the time or "ASAP". */
export function describeDate(date?: string | number | Date | null, now = dayjs()) {
  if (date == null) return { day: "TODAY", time: "ASAP" };
  const at = dayjs(date);
  const time = at.format("hh:mm A");
  if (at.isSame(now, "day")) return { day: "TODAY", time };
  if (at.isSame(now.add(1, "day"), "day")) return { day: "TOMORROW", time };
  return { day: at.format("ddd-DD-MMM"), time };
}
