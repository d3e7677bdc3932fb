import { type Id, sameId } from "@/core/utils/sameId";

import type { MarketCategory } from "../parts/MarketPost";

/** The ids that are chosen, from the first level down. The last one counts. */
export type CategoryPath = readonly Id[];

export const categoryOf = (path: CategoryPath): Id => path.at(-1) ?? 0;

/**
 * A tap on a category of a level: chooses it, or takes the choice back.
 * @param stepsUp On the first level a tap leaves deeper choices first, and the level only then.
 */
export function chooseCategory(
  path: CategoryPath,
  level: number,
  { id, stepsUp = false }: { id: Id; stepsUp?: boolean },
): CategoryPath {
  const above = path.slice(0, level);
  const isChosen = sameId(path[level], id);
  const leavesDeeper = stepsUp && level === 0 && path.length > 1;
  return isChosen && !leavesDeeper ? above : [...above, id];
}

/** From the first level down to the category; nothing when the tree doesn't have it. */
export function pathTo(id: Id, tree: readonly MarketCategory[]): CategoryPath | undefined {
  for (const category of tree) {
    if (sameId(category.id, id)) return [category.id];
    const below = pathTo(id, category.children ?? []);
    if (below) return [category.id, ...below];
  }
  return undefined;
}

/** What each level offers, as far down as there are choices. */
export function levelsOf(path: CategoryPath, tree: readonly MarketCategory[]) {
  const levels = [tree];
  for (const id of path) {
    const chosen = levels.at(-1)!.find((category) => sameId(category.id, id));
    if (!chosen?.children?.length) break;
    levels.push(chosen.children);
  }
  return levels;
}
