import { useAppSettingApi } from "@/core/api/useAppSettingApi";

/** The server's switches, as far as the home follows them. */
export function useHomeSettings() {
  const { data, answer, refetch } = useAppSettingApi();
  return {
    data,
    refetch,
    /** Services are open to the person. */
    isReady: !!data && !data.discontinuing_app,
    /** Nobody is led to the partner's app before having agreed. */
    mayFollowPartner: !!answer && (!answer.agreement || answer.agreement.consent === true),
  };
}
