import ApiClient, { getAuthorizationHeader } from "@/core/api/ApiClient";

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
    ApiClient.get<TaxiStands>("/api/v1/customer/taxi/stand", {
      headers: await getAuthorizationHeader(),
    }),
};
