/*
 * Shows the chosen category as a row and opens a sheet of chips to change it. The parent owns the
 * id; the path through the category tree is worked out from it on each render. Every change in the
 * chips goes to the parent at once, so the sheet holds no draft: its button only closes it, and
 * closing it another way keeps the choice too.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetTitle } from "@/components/text/SheetTitle";
import { useTranslate } from "@/core/i18n/useTranslate";
import { type Id, sameId } from "@/core/utils/sameId";

import { CategoryChips } from "../filter/CategoryChips";
import { categoryOf, levelsOf, pathTo } from "../filter/chooseCategory";
import { categoriesQuery } from "../parts/marketLists";
import { PickerRow } from "./PickerRow";

interface Props {
  value: Id;
  onChange(id: Id): void;
}

/** An ad's category, of any level. */
export function CategoryField({ value, onChange }: Props) {
  const translate = useTranslate();
  const { data: tree = [] } = useQuery(categoriesQuery);
  const [isOpen, setIsOpen] = useState(false);
  const path = pathTo(value, tree) ?? [];
  // Looks for the id among the levels along the path. Until the tree has loaded there may be no
  // match, and the row then shows the prompt although `value` is set.
  const chosen = levelsOf(path, tree)
    .flat()
    .find(({ id }) => sameId(id, value));
  return (
    <>
      <PickerRow
        text={chosen?.name ?? "Select a Category"}
        isChosen={!!chosen}
        onPress={() => setIsOpen(true)}
      />
      <Sheet
        open={isOpen}
        label={translate("please_select_category")}
        onClose={() => setIsOpen(false)}
      >
        <SheetTitle title="please_select_category" />
        <View className="gap-5 px-4">
          <CategoryChips
            stepsUp
            hasTitle={false}
            path={path}
            onChange={(next) => onChange(categoryOf(next))}
          />
          <Button tone="brand" title="ok" disabled={!value} onPress={() => setIsOpen(false)} />
        </View>
      </Sheet>
    </>
  );
}
