/*
 * Wraps the shared input for e-mail addresses. White space is removed anywhere in the text before
 * the caller gets it, and the caller's inputProps win over the keyboard settings given here.
 */
import type { ComponentProps } from "react";

import { Input } from "@/components/fields/Input";

type Props = ComponentProps<typeof Input> & { onChangeText(email: string): void };

/** Leaves out the blanks that keyboards add after an address they suggest. */
export const EmailInput = ({ onChangeText, inputProps, ...props }: Props) => (
  <Input
    wrapperStyle={{ margin: 0 }}
    {...props}
    onChangeText={(text) => onChangeText(text.replace(/\s/g, ""))}
    inputProps={{
      keyboardType: "email-address",
      autoCapitalize: "none",
      autoCorrect: false,
      autoComplete: "email",
      returnKeyType: "next",
      submitBehavior: "submit",
      ...inputProps,
    }}
  />
);
