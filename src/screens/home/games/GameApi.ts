import { request } from "@/core/api/request";

export const GameApi = {
  /** The address at which the partner knows the user. */
  requestMyUrl: (signal?: AbortSignal) =>
    request.get<{ data?: { url?: string | null } | null }>(
      "/api/v1/customer/game/mirabo/url?partner=mirabo",
      { signal },
    ),
};
