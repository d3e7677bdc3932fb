import { useQuery } from "@tanstack/react-query";

import { useFetchSuccess } from "@/core/api/useFetchSuccess";
import { useUserInfo } from "@/core/user/useUserInfo";

import { HomeContentApi } from "../api/HomeContentApi";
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
