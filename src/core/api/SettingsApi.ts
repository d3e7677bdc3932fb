import ApiClient, { getAuthorizationHeader } from "./ApiClient";
import { query } from "./encode";

export interface Agreement {
  /** False asks for the person's consent; true leads to `redirect_url`, when there is one. */
  consent?: boolean;
  redirect_url?: string | null;
}

export interface AppSettings {
  discontinuing_app?: boolean;
  agreement?: Agreement | null;
  delivery_method?: { pickup?: boolean };
  /** A taxi booked without a drop-off can only be paid in cash. */
  destination_later_cash_only?: boolean;
  /** Set once the person has accepted the loyalty terms. */
  loyalty_term_condition?: unknown;
  redemptions?: { plan?: boolean; wallet?: boolean; item?: boolean };
  /** Where the account's rewards entry leads instead of the app's own rewards. */
  reward_deeplink?: string | null;
  supports?: { chat_provider?: string };
  wallet?: { scan_to_transfer?: boolean };
  /** The logo of the home screen's header. */
  image?: string | null;
  /** Device models that are emulators in disguise. */
  emulator_models?: string[];
}

export default {
  async getSettings({ service_id }: { service_id?: number | string } = {}) {
    const headers = await getAuthorizationHeader();
    const path = `/api/v1/settings/app${query({ service_id: service_id || undefined })}`;
    return ApiClient.get<{ data: AppSettings }>(path, { headers });
  },

  getConsent: async () =>
    ApiClient.get<{ data: { consent?: unknown } }>("/api/v1/customer/consent", {
      headers: await getAuthorizationHeader(),
    }),
};
