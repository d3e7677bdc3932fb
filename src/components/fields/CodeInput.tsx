import type { ComponentProps } from "react";

import { Icon } from "../pictures/Icon";
import { Input } from "./Input";

type Props = ComponentProps<typeof Input> & { onChangeText(code: string): void };

/** A one-time code, which phones offer from the message that brought it. */
export const CodeInput = ({ onChangeText, inputProps, ...props }: Props) => (
  <Input
    wrapperStyle={{ margin: 0 }}
    iconLeft={
      <Icon
        set="MaterialCommunityIcons"
        name="message-processing-outline"
        size={20}
        className="text-brand"
      />
    }
    {...props}
    // Some messages write the code in groups.
    onChangeText={(text) => onChangeText(text.replace(/\s/g, ""))}
    inputProps={{
      keyboardType: "phone-pad",
      autoComplete: "one-time-code",
      textContentType: "oneTimeCode",
      returnKeyType: "done",
      ...inputProps,
    }}
  />
);
