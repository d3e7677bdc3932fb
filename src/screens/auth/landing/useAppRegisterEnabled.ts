/*
 * Asks the server whether registration is closed and caches the answer per locale, with disable
 * turned into a plain flag. The hook adds the loading state, the latest failure and a way to ask
 * again.
 */
import { keepPreviousData, queryOptions, useQuery } from "@tanstack/react-query";

import { recordOf } from "@/core/api/answers";
import { HomeContentApi, type RegistrationGate } from "@/core/api/HomeContentApi";
import type { Locale } from "@/core/AppConstants";
import { useLocale } from "@/core/i18n/useLocale";
import { askAtOnce } from "@/core/queryClient";
import { isSet } from "@/core/utils/flags";

const registrationQuery = (locale: Locale | null) =>
  queryOptions({
    queryKey: ["useAppRegisterEnabled", locale],
    queryFn: async ({ signal }) => {
      const { data } = await HomeContentApi.getRegistrationDisabled(signal);
      const gate = recordOf<RegistrationGate>(data?.disable_register);
      return { ...gate, disable: isSet(gate.disable) };
    },
    retry: true,
    retryDelay: 6000,
  });

/** Whether the app takes new users. Asks until it knows. */
export function useAppRegisterEnabled() {
  const query = registrationQuery(useLocale().locale);
  const { data, isLoading, failureReason } = useQuery({
    ...query,
    // A change of language must not empty the screen.
    placeholderData: keepPreviousData,
  });
  // With endless retries the query doesn't settle into an error, so the reason of the last failed
  // try is shown instead, and only while there is no data to show.
  return {
    data,
    isLoading,
    error: data ? null : failureReason,
    reload: () => askAtOnce(query.queryKey),
  };
}
