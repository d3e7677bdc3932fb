import { useEffect, useState } from "react";

import { useGetAnnouncement } from "@/components/banners/useGetAnnouncement";

import type { Home } from "./useHomeController";

/**
 * The list waits for the announcements above it, which would move it down under the finger. Once there
 * are services to show, it does so for half a second at most.
 */
export function useAnnouncementsFirst({ location, menu }: Pick<Home, "location" | "menu">) {
  const { isLoading } = useGetAnnouncement({ screen: "home" });
  const [isOver, setIsOver] = useState(false);
  const isWaiting = !isOver && (location.isLocating || isLoading);
  const limit = menu.items.length ? 500 : 2000;

  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setIsOver(true), limit);
    return () => clearTimeout(timer);
  }, [isWaiting, limit]);

  return { isWaiting, isLate: isOver };
}
