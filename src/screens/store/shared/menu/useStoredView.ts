import AsyncStorage from "@react-native-async-storage/async-storage";
import { useEffect, useState } from "react";

/**
 * How a menu's items are shown, which the device remembers. Nothing until it has been read; the
 * first view stands for everything that isn't one.
 */
export function useStoredView<View extends string>(key: string, views: readonly View[]) {
  const [view, setView] = useState<View>();

  useEffect(() => {
    let isGone = false;
    const show = (stored: string | null) => {
      if (!isGone) setView((chosen) => chosen ?? views.find((one) => one === stored) ?? views[0]);
    };
    AsyncStorage.getItem(key).then(show, () => show(null));
    return () => void (isGone = true);
  }, [key, views]);

  return {
    view,
    choose(next: View) {
      setView(next);
      AsyncStorage.setItem(key, next).catch(() => {});
    },
  };
}

/** The columns of layout three, and of a Cloud's items. */
export const columnViews = {
  key: "@service_sidebar_viewType",
  views: ["1", "2", "3"] as const,
};
