import ApiClient, { withAuthorization } from "@/core/api/ApiClient";

import type { TaxiTrip } from "./TaxiTrip";

export interface TaxiStand {
  address: string;
  latitude: number | string;
  longitude: number | string;
}

interface TaxiStands {
  data: {
    locations: TaxiStand[];
    /** The picture that marks a stand. */
    pin_image: string;
  };
}

export const TaxiApi = {
  getTaxiStands: async () =>
    ApiClient.get<TaxiStands>("/api/v1/customer/taxi/stand", await withAuthorization()),

  /** Fails when no trip is running. */
  getCurrentTaxiTrip: async () =>
    ApiClient.get<{ data: TaxiTrip }>(
      "/api/v1/customer/taxi/current/trip",
      await withAuthorization(),
    ),
};
