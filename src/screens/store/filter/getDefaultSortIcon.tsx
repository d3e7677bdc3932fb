/*
 * Finds the icon for a sort field in a fixed table.
 */
import { Icon, type IconName } from "@/components/pictures/Icon";

import type { SortOption } from "./filterSet";

const icons: Partial<Record<string, IconName<"MaterialCommunityIcons">>> = {
  "-best_selling": "fire",
  name: "sort-alphabetical-ascending",
  "-name": "sort-alphabetical-descending",
  newest: "clock-outline",
  "-rating": "star",
  distance: "near-me",
};

export function getDefaultSortIcon({ field }: SortOption, size = 20) {
  const name = icons[field];
  return name && <Icon set="MaterialCommunityIcons" name={name} size={size} />;
}
