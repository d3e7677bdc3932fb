const state = { back_from_consent: false };

/** Marks that one screen leaves for another, for as long as the app runs. */
export const quickState = {
  getState: () => state,
  setState: (fields: Partial<typeof state>) => void Object.assign(state, fields),
};
