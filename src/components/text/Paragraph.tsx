import { cn } from "@/core/cn";

import { fontSizes, TextProximaSoft, type TextProximaSoftProps } from "./TextProximaSoft";

/** A text of two lines or more, with room between them. */
export function Paragraph<Key extends string>({
  fontSize,
  className,
  ...props
}: TextProximaSoftProps<Key>) {
  const size = typeof fontSize === "string" ? fontSizes[fontSize] : fontSize;
  // On phones a class of relative height needs the size's class beside it.
  return (
    <TextProximaSoft
      lineHeight={size && size * 1.625}
      {...(props as TextProximaSoftProps)}
      fontSize={size}
      className={cn(!size && "text-sm leading-relaxed", className)}
    />
  );
}
