import { isSet, readFlag, readFlags } from "../utils/flags";
import { recordOf } from "./answers";
import { request } from "./request";

/** The server's wish to share the person's data with the partner firm. */
export interface Agreement {
  consent?: boolean;
  /** Leads into the partner's app. */
  redirect_url?: string | null;
  /** "step_2" or "step_3", after the first one. */
  step?: string | null;
  allow_terminate?: boolean;
  consent_type?: string | null;
  page_id?: number | string | null;
  deeplink?: string | null;
}

export interface AppSettings {
  discontinuing_app?: boolean;
  agreement?: Agreement | null;
  delivery_method?: { pickup?: boolean };
  /** A taxi booked without a drop-off can only be paid in cash. */
  destination_later_cash_only?: boolean;
  /** Set once the person has accepted the loyalty terms. */
  loyalty_term_condition?: boolean;
  /** Which kinds of redemption are open. */
  redemptions?: Partial<
    Record<"coupon" | "lucky_draw" | "item" | "donation" | "plan" | "wallet", boolean>
  >;
  /** Where the account's rewards entry leads instead of the app's own rewards. */
  reward_deeplink?: string | null;
  supports?: { chat_provider?: string };
  wallet?: Partial<
    Record<"topup" | "transfer" | "request_withdrawal" | "scan_to_transfer", boolean>
  >;
  /** The logo of the home screen's header. */
  image?: string | null;
  /** Device models that are emulators in disguise. */
  emulator_models?: string[];
}

/** Only a plain no asks for the consent: what is absent stays absent. */
export const readAgreement = (agreement: Agreement): Agreement => ({
  ...agreement,
  consent: readFlag(agreement.consent),
  allow_terminate: readFlag(agreement.allow_terminate),
});

const readSettings = (settings: AppSettings): AppSettings => ({
  ...settings,
  discontinuing_app: isSet(settings.discontinuing_app),
  agreement: settings.agreement && readAgreement(settings.agreement),
  delivery_method: readFlags(settings.delivery_method),
  destination_later_cash_only: isSet(settings.destination_later_cash_only),
  loyalty_term_condition: isSet(settings.loyalty_term_condition),
  redemptions: readFlags(settings.redemptions),
  wallet: readFlags(settings.wallet),
});

export default {
  getSettings: async (
    { service_id }: { service_id?: number | string } = {},
    signal?: AbortSignal,
  ) => {
    const { data } = await request.get<{ data: unknown }>("/api/v1/settings/app", {
      query: { service_id },
      dropEmpty: true,
      signal,
    });
    return readSettings(recordOf(data));
  },

  getConsent: async () =>
    readAgreement(
      recordOf((await request.get<{ data: unknown }>("/api/v1/customer/consent")).data),
    ),
};
