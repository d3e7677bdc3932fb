/*
 * Checks how toDraft rebuilds a trip against a list of offers. The raw trip passes through
 * readTrip first, so numbers and flags written as text are covered too.
 */
import { readTrip } from "../shared/ExpressTrip";
import { toDraft } from "./toDraft";

/**
 * Its id and price are absent from the trip's own entry, so finding them in the draft shows that
 * the offer was used.
 */
const care = { id: 7, name_en: "Handle with care", price: 0.25 };
const offers = {
  vehicles: [{ id: 1 }, { id: 2, extra_services: [care] }],
  packageTypes: [{ id: 4, name_en: "Cake" }],
};
const drop = { latitude: "11.5", longitude: "104.9", recipient_name: "Dara", phone: "012345678" };

test("a trip is sent again with what is offered now, found by name where it has no ids", () => {
  // The second drop has an empty phone and falls away; the third has no contact at all but stays,
  // being a return.
  const trip = readTrip({
    request_id: 5,
    vehicle_types: { id: "2", name_en: "Tuk-tuk" },
    customer_name: "Sophea",
    drop_off_locations: [
      {
        ...drop,
        item_type: { name_en: "Cake" },
        extra_services: [{ name_en: "Handle with care" }, { name_en: "No longer offered" }],
        is_cash_collection: "1",
        return_trip: "0",
        payment_by_receiver: 0,
        collect_amount: "1,250.50",
      },
      { ...drop, phone: "" },
      { latitude: 11.5, longitude: 104.9, return_trip: true, return_trip_remark: "Copy" },
    ],
  });
  const { vehicle, dropOffList } = toDraft(trip, offers);
  // toBe asks for the very same object, so the id "2" must have matched the offered 2.
  expect(vehicle).toBe(offers.vehicles[1]);
  expect(dropOffList).toHaveLength(2);
  expect(dropOffList[0]).toMatchObject({
    address: { latitude: 11.5 },
    itemType: { id: 4 },
    extraServices: [care],
    collectionAmount: 1250.5,
    payer: "sender",
    return_trip: false,
  });
  expect(dropOffList[1]).toMatchObject({ return_trip: true, return_trip_remark: "Copy" });
});
