/*
 * Answers which special areas surround a point, with the outline of each and the points where
 * taxis stop. The seed works the areas out from a table of metres around a middle, and requests
 * only read them.
 */
import { number, read } from "../answers";
import { feature } from "../Backend";
import { distance, place, type Position } from "../world";

/** Metres from an area's middle to its edge, and where taxis stop around it. */
const areas: [name: string, size: number, stops: [north: number, east: number][]][] = [
  [
    "Central Market",
    160,
    [
      [95, 0],
      [0, 100],
      [-95, 10],
      [5, -100],
    ],
  ],
  [
    "AEON Mall 1",
    180,
    [
      [110, -30],
      [20, 120],
      [-100, -60],
    ],
  ],
  [
    "Phnom Penh Airport",
    420,
    [
      [60, 180],
      [-20, 210],
    ],
  ],
  [
    "Royal Palace",
    170,
    [
      [100, 60],
      [-90, 80],
    ],
  ],
  [
    "Russian Market",
    140,
    [
      [80, 0],
      [0, 85],
      [-80, -15],
    ],
  ],
  [
    "Railway Station",
    130,
    [
      [-60, 10],
      [-50, 70],
    ],
  ],
  [
    "Olympic Stadium",
    260,
    [
      [0, 180],
      [150, 20],
      [-160, -20],
    ],
  ],
  [
    "Wat Phnom",
    150,
    [
      [-90, 0],
      [10, 90],
    ],
  ],
];

/**
 * Metres in a degree of latitude and, below, of longitude. The second fits only places near the
 * latitude of these areas.
 */
const metresNorth = 110_600;
const metresEast = 109_100;
const corners = 12;

const beside = ({ latitude, longitude }: Position, north: number, east: number) => ({
  latitude: latitude + north / metresNorth,
  longitude: longitude + east / metresEast,
});

/** Places where taxis may only stop at certain points. */
export default feature({
  seed: () =>
    areas.map(([name, size, stops]) => {
      const middle = place(name);
      return {
        name,
        middle,
        size,
        geofence: Array.from({ length: corners }, (_, corner) => {
          // Corner 0 lies due north and corner 3 due east, with 30 degrees between neighbours. The
          // first corner isn't repeated at the end.
          const turn = (corner / corners) * 2 * Math.PI;
          return beside(middle, size * Math.cos(turn), size * Math.sin(turn));
        }),
        locations: stops.map(([north, east]) => beside(middle, north, east)),
      };
    }),

  start({ api }, list) {
    api.get("/customer/taxi/suggest/location", async (c) => {
      const point = await read(c, { latitude: number, longitude: number });
      // The sides of a twelve-cornered ring come as near to the middle as 0.966 of the size, so
      // 0.97 stays close to the drawn outline. For a size of 160 the limit is 155.2 metres. Areas
      // that overlap are all returned.
      const around = list.filter(({ middle, size }) => distance(middle, point) < size * 0.97);
      return c.json({
        data: around.map(({ name, geofence, locations }) => ({ name, geofence, locations })),
      });
    });
  },
});
