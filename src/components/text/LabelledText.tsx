/*
 * Nests the translated label and the value in one outer text, so that they wrap together as one
 * paragraph. The remaining props style the outer text, and labelClassName the label alone.
 */
import type { ReactNode } from "react";

import type { Code } from "@/core/i18n/TranslationTable";

import { TextProximaSoft, type TextProximaSoftProps } from "./TextProximaSoft";

interface Props<Key extends string> extends Omit<
  TextProximaSoftProps,
  "code" | "params" | "children"
> {
  label: Code<Key>;
  value: ReactNode;
  labelClassName?: string;
}

/** "Label: value" in one text. */
export const LabelledText = <Key extends string>({
  label,
  value,
  labelClassName,
  ...props
}: Props<Key>) => (
  <TextProximaSoft {...props}>
    <TextProximaSoft code={label} className={labelClassName} />
    {": "}
    {value}
  </TextProximaSoft>
);
