/** Digits, and what people write between them. */
export const acceptDollars = (text: string) => text.replace(/[^\d.,]/g, "");

/**
 * The whole dollars that a text means. A point and what follows it are ignored, and so is what follows
 * a comma, unless commas part the thousands: "1,000" is a thousand.
 */
export function readDollars(text: string) {
  const [beforePoint = ""] = text.split(".");
  const whole = /^\d{1,3}(,\d{3})+$/.test(beforePoint)
    ? beforePoint.replaceAll(",", "")
    : beforePoint.split(",")[0];
  return Number(whole) || 0;
}
