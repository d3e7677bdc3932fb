/**
 * Servers write a yes as true, 1, "1" or another text, and a no as false, 0, "0" or "false". `isSet`
 * reads both.
 */
export type Flag = boolean | number | string | null;

export const isSet = (flag: unknown) => !!flag && flag !== "0" && flag !== "false";

/** What is absent stays absent. */
export const readFlag = (flag: unknown) => (flag == null ? undefined : isSet(flag));

/** For a record that holds nothing but flags. */
export const readFlags = <Flags extends object>(flags?: Flags | null) =>
  Object.fromEntries(
    Object.entries(flags ?? {}).map(([name, flag]) => [name, isSet(flag)]),
  ) as Partial<Record<keyof Flags, boolean>>;

/** For the flags among a record's other fields. What is absent stays absent. */
export const withReadFlags = <Record extends object>(
  record: Record,
  names: readonly (keyof Record)[],
): Record => ({
  ...record,
  ...Object.fromEntries(names.map((name) => [name, readFlag(record[name])])),
});
