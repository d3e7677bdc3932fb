/*
 * Writes an amount as taken off, without rounding: 2.5 becomes "- $ 2.5".
 */
import { TextProximaSoft } from "./TextProximaSoft";

export const DiscountLabel = ({ amount }: { amount: string | number }) => (
  <TextProximaSoft className="text-right font-bold text-destructive">{`- $ ${amount}`}</TextProximaSoft>
);
