interface AmountRules {
  /** 0 for whole amounts only. */
  decimals?: number;
  max?: number;
}

/**
 * What an amount field holds after an edit, or undefined when it refuses the edit. The text stays as
 * it was typed ("12." on the way to "12.5"), with "." for the decimal point that "," stands for too.
 */
export function acceptAmount(text: string, { decimals = 2, max = Infinity }: AmountRules = {}) {
  const parts = /^(\d*)(\.?)(\d*)$/.exec(text.trim().replaceAll(",", "."));
  if (!parts) return undefined;
  const [, whole, point, cents = ""] = parts;
  // The point stays in the field, or the next digits of "12.75" would join the 12.
  if (decimals === 0) return Number(whole) > max ? undefined : `${whole}${point}`;
  const amount = `${whole}${point}${cents}`;
  return cents.length > decimals || Number(amount) > max ? undefined : amount;
}

/** The number that an amount field holds; 0 when it is empty. */
export const toAmount = (text: string) => Number(text) || 0;

/** A number of the server's, which may come as text such as "1,250.50". Nothing for what is none. */
export function toNumber(value: unknown) {
  const text = typeof value === "string" ? value.replaceAll(",", "").trim() : value;
  const number = typeof text === "string" && text ? Number(text) : text;
  return typeof number === "number" && Number.isFinite(number) ? number : undefined;
}

/** The same where nothing counts as 0, such as a balance, points or a stock. */
export const numberOrZero = (value: unknown) => toNumber(value) ?? 0;

/** Whether there is anything to pay or to show. Zeros come as numbers and as texts such as "0.00". */
export const isNonZero = <Amount extends number | string>(
  amount?: Amount | null,
): amount is Amount => !!amount && toNumber(amount) !== 0;
