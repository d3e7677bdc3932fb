/** Marks that one screen leaves for another, for as long as the app runs. */
let state = { back_from_consent: false };

export const quickState = {
  getState: () => state,
  setState(fields: Partial<typeof state>) {
    state = { ...state, ...fields };
  },
};
