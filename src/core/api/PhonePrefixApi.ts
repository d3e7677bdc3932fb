import { useQuery } from "@tanstack/react-query";

import ApiClient from "./ApiClient";

export interface CountryCode {
  /** Two letters, as in "KH". */
  short: string;
  /** The dialling code without its "+". */
  code: number;
  flag: string;
  /** The country's name. A country made from a stored number has none. */
  country?: string;
}

interface PhonePrefixes {
  data: CountryCode[];
  suggested: CountryCode[];
}

/** The country that phone fields start with. */
export const DefaulPhoneCode: CountryCode = {
  short: "KH",
  code: 855,
  flag: "🇰🇭",
  country: "Cambodia",
};

/** Guests ask for it too, so it goes without a token. */
export const getCountryCode = () => ApiClient.get<PhonePrefixes>("/api/v1/phone/prefix");

export const useGetCountryCode = () =>
  useQuery({
    queryKey: ["get_country_code"],
    queryFn: async () => (await getCountryCode()).data,
  });
