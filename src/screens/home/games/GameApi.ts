import ApiClient, { withAuthorization } from "@/core/api/ApiClient";

export const GameApi = {
  /** The address at which the partner knows the user. */
  requestMyUrl: async () =>
    ApiClient.get<{ data?: { url?: string | null } }>(
      "/api/v1/customer/game/mirabo/url?partner=mirabo",
      await withAuthorization(),
    ),
};
