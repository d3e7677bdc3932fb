import { useState } from "react";

import type { PagedQuery } from "@/core/api/usePagedQuery";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { formatDate } from "@/core/i18n/dates";
import type { HistoryItem } from "@/screens/orders/shared/HistoryItem";
import { useOrderHistoryListApi } from "@/screens/orders/shared/useOrderHistoryListApi";

/** From placed to picked up, pending, at the store and ready to be collected. */
const underWay = [1, 2, 3, 4, 5, 14, 17, 18];

/** Until this hour, what was ordered before midnight may still be on its way. */
const endOfNight = 4;

const dayOf = (date: Date) => formatDate(date, "DD-MM-YYYY", "en");

function currentDays() {
  const now = new Date();
  const today = dayOf(now);
  const isNight = now.getHours() < endOfNight;
  now.setDate(now.getDate() - 1);
  return { today, yesterday: dayOf(now), isNight };
}

/** Today's orders, and then those of the evening before. */
function join(today: PagedQuery<HistoryItem>, evening: PagedQuery<HistoryItem>) {
  const seen = new Set(today.entries.map(({ id }) => String(id)));
  const isEmpty = !today.entries.length && !evening.entries.length;
  return {
    ...today,
    entries: [...today.entries, ...evening.entries.filter(({ id }) => !seen.has(String(id)))],
    error: today.error ?? evening.error,
    // "No orders" is only said once both are known.
    isLoading: isEmpty && (today.isLoading || evening.isLoading),
    async refresh() {
      await Promise.all([today.refresh(), evening.refresh()]);
    },
    reload() {
      today.reload();
      evening.reload();
    },
  };
}

/** The day's orders that are under way, and at night also those of the evening before. */
export function useRunningOrders({ isActive, enabled }: { isActive: boolean; enabled: boolean }) {
  const [days, setDays] = useState(currentDays);
  const [wasActive, setWasActive] = useState(isActive);
  if (isActive !== wasActive) {
    setWasActive(isActive);
    setDays(currentDays());
  }
  // The app may have slept past midnight.
  useAppStateChange({ onResumeFromBackground: () => setDays(currentDays()) });

  const { today, yesterday, isNight } = days;
  const list = useOrderHistoryListApi({ orStatusIn: underWay, orDateEqual: today }, { enabled });
  const evening = useOrderHistoryListApi(
    { orStatusIn: underWay, orDateEqual: yesterday },
    { enabled: enabled && isNight },
  );
  return isNight ? join(list, evening) : list;
}
