import { keepPreviousData, useQuery } from "@tanstack/react-query";

import { recordOf } from "@/core/api/answers";
import { HomeContentApi, type RegistrationGate } from "@/core/api/HomeContentApi";
import { useLocale } from "@/core/i18n/useLocale";
import { askAtOnce } from "@/core/queryClient";

/** Whether the app takes new users. Asks until it knows. */
export function useAppRegisterEnabled() {
  const queryKey = ["useAppRegisterEnabled", useLocale().locale];
  const { data, isLoading, failureReason } = useQuery({
    queryKey,
    queryFn: async ({ signal }) =>
      recordOf<RegistrationGate>(
        (await HomeContentApi.getRegistrationDisabled(signal)).data?.disable_register,
      ),
    retry: true,
    retryDelay: 6000,
    // A change of language must not empty the screen.
    placeholderData: keepPreviousData,
  });
  return {
    data,
    isLoading,
    error: data ? null : failureReason,
    reload: () => askAtOnce(queryKey),
  };
}
