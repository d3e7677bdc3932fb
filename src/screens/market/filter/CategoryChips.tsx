/*
 * Fetches the category tree and draws a group of chips for each level that the path opens up. A
 * tap builds a new path, cut off at the tapped level, and hands it to the caller, who owns it.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { QueryView } from "@/components/lists/QueryView";
import { sameId } from "@/core/utils/sameId";

import { categoriesQuery } from "../parts/marketLists";
import { ChoiceChips } from "./ChoiceChips";
import { type CategoryPath, chooseCategory, levelsOf } from "./chooseCategory";

interface Props {
  path: CategoryPath;
  onChange(path: CategoryPath): void;
  /** See `chooseCategory`. */
  stepsUp?: boolean;
  /** False where a sheet's own title says it. */
  hasTitle?: boolean;
}

/**
 * By level, counted from 0. The third has no title and is indented instead.
 */
const titles = ["please_select_category", "Sub Category", undefined];

/** Three levels of categories, each below the choice above it. */
export function CategoryChips({ path, onChange, stepsUp, hasTitle = true }: Props) {
  const categories = useQuery(categoriesQuery);
  // The key contains the choice above, so a group mounts anew when that changes, as from `1-5` to
  // `1-7`. `hasTitle` affects the first level alone.
  return (
    <QueryView query={categories}>
      {(tree) => (
        <View className="gap-4">
          {levelsOf(path, tree).map((options, level) =>
            options.length ? (
              <ChoiceChips
                key={`${level}-${path[level - 1]}`}
                title={level || hasTitle ? titles[level] : undefined}
                options={options.map(({ id, name }) => ({ value: id, label: name }))}
                isChosen={(id) => sameId(path[level], id)}
                onSelect={(id) => onChange(chooseCategory(path, level, { id, stepsUp }))}
                className={level > 1 ? "pl-6" : undefined}
              />
            ) : null,
          )}
        </View>
      )}
    </QueryView>
  );
}
