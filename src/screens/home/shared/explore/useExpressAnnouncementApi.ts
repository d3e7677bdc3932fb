/*
 * Loads a JSON file of announcement texts and hands over the whole record, leaving the choice of
 * the language to the caller.
 */
import { useQuery } from "@tanstack/react-query";

import ApiClient from "@/core/api/ApiClient";
import { SCHEME_UNIVERSAl_LINK } from "@/core/AppConfig";
import type { Locale } from "@/core/AppConstants";

/** What people who send a parcel should know now, by language. */
export function useExpressAnnouncementApi() {
  const { data } = useQuery({
    queryKey: ["express-announcement"],
    queryFn: async () =>
      (
        await ApiClient.get<Partial<Record<Locale, string>>>(
          `${SCHEME_UNIVERSAl_LINK}/applinks/express-announcement.json`,
        )
      ).data,
    gcTime: 0,
    retry: false,
  });
  // Undefined until the file has arrived, and still so if that one attempt fails.
  return { data };
}
