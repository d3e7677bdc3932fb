import { Switch } from "react-native";

import type { Code } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props<Key extends string> {
  /** For people who listen: a translation key or a text. */
  label: Code<Key>;
  isOn: boolean;
  onChange(isOn: boolean): void;
  disabled?: boolean;
}

/** Switches a setting on and off. */
export function Toggle<Key extends string>({ label, isOn, onChange, disabled }: Props<Key>) {
  const translate = useTranslate();
  return (
    <Switch
      aria-label={translate(label as string)}
      value={isOn}
      onValueChange={onChange}
      disabled={disabled}
      trackColorOnClassName="accent-brand"
      trackColorOffClassName="accent-muted-foreground/50"
      thumbColorClassName="accent-white"
    />
  );
}
