/*
 * Lets the person pick a birth date in three boxes that share one option sheet. Pressing a box
 * names the part to choose, and the sheet takes its title, options and current value from that
 * part. A choice goes through changeDate before it reaches the parent, which owns the date, so a
 * new month or year can clear the day.
 */
import { useState } from "react";
import { View } from "react-native";

import { OptionSheet } from "@/components/choices/OptionSheet";
import { FormField } from "@/components/fields/FormField";

import {
  type BirthDate,
  changeDate,
  generateDays,
  generateMonths,
  generateYears,
  isHalfFilled,
  onGetMaxDaysInMonth,
} from "./birthDate";
import { ChoiceBox } from "./ChoiceBox";

/**
 * The key order is the order of the boxes, and each key must also be a field of BirthDate.
 */
const titles = { day: "choose_day", month: "choose_month", year: "choose_year" } as const;
type Part = keyof typeof titles;

interface Props {
  value: BirthDate;
  onChange(date: BirthDate): void;
}

export function BirthDateField({ value, onChange }: Props) {
  const [open, setOpen] = useState<Part>();
  // Kept apart from the open part, so that the title and options stay in place when closing clears
  // that one.
  const [shown, setShown] = useState<Part>("day");
  const choices: Record<Part, () => string[]> = {
    // The days follow the month and year chosen so far: February 2023 offers 28, and no month
    // offers 31.
    day: () => generateDays(onGetMaxDaysInMonth(value)),
    month: generateMonths,
    year: () => generateYears(),
  };
  return (
    <FormField label="date_of_birth" error={isHalfFilled(value) && "msg_date_incomplete"}>
      <View className="flex-row gap-2">
        {(Object.keys(titles) as Part[]).map((part) => (
          <ChoiceBox
            key={part}
            label={part}
            value={value[part]}
            className="flex-1"
            onPress={() => {
              setShown(part);
              setOpen(part);
            }}
          />
        ))}
      </View>
      <OptionSheet
        open={!!open}
        title={titles[shown]}
        options={choices[shown]().map((number) => ({ value: number, label: number }))}
        value={value[shown]}
        near={shown === "year" ? "2000" : undefined}
        onSelect={(number) => onChange(changeDate(value, { [shown]: number }))}
        onClose={() => setOpen(undefined)}
      />
    </FormField>
  );
}
