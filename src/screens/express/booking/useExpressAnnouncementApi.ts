/*
 * Fetches the announcement texts as a guest and hands them out with the pending state.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { request } from "@/core/api/request";
import { SCHEME_UNIVERSAl_LINK } from "@/core/AppConfig";
import type { Locale } from "@/core/AppConstants";

/**
 * A failure isn't retried: data then stays undefined while isPending turns false. Unused answers
 * leave the cache at once.
 */
const announcementQuery = queryOptions({
  queryKey: ["express-announcement"],
  queryFn: ({ signal }) =>
    request.get<Partial<Record<Locale, string>>>(
      `${SCHEME_UNIVERSAl_LINK}/applinks/express-announcement.json`,
      { asGuest: true, signal },
    ),
  gcTime: 0,
  retry: false,
});

/** What people who send a parcel should know now, by language. */
export function useExpressAnnouncementApi() {
  const { data, isPending } = useQuery(announcementQuery);
  return { data, isPending };
}
