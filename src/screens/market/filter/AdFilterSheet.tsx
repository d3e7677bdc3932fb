/*
 * Draws the sheet that narrows a list of ads by province, kind, category, condition and, for a
 * person's own ads, status. Each tap sends a change to the caller, who has to merge it into
 * `choices` and pass the result back, or the chips won't show it. Provinces and categories are
 * fetched, while the other options are fixed lists.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { QueryView } from "@/components/lists/QueryView";
import { Sheet } from "@/components/overlays/Sheet";
import { Icon } from "@/components/pictures/Icon";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import { provincesQuery } from "../parts/marketLists";
import type { AdChoices } from "./adChoices";
import { kinds, states, types } from "./adOptions";
import { CategoryChips } from "./CategoryChips";
import { ChoiceChips } from "./ChoiceChips";

interface Props {
  open: boolean;
  choices: AdChoices;
  /**
   * Gets just the fields that change, such as `{ province_id: "" }` when a province is taken back.
   */
  onChange(changes: Partial<AdChoices>): void;
  onApply(): void;
  /**
   * The sheet gets this too, so it can be called without `onApply`, after changes have already
   * gone out.
   */
  onClose(): void;
  /** The person's own ads also have a status. */
  hasStatus?: boolean;
}

/** Narrows a list of ads. Its choices belong to the list, and stay there while it is closed. */
export function AdFilterSheet({ open, choices, onChange, onApply, onClose, hasStatus }: Props) {
  const translate = useTranslate();
  // A tap on the chosen value sends an empty text, which means no choice: with "a" chosen, "a"
  // gives "" and "b" gives "b".
  const toggle = (name: "type" | "status") => (value: string) =>
    onChange({ [name]: choices[name] === value ? "" : value });
  // Drawn in one of two places: above the categories, or below the condition when there is a
  // status. Unlike the other chips, a tap on the chosen kind sends the same key again and doesn't
  // clear it.
  const kind = (
    <ChoiceChips
      title="commercial"
      options={kinds}
      isChosen={(key) => key === choices.commercial}
      onSelect={(commercial) => onChange({ commercial })}
    />
  );
  return (
    <Sheet open={open} label={translate("filter")} onClose={onClose}>
      <SheetTitle title="filter" />
      <View className="gap-5 px-4">
        <Provinces
          chosen={choices.province_id}
          onChange={(province_id) => onChange({ province_id })}
        />
        {!hasStatus && kind}
        <CategoryChips path={choices.category} onChange={(category) => onChange({ category })} />
        <ChoiceChips
          title="Item Condition"
          options={types}
          isChosen={(type) => type === choices.type}
          onSelect={toggle("type")}
        />
        {hasStatus && kind}
        {hasStatus && (
          <ChoiceChips
            title="Item Status"
            options={states}
            isChosen={(status) => status === choices.status}
            onSelect={toggle("status")}
          />
        )}
        <Button
          tone="brand"
          title="ok"
          onPress={() => {
            // The choices have already reached the caller by now, so this takes no arguments and
            // only says that they should be used.
            onApply();
            onClose();
          }}
        />
      </View>
    </Sheet>
  );
}

/**
 * The provinces as chips under a heading that folds them away. An empty list draws nothing, not
 * even the heading.
 */
function Provinces({ chosen, onChange }: { chosen: string; onChange(id: string): void }) {
  const provinces = useQuery(provincesQuery);
  // Looks at the choice only when this mounts: the chips start unfolded if a province was chosen
  // by then. Later choices neither fold nor unfold them.
  const [isExpanded, setIsExpanded] = useState(!!chosen);
  // The ids become text because the choice is kept as text, and a strict comparison of a number
  // with it would never match.
  return (
    <QueryView query={provinces}>
      {(list) =>
        list.length ? (
          <View className="gap-1.5">
            <TouchableOpacity
              role="button"
              aria-expanded={isExpanded}
              className="min-h-11 flex-row items-center gap-2"
              onPress={() => setIsExpanded(!isExpanded)}
            >
              <TextProximaSoft fontSize={17} className="flex-1 font-bold">
                <TextProximaSoft code="please_select_location" />:
              </TextProximaSoft>
              <Icon
                set="Ionicons"
                name={isExpanded ? "chevron-up" : "chevron-down"}
                size={22}
                className="text-muted-foreground"
              />
            </TouchableOpacity>
            {isExpanded && (
              <ChoiceChips
                options={list.map(({ city_id, city_name }) => ({
                  value: String(city_id),
                  label: city_name,
                }))}
                isChosen={(id) => id === chosen}
                onSelect={(id) => onChange(id === chosen ? "" : id)}
              />
            )}
          </View>
        ) : null
      }
    </QueryView>
  );
}
