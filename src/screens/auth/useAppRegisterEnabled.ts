import { useQuery } from "@tanstack/react-query";

import ApiClient, { getAuthorizationHeader } from "@/core/api/ApiClient";
import { useLocale } from "@/core/i18n/useLocale";

/** Why, and for what, the app takes no new users. The texts come in the app's language. */
export interface RegistrationGate {
  disable: boolean;
  image?: string | null;
  title?: string | null;
  description?: string | null;
  deeplink?: string | null;
}

export function useAppRegisterEnabled() {
  const { data, isLoading } = useQuery({
    queryKey: ["useAppRegisterEnabled", useLocale()],
    async queryFn() {
      const headers = await getAuthorizationHeader();
      const { data: answer } = await ApiClient.get<{
        data: { disable_register: RegistrationGate };
      }>("/api/v1/explore/customer/register/disable", { headers });
      return answer.data.disable_register;
    },
  });
  return { data, isLoading };
}
