/*
 * Answers a store's opening hours and its reviews. Both are worked out from the store's id and
 * fixed texts, so nothing is stored and the same store gets the same hours each time. Only the
 * dates of reviews move along with the backend's clock.
 */
import { byId, paged, say } from "../answers";
import { feature } from "../Backend";
import { people } from "../world";
import storeCatalogue from "./stores";

const days = ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"];
const closed = "12:00 AM - 12:00 AM";

const opinions = [
  { en: "Still hot when it came. We'll order again.", km: "មកដល់នៅក្ដៅៗ។ នឹងកុម្ម៉ង់ម្ដងទៀត។", rating: 5 },
  { en: "Good portions for the price.", km: "បរិមាណច្រើន សមនឹងតម្លៃ។", rating: 5 },
  { en: "Tasty, but the spoon was missing.", km: "ឆ្ងាញ់ តែភ្លេចដាក់ស្លាបព្រា។", rating: 4 },
  { en: "The same quality as in the shop.", km: "គុណភាពដូចនៅហាង។", rating: 5 },
  { en: "A little late, and they called to say so.", km: "យឺតបន្តិច តែបានទូរស័ព្ទប្រាប់។", rating: 4 },
  { en: "", km: "", rating: 5 },
  { en: "One thing was forgotten.", km: "ភ្លេចដាក់មុខម្ហូបមួយ។", rating: 3 },
];

const reply = {
  en: "Thank you for telling us. It won't happen again.",
  km: "សូមអរគុណដែលបានប្រាប់។ យើងនឹងមិនឱ្យកើតឡើងម្ដងទៀតទេ។",
};

/** When stores open, and what people think of them. */
export default feature({
  start(backend) {
    const { api, clock, pictures } = backend;
    const { stores } = backend.state(storeCatalogue);

    api.get("/customer/store/info/business/hour/:id", (c) => {
      const { isOpenLate, store_id } = byId(c, stores, "store_id", "Store");
      // Stores 1, 4, 7 and so on close for the afternoon, except on Sundays. Those open late have
      // ids that divide by 3, so no store is both.
      const rests = store_id % 3 === 1;
      const hours = days.map((day) => [
        day,
        rests && day !== "sunday"
          ? { slot1: "07:00 AM - 02:00 PM", slot2: "05:00 PM - 09:00 PM" }
          : { slot1: `07:00 AM - ${isOpenLate ? "11:30" : "09:00"} PM`, slot2: closed },
      ]);
      return c.json({ data: { business_hour: Object.fromEntries(hours) } });
    });

    api.get("/customer/store/info/review/:id", (c) => {
      const { store_id, rating, count_rating } = byId(c, stores, "store_id", "Store");
      // New stores have a count of 0 and get no reviews. The others have at least 40 ratings, so
      // they get exactly 40.
      const reviews = Array.from({ length: Math.min(40, count_rating) }, (_, index) => {
        const person = people[(store_id + index) % people.length]!;
        // Steps of 3 through seven opinions reach each of them before one repeats. Store 1 starts
        // with places 1, 4 and 0.
        const opinion = opinions[(store_id + index * 3) % opinions.length]!;
        // The newest comes first, 5 hours old, and each further one is 31 hours older.
        const date = new Date(clock.now - (index * 31 + 5) * 3_600_000);
        const [year = "", month = "", day = ""] = date.toISOString().slice(0, 10).split("-");
        return {
          full_name: say(c, { en: `${person.first_name} ${person.last_name}`, km: person.name_km }),
          img: pictures.icon(person.face),
          rating: opinion.rating,
          msg: say(c, opinion) || null,
          date: `${day}/${month}/${year} 07:30 PM`,
          store_reply: opinion.rating < 4 ? say(c, reply) : null,
        };
      });
      return paged(c, reviews, 15, { store_rate: rating });
    });
  },
});
