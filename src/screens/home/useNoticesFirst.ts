import { useGetAnnouncement } from "@/components/banners/useGetAnnouncement";
import { usePatience } from "@/core/hooks/usePatience";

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
  const isAwaited = location.isLocating || isLoading || outstanding.isLoading;
  const { isWaiting, isOver } = usePatience(isAwaited && "notices", menu.items.length ? 500 : 2000);
  return { isWaiting, isLate: isOver };
}
