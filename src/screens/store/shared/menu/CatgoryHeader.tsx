/*
 * Shows either the chips of a category's sub-categories or, where there are none to choose from, a
 * heading with the category's name. Beside it a button steps through the column counts. Both
 * choices belong to the parent: they come in as props and changes go out through the callbacks.
 */
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { Chips } from "@/components/choices/Chips";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import { AppUtils } from "@/core/utils/AppUtils";
import { type Id } from "@/core/utils/sameId";

import type { MenuCategory } from "../catalogueRecords";

type Columns = "1" | "2" | "3";

/**
 * Goes round: 1, 2, 3 and back to 1.
 */
const nextColumns: Record<Columns, Columns> = { 1: "2", 2: "3", 3: "1" };
/**
 * The picture tells where a press leads, not what shows now: with one column it is the grid.
 */
const nextIcons = { 1: "grid-outline", 2: "apps", 3: "list" } as const;

interface Props {
  category?: MenuCategory;
  subCategoryId?: Id;
  onSubCategoryChange?(id?: Id): void;
  columns: Columns;
  onLayoutChange(columns: Columns): void;
}

/** What shows of a menu, its sub-categories, and how many items stand in a row. */
export function CatgoryHeader({
  category,
  subCategoryId,
  onSubCategoryChange,
  columns,
  onLayoutChange,
}: Props) {
  const translate = useTranslate();
  const { locale } = useLocale();
  // Gives an empty text where there is no name, so that the heading's `||` falls through to "all".
  const nameOf = (one?: { name_en?: string | null }) =>
    AppUtils.getLocaleField(one, "name", locale, one?.name_en) ?? "";
  // Without a handler the sub-categories are left out, and the heading shows instead.
  const subCategories = (onSubCategoryChange && category?.sub_categories) ?? [];
  // Chips compare texts, so ids are made strings. Pressing the selected chip again clears it: with
  // 7 selected, "7" equals String(7) and the parent hears undefined.
  return (
    <View className="flex-row items-center bg-background pb-2">
      <View className="flex-1">
        {subCategories.length > 0 ? (
          <Chips
            label="category"
            options={subCategories.map((one) => ({ value: String(one.id), label: nameOf(one) }))}
            selected={subCategoryId === undefined ? undefined : String(subCategoryId)}
            onSelect={(id) => onSubCategoryChange?.(id === String(subCategoryId) ? undefined : id)}
          />
        ) : (
          <TextProximaSoft role="heading" numberOfLines={2} className="pl-4 text-base font-bold">
            {nameOf(category) || translate("all").toUpperCase()}
          </TextProximaSoft>
        )}
      </View>
      <IconButton
        set="Ionicons"
        icon={nextIcons[columns]}
        label="change_view"
        onPress={() => onLayoutChange(nextColumns[columns])}
      />
    </View>
  );
}
