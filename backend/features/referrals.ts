/*
 * Answers with the invitation in the caller's language, and with the friends who came through it.
 * The invitation link ends in the caller's account id; the friends are taken from the people of
 * the demo world.
 */
import { paged, say } from "../answers";
import { feature } from "../Backend";
import { people } from "../world";

const steps = [
  {
    title: { en: "Send your link", km: "ផ្ញើតំណរបស់អ្នក" },
    description: { en: "To friends who don't use Zorvik yet.", km: "ទៅមិត្តភក្ដិដែលមិនទាន់ប្រើ Zorvik។" },
  },
  {
    title: { en: "They register", km: "ពួកគេចុះឈ្មោះ" },
    description: { en: "Their first delivery is free.", km: "ការដឹកជញ្ជូនលើកដំបូងរបស់ពួកគេគឺឥតគិតថ្លៃ។" },
  },
  {
    title: { en: "You get 100 points", km: "អ្នកទទួលបាន ១០០ ពិន្ទុ" },
    description: { en: "As soon as they have ordered once.", km: "នៅពេលពួកគេបានកម្ម៉ង់ម្ដង។" },
  },
];

/** People who invite their friends. */
export default feature({
  start(backend) {
    const { api, clock, pictures, url } = backend;

    api.get("/referral/customer", (c) => {
      const { id } = backend.account(c);
      return c.json({
        data: {
          image: pictures.photo("🎁🎈❤️"),
          title: say(c, { en: "Bring your friends", km: "នាំមិត្តភក្ដិរបស់អ្នកមក" }),
          steps: steps.map(({ title, description }) => ({
            title: say(c, title),
            description: say(c, description),
          })),
          referal_message: "",
          deeplink: `${url}/invite/${id}`,
        },
      });
    });

    api.get("/customer/referee", (c) => {
      const { id } = backend.account(c);
      // Only account 1 has friends: at most fourteen, from index 6 up to but not including 20.
      // That is more than the 10 given to `paged`.
      const friends = id === 1 ? people.slice(6, 20) : [];
      // Only the first and last two digits of a phone are shown: 12345678 becomes "012 *** *78".
      // Registration dates are spread by id, nine days for each step, so friend 7 gets an offset
      // of minus 63 days.
      return paged(c, friends, 10, {}, (friend) => ({
        id: friend.id,
        image: pictures.icon(friend.face),
        fullname: `${friend.last_name} ${friend.first_name}`,
        phone: `0${friend.phone.slice(0, 2)} *** *${friend.phone.slice(-2)}`,
        register_date_raw: clock.text(-friend.id * 9 * 86_400_000),
      }));
    });
  },
});
