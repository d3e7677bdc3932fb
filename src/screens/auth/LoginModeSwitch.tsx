import { View } from "react-native";

import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { cn } from "@/core/cn";

export type LoginMode = "phone" | "email";

const labels = { phone: "Phone", email: "email" } as const;

interface Props {
  mode: LoginMode;
  onChange(mode: LoginMode): void;
}

/** Chooses what a person signs in with. */
export const LoginModeSwitch = ({ mode, onChange }: Props) => (
  <View role="tablist" className="h-12 flex-row rounded-full bg-card p-1">
    {(["phone", "email"] as const).map((option) => {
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
