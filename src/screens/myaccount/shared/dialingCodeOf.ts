import type { UserInfo } from "@/core/store/user";

/** The digits of the dialling code, which older records only have in front of the shown number. */
export const dialingCodeOf = ({ country_code, phone_display }: Partial<UserInfo> = {}) =>
  (country_code || /^\+\d+/.exec(phone_display ?? "")?.[0] || "+855").replace(/\D/g, "");
