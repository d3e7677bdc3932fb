// Some browsers refuse a site its storage, and throw at the first look. The app then runs all the
// same, and forgets when its page closes.
try {
  localStorage.getItem("");
} catch {
  const values = new Map<string, string>();
  const value: Storage = {
    getItem: (key) => values.get(key) ?? null,
    setItem: (key, text) => void values.set(key, text),
    removeItem: (key) => void values.delete(key),
    clear: () => values.clear(),
    key: (index) => [...values.keys()][index] ?? null,
    get length() {
      return values.size;
    },
  };
  Object.defineProperty(globalThis, "localStorage", { value });
}
