/** An amount of dollars as people pay it, without the traces of binary fractions. */
export const toCents = (amount: number) => Math.round(amount * 100) / 100;

export const sum = (amounts: number[]) =>
  toCents(amounts.reduce((total, amount) => total + amount, 0));

/** As answers write it: "4.50". */
export const money = (amount: number) => amount.toFixed(2);
