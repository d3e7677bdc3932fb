/*
 * Builds the deliveries that exist at the start, from a short table of what was sent, by whom and
 * how long ago. `toDelivery` turns each row into a full delivery: it fills in the defaults, looks
 * up places and people, and derives every time from the clock's present moment. The row's position
 * gives the delivery its number, and the number in turn gives the keys of its stops and, for most
 * vehicles, its driver.
 */
import { fullName } from "../Accounts";
import { type Clock, day, minute } from "../Clock";
import { drivers, people, place } from "../world";
import type { Delivery, Drop, Status, Stop } from "./Delivery";

/**
 * Joins a known place and a known person into a stop without its key. The first name must be in
 * `people`: otherwise `person` is undefined and this throws while the deliveries are being made.
 */
const at = (where: string, firstName: string): Omit<Stop, "key"> => {
  const person = people.find(({ first_name }) => first_name === firstName)!;
  const { latitude, longitude, address, address_km } = place(where);
  return {
    latitude,
    longitude,
    address,
    address_km,
    name: fullName(person),
    phone: `0${person.phone}`,
  };
};

/**
 * What a row says of a drop: any field of the finished drop, plus the place and the first name to
 * look up. Both are taken out before the rest is copied.
 */
type PastDrop = Partial<Drop> & { where?: string; to?: string };

interface Past {
  status: Status;
  /**
   * Counted back from the clock, so the deliveries keep their age whenever the server starts.
   */
  minutesAgo: number;
  /**
   * Left out, it is 11, the motorbike.
   */
  vehicleId?: number;
  /**
   * Left out, the pickup is at `home`.
   */
  from?: string;
  drops: PastDrop[];
  /**
   * Copied over the finished delivery last, so it can replace whatever was derived.
   */
  more?: Partial<Delivery>;
}

const home = "Independence Monument";
const shop = "Russian Market";

const wedding: PastDrop[] = [
  { where: "Toul Sleng Museum", to: "Bopha", package_type_id: 1, note: "Wedding invitation" },
  { where: "Olympic Stadium", to: "Visal", package_type_id: 1, note: "Wedding invitation" },
  { where: "Riverside Park", to: "Chenda", package_type_id: 1, note: "Wedding invitation" },
];

/** The oldest first, so that they are numbered as they came. */
const past: Past[] = [
  { status: "Finished", minutesAgo: 61 * 24 * 60, drops: wedding, more: { rating: 5 } },
  {
    status: "Finished",
    minutesAgo: 48 * 24 * 60,
    from: shop,
    drops: [{ where: "Central Market", to: "Dara", package_type_id: 3, isPaidBySender: false }],
    more: { rating: 4, comment: "Quick and friendly" },
  },
  {
    status: "Canceled",
    minutesAgo: 40 * 24 * 60,
    drops: [{ where: "Wat Phnom", to: "Ratana", package_type_id: 5 }],
  },
  {
    status: "Finished",
    minutesAgo: 33 * 24 * 60,
    vehicleId: 13,
    from: "AEON Mall 1",
    drops: [{ where: home, to: "Sophea", package_type_id: 8, additional: [4, 5] }],
  },
  ...["Thida", "Monika", "Phearum", "Leakhena", "Makara"].map((to, index): Past => ({
    status: "Finished",
    minutesAgo: (30 - index * 4) * 24 * 60,
    from: shop,
    drops: [
      {
        where: ["Old Market", "Wat Botum", "Koh Pich Convention Centre", "Depo Market", home][
          index
        ],
        to,
        package_type_id: 3,
        collect_amount: 12 + index * 9,
      },
    ],
    more: { rating: 5 },
  })),
  {
    status: "Finished",
    minutesAgo: 3 * 24 * 60,
    drops: [
      {
        where: "Royal Palace",
        to: "Phearum",
        package_type_id: 1,
        note: "Contract, two copies",
        additional: [3],
      },
      { isReturn: true, remark: "Please bring the signed copy back" },
    ],
  },
  {
    status: "Finished",
    minutesAgo: 26 * 60,
    vehicleId: 12,
    from: shop,
    drops: [
      {
        where: "Chaktomuk Hall",
        to: "Bopha",
        package_type_id: 5,
        additional: [1],
        collect_amount: 35,
      },
      {
        where: "Wat Langka",
        to: "Sreyleak",
        package_type_id: 6,
        additional: [1],
        isPaidBySender: false,
      },
    ],
  },
  {
    status: "Pending Location",
    minutesAgo: 50,
    drops: [
      { to: "Sreyleak", package_type_id: 6, note: "Birthday cake, keep it level", isLater: true },
    ],
  },
  {
    status: "delivering",
    minutesAgo: 24,
    from: shop,
    drops: [
      { where: "Boeung Keng Kang Market", to: "Dara", package_type_id: 4 },
      { where: "National Museum", to: "Monika", package_type_id: 3, collect_amount: 18.5 },
    ],
  },
];

/**
 * Turns one row into a delivery. `now` is passed in so that every row counts back from the same
 * moment.
 */
function toDelivery(
  { status, minutesAgo, vehicleId = 11, from = home, ...one }: Past,
  index: number,
  now: number,
) {
  // Numbers start at 1, so a row put in the middle moves the numbers, keys and possibly the
  // drivers of those after it.
  const request_id = index + 1;
  const requestedAt = now - minutesAgo * minute;
  // Canceled deliveries and those waiting for a location get neither driver nor times of
  // acceptance and arrival.
  const isUnderWay = status === "Finished" || status === "delivering";
  const pickup: Stop = { ...at(from, "Sophea"), key: `past-${request_id}` };
  // `place` is the drop's position here and hides the imported function of that name.
  const drops = one.drops.map(({ where, to, ...drop }, place): Drop => {
    const { latitude, longitude, address, address_km } = pickup;
    const person = at(where ?? home, to ?? "Sophea");
    // Three cases: a return goes back to where the parcel was picked up, without name or phone; a
    // drop with a place gets the whole stop; one without a place gets just name and phone, so its
    // address is still open.
    const stop = drop.isReturn
      ? { latitude, longitude, address, address_km }
      : where
        ? person
        : { name: person.name, phone: person.phone };
    // The order matters: the defaults come first, then the stop, then what the row says, so the
    // row wins. The time comes last: the first drop arrives 30 minutes after the request, the
    // second after 42 and the third after 54.
    return {
      key: `past-${request_id}-${place + 1}`,
      additional: [],
      isPaidBySender: true,
      ...stop,
      ...drop,
      deliveredAt: status === "Finished" ? requestedAt + (30 + place * 12) * minute : undefined,
    };
  });
  // Vehicle 12 gets driver 3 and the others get 0 to 2 by their number: delivery 4 gets driver 1.
  // When `isUnderWay` is false, spreading it adds nothing.
  return {
    request_id,
    accountId: 1,
    status,
    vehicleId,
    pickup,
    drops,
    payment: "Cash",
    apply_wallet: false,
    tip: 0,
    requestedAt,
    ...(isUnderWay && {
      acceptedAt: requestedAt + 3 * minute,
      arrivedAt: requestedAt + 12 * minute,
      driver: drivers[vehicleId === 12 ? 3 : request_id % 3],
    }),
    ...one.more,
  } satisfies Delivery;
}

/** What people have sent before the platform started. */
export const createPastDeliveries = (clock: Clock): Delivery[] => [
  ...past.map((one, index) => toDelivery(one, index, clock.now)),
  {
    ...toDelivery({ ...past[1]!, minutesAgo: (5 * day) / minute }, past.length, clock.now),
    accountId: 2,
  },
];
