/*
 * Asks the server whether to redirect the user, and caches the answer by user id and locale, so a
 * change of either asks anew. The hook reads both, runs the query and passes it with onSuccess to
 * useFetchSuccess.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";

import { useFetchSuccess } from "@/core/api/useFetchSuccess";
import type { Locale } from "@/core/AppConstants";
import { useUserInfo } from "@/core/user/useUserInfo";
import { isSet } from "@/core/utils/flags";
import type { Id } from "@/core/utils/sameId";

import { HomeContentApi } from "../api/HomeContentApi";
import { useLocale } from "../i18n/useLocale";
import type { Sunsetting } from "../store/sunsetting";

const sunsettingQuery = (userId: Id | undefined, locale: Locale | null) =>
  queryOptions({
    queryKey: ["useAppSunsettingApi", userId, locale],
    queryFn: async ({ signal }) => {
      const { data } = await HomeContentApi.getRegistrationDisabled(signal);
      const record = data?.user_redirect;
      // Null stands for no record, since a query function may not return undefined; otherwise
      // enable holds what isSet makes of the server's flag.
      return record ? { ...record, enable: isSet(record.enable) } : null;
    },
    staleTime: Infinity,
  });

/** Whether the server leads this person to the partner's app. It is asked once for each language. */
export function useAppSunsettingApi({ onSuccess }: { onSuccess?(record: Sunsetting): void } = {}) {
  const query = useQuery(sunsettingQuery(useUserInfo()?.id, useLocale().locale));
  useFetchSuccess(query, onSuccess);
  return query;
}
