/*
 * Wraps the common text field for passwords and puts a show-or-hide switch at its right end. The
 * clear button is forced off, since it would take the switch's place as soon as there is text.
 * Callers can change most text settings through `inputProps`, but masking is set after them and
 * stays under this component's control.
 */
import { type ComponentProps, useState } from "react";

import { useTranslate } from "@/core/i18n/useTranslate";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { Icon } from "../pictures/Icon";
import { Input } from "./Input";

type Props = ComponentProps<typeof Input> & {
  /** Hides the text, whatever the person chose. */
  busy?: boolean;
};

/** A password, which the eye shows. */
export function PasswordInput({ busy, inputProps, ...props }: Props) {
  const translate = useTranslate();
  // Hidden at first on each mount. `busy` masks the text without touching this, so a shown
  // password is shown again once `busy` ends.
  const [isShown, setIsShown] = useState(false);
  return (
    <Input
      wrapperStyle={{ margin: 0 }}
      {...props}
      showClearButton={false}
      inputProps={{
        autoCapitalize: "none",
        autoCorrect: false,
        ...inputProps,
        secureTextEntry: !isShown || busy,
      }}
      iconRight={
        <TouchableOpacity
          accessibilityRole="switch"
          aria-label={translate("show")}
          aria-checked={isShown}
          hitSlop={10}
          onPress={() => setIsShown(!isShown)}
        >
          <Icon
            set="Feather"
            name={isShown ? "eye" : "eye-off"}
            size={18}
            className="text-muted-foreground"
          />
        </TouchableOpacity>
      }
    />
  );
}
