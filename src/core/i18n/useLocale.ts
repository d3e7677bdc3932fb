/*
 * Gives components the store's language and rerenders them when it changes.
 */
import { useTypedSelector } from "@/core/store";

export const useLocale = () => ({
  locale: useTypedSelector(({ application }) => application.locale),
});
