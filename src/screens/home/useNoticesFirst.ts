import { useEffect, useState } from "react";

import { useGetAnnouncement } from "@/components/banners/useGetAnnouncement";

import type { Home } from "./useHomeController";

/**
 * The services wait for what stands above them, the announcements and what is owed, which would move
 * them down under the finger. Once there are services to show, they do so for half a second at most.
 */
export function useNoticesFirst({
  location,
  menu,
  outstanding,
}: Pick<Home, "location" | "menu" | "outstanding">) {
  const { isLoading } = useGetAnnouncement({ screen: "home" });
  const [isOver, setIsOver] = useState(false);
  const isWaiting = !isOver && (location.isLocating || isLoading || outstanding.isLoading);
  const limit = menu.items.length ? 500 : 2000;

  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setIsOver(true), limit);
    return () => clearTimeout(timer);
  }, [isWaiting, limit]);

  return { isWaiting, isLate: isOver };
}
