// In place of a module whose exports nobody uses here.
export {};
