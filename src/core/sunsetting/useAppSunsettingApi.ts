import { useQuery } from "@tanstack/react-query";

import { HomeContentApi } from "../api/HomeContentApi";
import { useFetchSuccess } from "../hooks/useFetchSuccess";
import { useUserInfo } from "../hooks/useUserInfo";
import { useLocale } from "../i18n/useLocale";
import type { Sunsetting } from "../store/sunsetting";

/** Whether the server leads this person to the partner's app. It is asked once for each language. */
export function useAppSunsettingApi({ onSuccess }: { onSuccess?(record: Sunsetting): void } = {}) {
  const query = useQuery({
    queryKey: ["useAppSunsettingApi", useUserInfo()?.id, useLocale().locale],
    queryFn: async ({ signal }) =>
      (await HomeContentApi.getRegistrationDisabled(signal)).data?.user_redirect ?? null,
    staleTime: Infinity,
  });
  useFetchSuccess(query, onSuccess);
  return query;
}
