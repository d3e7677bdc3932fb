import { feature } from "../Backend";

/** What the app lets people do, and whether they have agreed to share their data. */
export default feature({
  seed: ({ pictures }) => ({
    settings: {
      discontinuing_app: false,
      delivery_method: { pickup: true },
      destination_later_cash_only: true,
      /** Until somebody agrees. */
      loyalty_term_condition: false,
      redemptions: {
        coupon: true,
        lucky_draw: true,
        item: true,
        donation: true,
        plan: true,
        wallet: true,
      },
      reward_deeplink: null as string | null,
      supports: { chat_provider: "chatwoot" },
      wallet: { topup: true, transfer: true, request_withdrawal: true, scan_to_transfer: true },
      image: pictures.app("logo.png"),
      emulator_models: [] as string[],
    },
    /** The record of the consent screen. */
    agreement: {
      consent: true,
      redirect_url: null as string | null,
      step: null as string | null,
      allow_terminate: false,
      consent_type: null as string | null,
      page_id: null as number | null,
    },
  }),

  start({ api }, state) {
    api.get("/settings/app", (c) => {
      const { settings, agreement } = state;
      // Online shops have no door to knock at.
      const isOnline = c.req.query("service_id") === "4";
      const delivery_method = isOnline ? { pickup: false } : settings.delivery_method;
      return c.json({ data: { ...settings, delivery_method, agreement } });
    });

    api.get("/customer/consent", (c) => c.json({ data: state.agreement }));
  },
});
