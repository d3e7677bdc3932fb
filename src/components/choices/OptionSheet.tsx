import { View } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";

import { ListRow } from "../lists/ListRow";
import { Sheet } from "../overlays/Sheet";
import { SheetTitle } from "../text/SheetTitle";
import type { Option } from "./Chips";

interface Props<Value extends string | number> {
  open: boolean;
  /** A translation key or a text. */
  title: string;
  options: readonly (Option<Value> & { description?: string })[];
  value?: NoInfer<Value> | null;
  /** What a long list begins around while nothing is chosen. */
  near?: NoInfer<Value>;
  /** Comes before `onClose`. */
  onSelect(value: NoInfer<Value>): void;
  onClose(): void;
}

/** Points of a row without a description. */
const row = 56;
/** Longer lists scroll below their title, and begin around what is chosen. */
const mostAtOnce = 12;

/** Chooses one of several, and closes with the choice. */
export function OptionSheet<Value extends string | number>({
  open,
  title,
  options,
  value,
  near,
  onSelect,
  onClose,
}: Props<Value>) {
  const translate = useTranslate();
  const name = translate(title);
  const isLong = options.length > mostAtOnce;
  const start = options.findIndex((option) => option.value === (value || near));
  const heading = <SheetTitle title={title} />;
  return (
    <Sheet
      open={open}
      label={name}
      onClose={onClose}
      {...(isLong && {
        snapPoints: ["70%"],
        title: heading,
        startAt: Math.max(0, start - 3) * row,
      })}
    >
      {!isLong && heading}
      <View role="radiogroup" aria-label={name}>
        {options.map(({ label, ...option }) => (
          <ListRow
            key={option.value}
            isChosen={option.value === value}
            icon={option.icon}
            title={label}
            description={option.description}
            onPress={() => {
              onSelect(option.value);
              onClose();
            }}
          />
        ))}
      </View>
    </Sheet>
  );
}
