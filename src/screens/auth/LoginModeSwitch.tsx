/*
 * Draws one tab for each entry of labels and reports a press on the tab that isn't chosen. The
 * chosen mode lives in the caller, which passes it back in through mode. The tabs follow the order
 * in which the keys were written, so { email, phone } puts email first.
 */
import { View } from "react-native";

import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { cn } from "@/core/cn";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

export type LoginMode = "phone" | "email";

interface Props {
  /** In their order. */
  labels: Record<LoginMode, TranslationKey>;
  mode: LoginMode;
  onChange(mode: LoginMode): void;
}

/** Chooses what names a person's account. */
export const LoginModeSwitch = ({ labels, mode, onChange }: Props) => (
  <View role="tablist" className="h-12 flex-row rounded-full bg-card p-1">
    {(Object.keys(labels) as LoginMode[]).map((option) => {
      // The chosen tab is disabled, so onChange fires just for a real change. ForgotPasswordScreen
      // relies on that, as its handler empties the fields.
      const isChosen = option === mode;
      return (
        <TouchableOpacity
          key={option}
          accessibilityRole="tab"
          aria-selected={isChosen}
          disabled={isChosen}
          className={cn("flex-1 items-center justify-center rounded-full", isChosen && "bg-brand")}
          onPress={() => onChange(option)}
        >
          <TextProximaSoft className={cn("font-bold", isChosen && "text-white")}>
            <TextI18n code={labels[option]} />
          </TextProximaSoft>
        </TouchableOpacity>
      );
    })}
  </View>
);
