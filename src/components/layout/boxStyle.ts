/*
 * Lets layout components take style properties as plain props. One list of names feeds both the
 * type and the loop that sorts the props, so a name added there is accepted and moved in one step.
 */
import type { ViewProps, ViewStyle } from "react-native";

const properties = [
  "width",
  "height",
  "padding",
  "paddingTop",
  "paddingBottom",
  "paddingLeft",
  "paddingRight",
  "paddingHorizontal",
  "paddingVertical",
  "margin",
  "marginTop",
  "marginBottom",
  "marginLeft",
  "marginRight",
  "marginHorizontal",
  "marginVertical",
  "backgroundColor",
  "borderRadius",
] as const;

export type BoxProps = ViewProps &
  Pick<ViewStyle, (typeof properties)[number]> & {
    /** True stands for 1. */
    flex?: boolean | number;
  };

/** Parts the props that are style properties from the view's own; `isGiven` says which count. */
export function boxStyle({ flex, ...props }: BoxProps, isGiven: (value: unknown) => boolean) {
  // `isGiven` has no say here: true becomes 1, 2 stays 2, and 0 or false sets nothing.
  const style: ViewStyle = flex ? { flex: Number(flex) } : {};
  const rest: ViewProps = { ...props };
  for (const property of properties) {
    if (isGiven(props[property])) Object.assign(style, { [property]: props[property] });
    delete rest[property as keyof ViewProps];
  }
  return { style, rest };
}
