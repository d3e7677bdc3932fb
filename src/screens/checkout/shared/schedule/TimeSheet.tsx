/*
 * Draws a bottom sheet with a chip for each day, the chosen day's slots in two columns and a
 * button to confirm. It holds no choice itself: the caller passes `choice` in and gets each tap
 * back through `onChoose`, with `useChosenTime` as a ready-made holder for that state. What is
 * shown as chosen is worked out anew on every render, so a choice that no longer fits the days
 * falls back to the first day or the first time.
 */
import { BottomSheetFlatList } from "@gorhom/bottom-sheet";
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Chips } from "@/components/choices/Chips";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { formatSlot, type OfferedDay } from "./scheduleTimes";

export interface Choice {
  day: number;
  time?: number;
}

interface Props {
  visible: boolean;
  /** Translation keys. */
  title: string;
  buttonLabel: string;
  days: OfferedDay[];
  choice: Choice;
  /**
   * A tap on a day sends only `day`, which drops the earlier time, so the new day starts at its
   * first slot.
   */
  onChoose(choice: Choice): void;
  /** Nothing stands for as soon as possible. Gives `false` where the person is to choose again. */
  onConfirm(time?: number): unknown;
  /**
   * Called when the sheet closes itself, and after a confirm that gave anything but `false`.
   */
  onClose(): void;
}

/** Keeps the place in a list of days and their times. */
export function useChosenTime(firstDay = 0) {
  const [choice, setChoice] = useState<Choice>({ day: firstDay });
  // `reset` leaves out `time` as well, so the first slot of `firstDay` counts as chosen again.
  return { choice, onChoose: setChoice, reset: () => setChoice({ day: firstDay }) };
}

/** A day, and a time on it. The first one is chosen until the person takes another. */
export function TimeSheet({
  visible,
  title,
  buttonLabel,
  days,
  choice,
  onChoose,
  onConfirm,
  onClose,
}: Props) {
  const translate = useTranslate();
  const { bottom } = useSafeAreaInsets();
  // The days can become fewer while a choice is held: with `day: 2` and only two days left, the
  // first day is shown.
  const index = days[choice.day] ? choice.day : 0;
  const { title: dayTitle = "asap", times = [], minutes } = days[index] ?? {};
  // Compared by value, so a held time that has left the list gives way to the first one. An empty
  // list gives `undefined`, which `onConfirm` takes as as soon as possible.
  const chosen = times.find((time) => time === choice.time) ?? times[0];

  // Looks at all days and not just the chosen one, so the sheet keeps its height when the person
  // switches to a day without times.
  const hasTimes = days.some((day) => day.times.length > 0);
  return (
    <Sheet
      isList
      open={visible}
      label={translate(title)}
      snapPoints={[hasTimes ? "70%" : 280]}
      onClose={onClose}
    >
      <SheetTitle title={title} />
      {days.length > 1 && (
        <View className="pb-2">
          <Chips
            label="date"
            options={days.map((day, value) => ({ value, label: translate(day.title) }))}
            selected={index}
            onSelect={(day) => onChoose({ day })}
          />
        </View>
      )}
      {times.length > 0 ? (
        <BottomSheetFlatList
          key={index}
          data={times}
          numColumns={2}
          keyExtractor={String}
          style={{ flex: 1 }}
          contentContainerStyle={{ paddingHorizontal: 12, paddingBottom: 12 }}
          renderItem={({ item: time }: { item: number }) => (
            <Slot
              label={formatSlot(time, minutes)}
              isChosen={time === chosen}
              onPress={() => onChoose({ day: index, time })}
            />
          )}
        />
      ) : (
        <View className="flex-1 justify-center px-8">
          <TextProximaSoft
            code={dayTitle === "asap" ? "msg_as_soon_as_possible" : "msg_no_times_left"}
            fontSize={16}
            className="text-center text-muted-foreground"
          />
        </View>
      )}
      <View className="px-4 pt-3" style={{ paddingBottom: bottom + 12 }}>
        <Button
          title={buttonLabel}
          tone="brand"
          onPress={() => onConfirm(chosen) !== false && onClose()}
        />
      </View>
    </Sheet>
  );
}

const Slot = ({
  label,
  isChosen,
  onPress,
}: {
  label: string;
  isChosen: boolean;
  onPress(): void;
}) => (
  <TouchableOpacity
    role="radio"
    aria-checked={isChosen}
    className={cn(
      "m-1 min-h-11 flex-1 items-center justify-center rounded-lg border px-1",
      isChosen ? "border-brand bg-brand" : "border-border",
    )}
    onPress={onPress}
  >
    <TextProximaSoft
      fontSize={13}
      className={cn("text-center", isChosen && "text-brand-foreground")}
    >
      {label}
    </TextProximaSoft>
  </TouchableOpacity>
);
