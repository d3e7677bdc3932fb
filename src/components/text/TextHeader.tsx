/*
 * Renders a TextProximaSoft as a bold heading, with the caller's role, class and style placed
 * after the defaults.
 */
import { cn } from "@/core/cn";

import { TextProximaSoft, type TextProximaSoftProps } from "./TextProximaSoft";

export const TextHeader = ({ className, style, ...props }: TextProximaSoftProps) => (
  <TextProximaSoft
    role="heading"
    {...props}
    className={cn("text-2xl", className)}
    style={[{ fontWeight: "bold" }, style]}
  />
);
