import { useTypedSelector } from "@/core/store";

/** The signed-in user; nothing for a guest. */
export const useUserInfo = () => useTypedSelector(({ user }) => user.info);
