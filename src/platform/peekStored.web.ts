/**
 * Calls onValue before it returns, with null for a missing key.
 */
export const peekStored = (key: string, onValue: (value: string | null) => void) =>
  onValue(localStorage.getItem(key));
