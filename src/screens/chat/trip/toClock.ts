/** 65 seconds are "1:05". */
export function toClock(seconds: number) {
  // Rounded before it is split: 59.6 gives "1:00", not "0:60".
  const whole = Math.round(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, "0")}`;
}
