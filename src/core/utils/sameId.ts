/** The server, links and push messages write one and the same id as a number or as text. */
export type Id = number | string;

/** Whether two ids name the same thing. A missing id names nothing. */
export const sameId = (one: Id | null | undefined, other: Id | null | undefined) =>
  one != null && other != null && String(one) === String(other);
