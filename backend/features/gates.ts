import { feature } from "../Backend";

/** Whether the app still takes new users, and whether it sends people to the partner's app. */
export default feature({
  seed: () => ({
    disable_register: {
      disable: false,
      image: null as string | null,
      title: "",
      description: "",
      deeplink: null as string | null,
    },
    user_redirect: {
      enable: false,
      type: "soft",
      image: null as string | null,
      title: "",
      description: "",
      deeplink: null as string | null,
    },
  }),

  start({ api }, gates) {
    api.get("/explore/customer/register/disable", (c) => c.json({ data: gates }));
  },
});
