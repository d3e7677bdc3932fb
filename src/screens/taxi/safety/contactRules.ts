const longEnough = 4;

export const nameError = (name: string) => name.length < longEnough && "Contact name min 4";

/**
 * Groups of two to four digits, and two of three or four at the end, with any blanks and hyphens
 * between them. It is counted instead of matched: a pattern within a pattern could take for ever.
 */
export function isPhone(text: string) {
  const plain = text.replace(/[+().]/g, "");
  if (!/^[\d -]+$/.test(plain)) return false;
  const runs = plain.split(/[ -]+/).map(({ length }) => length);
  const last = runs.pop() ?? 0;
  // A run of six holds both of the last groups; a shorter one only the very last.
  const hasEnd = last >= 6 || ((last === 3 || last === 4) && (runs.pop() ?? 0) >= 3);
  return hasEnd && runs.every((length) => length >= 2);
}

export const phoneError = (phone: string) => !isPhone(phone) && "Phone number is not valid";
