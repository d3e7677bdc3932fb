// A phone has the app open only once.
export {};
