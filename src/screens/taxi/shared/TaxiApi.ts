import { listOf, recordOf } from "@/core/api/answers";
import { request } from "@/core/api/request";

import type { TaxiTrip } from "./TaxiTrip";

export interface TaxiStand {
  address: string;
  latitude: number | string;
  longitude: number | string;
}

interface TaxiStands {
  locations: TaxiStand[];
  /** The picture that marks a stand. */
  pin_image: string;
}

export const TaxiApi = {
  async getTaxiStands(signal?: AbortSignal) {
    const { data } = await request.get<{ data: TaxiStands }>("/api/v1/customer/taxi/stand", {
      signal,
    });
    return { ...recordOf<TaxiStands>(data), locations: listOf<TaxiStand>(data.locations) };
  },

  /** Fails when no trip is running. */
  async getCurrentTaxiTrip(signal?: AbortSignal) {
    const { data } = await request.get<{ data: TaxiTrip }>("/api/v1/customer/taxi/current/trip", {
      signal,
    });
    return recordOf<TaxiTrip>(data);
  },
};
