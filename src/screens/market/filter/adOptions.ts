import { COMMERCIAL, STATUS, TYPE } from "../parts/MarketPost";

const toOptions = (names: readonly string[]) =>
  names.map((name) => ({ value: name.toLowerCase(), label: name }));

// What the editor and the filters let people choose.

export const types = toOptions(TYPE);
export const states = toOptions(STATUS);
export const kinds: { value: string; label: string }[] = COMMERCIAL.map(({ key, name }) => ({
  value: key,
  label: name,
}));
