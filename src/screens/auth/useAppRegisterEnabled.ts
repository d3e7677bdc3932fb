import { keepPreviousData, useQuery } from "@tanstack/react-query";

import { useLocale } from "@/core/i18n/useLocale";
import { untilAnswered } from "@/core/queryClient";
import { HomeContentApi } from "@/screens/home/shared/HomeContentApi";

/** Whether the app takes new users. */
export function useAppRegisterEnabled() {
  const { data, isLoading } = useQuery({
    queryKey: ["useAppRegisterEnabled", useLocale()],
    queryFn: async ({ signal }) =>
      (await HomeContentApi.getRegistrationDisabled(signal)).data.disable_register,
    refetchInterval: untilAnswered,
    // A change of language must not empty the screen.
    placeholderData: keepPreviousData,
  });
  return { data, isLoading };
}
