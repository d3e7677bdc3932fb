import AsyncStorage from "@react-native-async-storage/async-storage";

import type { Locale } from "@/core/AppConstants";
import { queryClient } from "@/core/queryClient";
import type { AppDispatch } from "@/core/store";
import { APP_LOCALE_CHANGED } from "@/core/store/application";

import { setDateLocale } from "./dates";
import { fetchTexts } from "./TranslationTable";

let chosen: Locale;

/** Makes a language the app's, now and after a restart. */
export const dispatchLocaleChange = (locale: Locale) => (dispatch: AppDispatch) => {
  chosen = locale;
  AsyncStorage.setItem("locale", locale).catch(() => {});

  const change = () => {
    if (locale !== chosen) return;
    setDateLocale(locale);
    dispatch({ type: APP_LOCALE_CHANGED, locale });
    // The server has answered in the other language.
    void queryClient.invalidateQueries();
  };
  const fetching = fetchTexts(locale);
  if (fetching) void fetching.then(change);
  else change();
};
