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
  /** Comes before `onClose`. */
  onSelect(value: NoInfer<Value>): void;
  onClose(): void;
}

/** Chooses one of several, and closes with the choice. */
export function OptionSheet<Value extends string | number>({
  open,
  title,
  options,
  value,
  onSelect,
  onClose,
}: Props<Value>) {
  const translate = useTranslate();
  const name = translate(title);
  return (
    <Sheet open={open} label={name} onClose={onClose}>
      <SheetTitle title={title} />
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
