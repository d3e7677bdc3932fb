/** An amount of dollars as people pay it, without the traces of binary fractions. */
export const toCents = (amount: number) => Math.round(amount * 100) / 100;
