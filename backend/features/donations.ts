/*
 * Lists those who take donations and shows one by id. The donees are seeded once and shared by all
 * accounts.
 */
import { byId, paged } from "../answers";
import { feature } from "../Backend";

/** Whom people can donate to. */
export default feature({
  seed({ pictures }) {
    // An emoji such as 🎒 takes two UTF-16 units, so `slice(0, 2)` makes the logo from the first
    // one alone. The first emoji must therefore be one of two units.
    const donee = (id: number, name: string, emojis: string, description: string) => ({
      id,
      name,
      image: pictures.banner(emojis),
      logo: pictures.icon(emojis.slice(0, 2)),
      description,
      phone: "",
      email: "",
    });
    return {
      donees: [
        donee(
          1,
          "School Bags for Kampong Speu",
          "🎒📚✏️",
          "A bag with books and pencils for every child of six village schools.",
        ),
        donee(
          2,
          "Clean Water for Forty Villages",
          "💧🪣🌱",
          "Wells and filters where the dry season empties the ponds.",
        ),
      ],
    };
  },

  start(backend, { donees }) {
    const { api } = backend;

    api.get("/donation/donee/list", (c) => {
      // The result isn't used, since the list doesn't depend on who asks.
      backend.account(c);
      return paged(c, donees, 10, { payment_list: [], card_list: [] });
    });

    api.get("/donation/donee/detail/:id", (c) => {
      backend.account(c);
      return c.json({ data: byId(c, donees, "id", "Donee") });
    });
  },
});
