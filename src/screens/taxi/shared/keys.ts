/** The taxi's query keys. */
export const taxiKeys = {
  activeTrip: ["queryActiveTaxiTrip"],
  stands: ["get-taxi-stands"],
  suggestLocation: (locationType?: string) => ["querySuggestLocation", locationType],
};
