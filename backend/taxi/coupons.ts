/*
 * Matches coupon codes with vehicles and works out what they take off a fare. find and listCoupons
 * share isFor, so a coupon that is listed for a vehicle also counts for it in discountOf.
 */
import type { Pictures } from "../pictures/Pictures";
import { listVehicles } from "./vehicles";

/** For rides. Those of a single kind of vehicle name it. */
const coupons = [
  {
    code: "RIDE20",
    discount: "20%",
    share: 0.2,
    en: "20% off every ride this week",
    km: "បញ្ចុះ ២០% រាល់ការធ្វើដំណើរសប្ដាហ៍នេះ",
  },
  {
    code: "TUKTUK50",
    discount: "$0.50",
    amount: 0.5,
    vehicles: [1],
    en: "Half a dollar off with a tuk-tuk",
    km: "បញ្ចុះ ២០០០៛ ពេលជិះកង់បី",
  },
  {
    code: "COMFORT1",
    discount: "$1",
    amount: 1,
    vehicles: [3, 4],
    en: "A dollar off in a car or an SUV",
    km: "បញ្ចុះ ១ ដុល្លារ ពេលជិះរថយន្ត",
  },
];

/**
 * Without a vehicle id, or with 0, every coupon passes; so does a coupon that names no vehicles.
 */
const isFor = ({ vehicles }: (typeof coupons)[number], vehicleId?: number) =>
  !vehicles || !vehicleId || vehicles.includes(vehicleId);

const find = (code: string, vehicleId?: number) =>
  coupons.find((one) => one.code === code.trim().toUpperCase() && isFor(one, vehicleId));

/** What a coupon takes off a fare. */
export function discountOf(code: string, vehicleId: number, fare: number) {
  const coupon = find(code, vehicleId);
  // A fixed amount wins over a share, and an unknown or unfitting code comes to 0.
  const discount = coupon?.amount ?? fare * (coupon?.share ?? 0);
  // Rounds to the nearest 0.05 and never exceeds the fare: RIDE20 on 1.90 gives 0.38, rounded to
  // 0.4.
  return Math.min(fare, Math.round(discount * 20) / 20);
}

/** The coupons that can be used with a vehicle, as the app shows them. */
export const listCoupons = (pictures: Pictures, language: "en" | "km", vehicleId?: number) =>
  coupons
    .filter((coupon) => isFor(coupon, vehicleId))
    .map(({ code, discount, vehicles, ...texts }) => ({
      code,
      discount,
      description: texts[language],
      vehicles: listVehicles(pictures)
        .filter(({ id }) => vehicles?.includes(id))
        .map((vehicle) => ({
          id: vehicle.id,
          icon: vehicle.icon_gray,
          name: language === "km" ? vehicle.name_kh : vehicle.name_en,
        })),
    }));
