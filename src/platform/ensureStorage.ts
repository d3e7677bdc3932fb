// Phones always have a storage.
export {};
