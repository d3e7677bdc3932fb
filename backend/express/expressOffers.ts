/*
 * Answers the app's questions before a parcel is sent: which kinds of parcels, vehicles and cash
 * charges there are, and whether a coupon holds. The lists come ready from the offers module, and
 * it only wraps them as JSON.
 */
import { say } from "../answers";
import { feature } from "../Backend";
import { findCoupon } from "./coupons";
import { listCashCharges, listPackageTypes, listVehicles, mostCash } from "./offers";

/** What senders choose from: vehicles, kinds of parcels and coupons. */
export default feature({
  start({ api, pictures }) {
    api.get("/customer/package-type", (c) => c.json({ data: listPackageTypes() }));

    api.get("/customer/vehicle-type", (c) =>
      c.json({ data: listVehicles(pictures), destination_later: true, is_cash_collection: true }),
    );

    api.get("/customer/express/template/collection/cash", (c) =>
      c.json({ data: listCashCharges(), settings: { max_collect_amount: mostCash } }),
    );

    // One handler serves both paths, with a numeric vehicle id and without. The id isn't read, so
    // a coupon gives the same answer for either.
    for (const path of ["vehicle/:vehicle{[0-9]+}/express", "vehicle/express"])
      api.get(`/customer/coupon/:code/${path}`, (c) => {
        const coupon = findCoupon(c.req.param("code") ?? "");
        const unknown = { en: "This code is not valid for parcels.", km: "កូដនេះមិនអាចប្រើបានទេ។" };
        // The 404 stands in the body alone; the HTTP status stays 200.
        if (!coupon) return c.json({ code: 404, message: say(c, unknown) });
        const { code, discount, description } = coupon;
        return c.json({ data: { code, discount, description: say(c, description), vehicles: [] } });
      });
  },
});
