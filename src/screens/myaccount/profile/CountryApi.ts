/*
 * Loads the list of countries through a query with one fixed key, so that every component using
 * the hook shares one cached answer.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { listOf } from "@/core/api/answers";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

interface Country {
  id: Id;
  /** Its name. */
  country: string;
}

const countriesQuery = queryOptions({
  queryKey: ["getCountryById"],
  queryFn: async ({ signal }) => {
    // The signal lets the query cancel a request that it no longer needs.
    const answer = await request.get<{ data: Country[] }>("/api/v1/list/countries", { signal });
    return listOf<Country>(answer.data);
  },
});

/** The nationalities that a profile can have. */
export const useQueryCountry = () => useQuery(countriesQuery);
