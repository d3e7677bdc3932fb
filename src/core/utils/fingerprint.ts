/** Tells texts apart without keeping them (cyrb53, 53 bits). It protects nothing. */
export function fingerprint(text: string): string {
  let high = 0xdeadbeef;
  let low = 0x41c6ce57;
  for (let index = 0; index < text.length; index++) {
    const code = text.charCodeAt(index);
    high = Math.imul(high ^ code, 2654435761);
    low = Math.imul(low ^ code, 1597334677);
  }
  high = Math.imul(high ^ (high >>> 16), 2246822507) ^ Math.imul(low ^ (low >>> 13), 3266489909);
  low = Math.imul(low ^ (low >>> 16), 2246822507) ^ Math.imul(high ^ (high >>> 13), 3266489909);
  // The low 21 bits of `low` go above the 32 of `high`: 53 bits, the most that a number holds
  // exactly. `>>> 0` makes `high` unsigned, as the steps before give signed results.
  return (2 ** 32 * (2097151 & low) + (high >>> 0)).toString(36);
}
