import { feature } from "../Backend";

/** A partner's games, which know the player by an address of their own. */
export default feature({
  start(backend) {
    const { api, url } = backend;
    api.get("/customer/game/mirabo/url", (c) => {
      const { user } = backend.account(c);
      const player = encodeURIComponent(user.first_name);
      return c.json({ data: { url: `${url}/mini-apps/mangoes.html?player=${player}` } });
    });
  },
});
