/*
 * Derives taxi stands from the famous sights, markets and travel places when the state is seeded,
 * and sends them unchanged. Each address is looked up for the shifted position, so it fits the
 * stand and not the landmark's own point.
 */
import { feature } from "../Backend";
import { describe } from "../city/addresses";
import { landmarks } from "../city/landmarks";

export default feature({
  seed: ({ pictures }) => ({
    pin_image: pictures.icon("🛺"),
    locations: landmarks
      .filter(({ kind, isFamous }) => isFamous && ["sight", "market", "travel"].includes(kind))
      .map(({ at: [latitude, longitude] }) => {
        // A few steps beside the entrance.
        const place = { latitude: latitude + 0.0003, longitude: longitude + 0.0004 };
        const { formatted_address } = describe([place.latitude, place.longitude], "en");
        return { ...place, address: formatted_address };
      }),
  }),

  start({ api }, stands) {
    api.get("/customer/taxi/stand", (c) => c.json({ data: stands }));
  },
});
