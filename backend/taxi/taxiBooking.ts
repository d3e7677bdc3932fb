/*
 * Serves what the app needs before a booking: vehicles, prices, drivers nearby, coupons, ways to
 * pay and a rain notice. Its state is a few switches, two of which can be flipped by actions while
 * the backend runs; taxiRides reads challenging too when it picks drivers. Prices come from fareOf
 * and discountOf, which taxiRides also uses when it books, so a change of price belongs in those
 * functions and not in the handlers here.
 */
import { z } from "zod";

import { fail, languageOf, number, read, say } from "../answers";
import { feature } from "../Backend";
import { cardsOf } from "../payments/paymentCards";
import { gatewaysOf } from "../payments/payments";
import { lengthOfRoad } from "../routeWalk";
import { discountOf, listCoupons } from "./coupons";
import { driversNear } from "./fleet";
import stands from "./taxiStands";
import { fareOf, kindOf, listVehicles } from "./vehicles";

/**
 * taxiRides extends this with an address for its pickups and drops.
 */
export const point = z.object({ latitude: number, longitude: number });

/** What people see and choose before they book a ride. */
export default feature({
  seed: () => ({
    /** Groups are booked, not vehicles. */
    just_go: true,
    enable_destination_later: true,
    /** Asks several drivers at once. */
    challenging: false,
    /** It is announced all over the city. */
    rains: false,
  }),

  start(backend, state) {
    const { actions, api, clock, pictures } = backend;
    // Takes effect with the next search for a driver, since taxiRides reads the switch at each
    // one.
    actions.set("Taxis ask several drivers at once, or one by one", () => {
      state.challenging = !state.challenging;
    });

    actions.set("It rains on taxi passengers, or not", () => {
      state.rains = !state.rains;
    });

    api.get("/customer/taxi/vehicle-type", async (c) => {
      backend.account(c);
      // The coordinates are read, but the vehicles are the same for every place.
      await read(c, { latitude: number, longitude: number });
      const vehicles = listVehicles(pictures);
      const { just_go, enable_destination_later, challenging } = state;
      return c.json({
        just_go,
        enable_destination_later,
        challenging,
        data: [
          {
            id: 1,
            title: say(c, { en: "Choose a vehicle", km: "ជ្រើសរើសយានជំនិះ" }),
            default: true,
            random: false,
            vehicles,
          },
          {
            id: 2,
            title: say(c, { en: "Whoever is nearest", km: "អ្នកនៅជិតបំផុត" }),
            description: say(c, {
              en: "The nearest driver comes, whatever they drive.",
              km: "អ្នកបើកបរដែលនៅជិតបំផុតនឹងមកទទួលអ្នក។",
            }),
            random: true,
            vehicles: vehicles.slice(0, 3),
          },
        ],
      });
    });

    api.post("/customer/taxi/estimate", async (c) => {
      backend.account(c);
      const { pickup, drops, coupon, vehicle_id } = await read(c, {
        pickup: point,
        drops: z.array(point).length(1),
        coupon: z.string().nullish(),
        vehicle_id: number.optional(),
      });
      // The schema asks for exactly one drop, so drops[0] exists.
      const metres = lengthOfRoad(pickup, drops[0]!);
      return c.json({
        other_vehicle_types: listVehicles(pictures).map((vehicle) => {
          const original_total = fareOf(vehicle.id, metres);
          // Worked out for each vehicle, because a coupon may be for certain ones. With TUKTUK50
          // and an original total of 2, vehicle 1 comes to "1.50", while vehicle 3 would stay at
          // "2.00". The discount itself goes out as a number.
          const discount = coupon ? discountOf(coupon, vehicle.id, original_total) : 0;
          const price_data = {
            total: (original_total - discount).toFixed(2),
            original_total: original_total.toFixed(2),
            discount,
          };
          return { ...vehicle, price_data };
        }),
        tip_predefined: {
          title_en: "Tip your driver",
          title_kh: "ផ្ដល់ទឹកតែដល់អ្នកបើកបរ",
          description_en: "100% of the tip goes directly to the driver",
          description_kh: "ទឹកតែ ១០០% ជូនអ្នកបើកបរផ្ទាល់",
          items: [0.5, 1, 2, 3, 5],
        },
        coupons: listCoupons(pictures, languageOf(c), vehicle_id),
      });
    });

    api.get("/customer/taxi/nearby", async (c) => {
      backend.account(c);
      const place = await read(c, {
        latitude: number,
        longitude: number,
        vehicle_type_id: number.optional(),
      });
      // driversNear filters by kind only when it gets one. It returns nothing for places more than
      // 14 km from its centre, and able_to_dispatch is then false.
      const near = driversNear(clock, place, kindOf(place.vehicle_type_id ?? 0));
      return c.json({
        data: near.map(({ driver, kind, latitude, longitude, bearing }) => ({
          id: driver.person.id,
          latitude,
          longitude,
          bearing,
          active_vehicle: { TrackingIcon: pictures.own(`taxi-${kind}.svg`) },
        })),
        able_to_dispatch: near.length > 0,
        pin_points: backend.state(stands),
      });
    });

    api.get("/customer/taxi/coupons", async (c) => {
      backend.account(c);
      const { vehicle_type_id } = await read(c, { vehicle_type_id: number.optional() });
      return c.json({ data: listCoupons(pictures, languageOf(c), vehicle_type_id) });
    });

    // Searches the list for the vehicle, so a code that exists but is for another vehicle counts
    // as unknown. Trimming and upper case make " ride20" match RIDE20, the same way as discountOf
    // reads a code.
    const findCoupon = (code: string, language: "en" | "km", vehicleId?: number) =>
      listCoupons(pictures, language, vehicleId).find(
        (coupon) => coupon.code === code.trim().toUpperCase(),
      );
    // One handler serves both paths; the pattern lets only digits through as the vehicle.
    for (const path of ["vehicle/:vehicle{[0-9]+}/ride", "vehicle/ride"])
      api.get(`/customer/coupon/:code/${path}`, (c) => {
        backend.account(c);
        const { code, vehicle } = c.req.param() as { code: string; vehicle?: string };
        // Without a vehicle, Number(undefined) is NaN, which turns into undefined and opens the
        // list to the coupons of all vehicles.
        const coupon = findCoupon(code, languageOf(c), Number(vehicle) || undefined);
        const unknown = { en: "This code is not valid for this ride.", km: "កូដនេះមិនអាចប្រើបានទេ។" };
        // The 404 stands in the body only; the HTTP status remains 200.
        return c.json(coupon ? { data: coupon } : { code: 404, message: say(c, unknown) });
      });

    // Only the gateway with the value mekong gets the warning; the others go out unchanged.
    api.get("/customer/taxi/payment", (c) =>
      c.json({
        saved_card_list: cardsOf(backend, backend.account(c)),
        online_payment_list: gatewaysOf(backend, c).map((gateway) =>
          gateway.value === "mekong"
            ? {
                ...gateway,
                payment_warning: say(c, {
                  en: "You pay when the ride ends, once its price is known.",
                  km: "អ្នកបង់ប្រាក់នៅចុងដំណើរ ពេលដឹងតម្លៃ។",
                }),
              }
            : gateway,
        ),
        wallet: { enable: true },
      }),
    );

    api.get("/customer/taxi/announcements", async (c) => {
      backend.account(c);
      await read(c, { latitude: number, longitude: number });
      // This relies on fail throwing, since the code after it would announce rain in any weather.
      if (!state.rains) fail(404, "No announcement");
      return c.json({
        data: {
          image: pictures.banner("🌧️☔🛺"),
          title: say(c, { en: "Rain this afternoon", km: "រសៀលនេះមានភ្លៀង" }),
          body: say(c, {
            en: "Roads are slow between 4 and 6. Book a little earlier, and meet your driver under a roof.",
            km: "ផ្លូវស្ទះពីម៉ោង ៤ ដល់ ៦ ល្ងាច។ សូមកក់មុនបន្តិច ហើយរង់ចាំអ្នកបើកបរនៅកន្លែងមានដំបូល។",
          }),
        },
      });
    });
  },
});
