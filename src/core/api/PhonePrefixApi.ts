import { queryOptions, useQuery } from "@tanstack/react-query";

import { listOf } from "./answers";
import { request } from "./request";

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
export async function getCountryCode(signal?: AbortSignal): Promise<PhonePrefixes> {
  const options = { asGuest: true, signal };
  const { data, suggested } = await request.get<Partial<PhonePrefixes>>(
    "/api/v1/phone/prefix",
    options,
  );
  return { data: listOf(data), suggested: listOf(suggested ?? []) };
}

const countryCodesQuery = queryOptions({
  queryKey: ["get_country_code"],
  queryFn: ({ signal }) => getCountryCode(signal),
});

export const useGetCountryCode = () => useQuery(countryCodesQuery);
