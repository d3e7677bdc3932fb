/*
 * Serves a fixed list of taxi stands, which the seed derives from the famous landmarks of the
 * kinds market and travel. Ids count from 1 in the order of the filtered landmarks, so they shift
 * when that list changes.
 */
import { feature } from "../Backend";
import { landmarks } from "../city/landmarks";
import { place } from "../world";

export default feature({
  seed: ({ pictures }) => ({
    pin_image: pictures.icon("🚏"),
    locations: landmarks
      .filter(({ kind, isFamous }) => isFamous && ["market", "travel"].includes(kind))
      .map(({ name }, index) => {
        const { latitude, longitude, address } = place(name);
        // A few steps beside the entrance.
        return {
          id: index + 1,
          latitude: latitude + 0.0003,
          longitude: longitude + 0.0004,
          address,
        };
      }),
  }),

  start({ api }, stands) {
    api.get("/customer/taxi/stand", (c) => c.json({ data: stands }));
  },
});
