import { useQuery } from "@tanstack/react-query";

import { useFetchSuccess } from "@/core/hooks/useFetchSuccess";
import { useUserInfo } from "@/core/hooks/useUserInfo";
import { useLocale } from "@/core/i18n/useLocale";
import type { Sunsetting } from "@/core/store/sunsetting";

import { HomeContentApi } from "../shared/HomeContentApi";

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
