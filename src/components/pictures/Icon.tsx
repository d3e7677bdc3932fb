/*
 * Draws a letter of an icon font as a picture. `Icon` joins the class names from the surrounding
 * `TextColor` with its own, `TintedGlyph` turns them into a style and a colour, and `Glyph` picks
 * the font's component.
 */
import { type ComponentType, type ReactNode, use } from "react";
import type { StyleProp, TextStyle } from "react-native";
import { withUniwind } from "uniwind";

import { cn } from "@/core/cn";

import { TextColor } from "../text/TextColor";
import { iconSets } from "./iconSets";
import "./iconFonts";

export type IconSet = keyof typeof iconSets;
/**
 * Ties the name to its set: a glyph that another set has doesn't compile here.
 */
export type IconName<S extends IconSet> = keyof (typeof iconSets)[S]["glyphMap"] & string;

type Props<S extends IconSet> = {
  set: S;
  name: IconName<S>;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
};

function Glyph<S extends IconSet>({ set, style, ...props }: Props<S>) {
  const Set = iconSets[set] as ComponentType<Omit<Props<S>, "set"> & { "aria-hidden": true }>;
  // A glyph is a letter without meaning, which nobody should hear.
  return <Set aria-hidden {...props} style={[style, props.color && { color: props.color }]} />;
}

/**
 * One `className` feeds both props. `Glyph` puts the colour last in its style list, so it wins
 * over one in `style`.
 */
const TintedGlyph = withUniwind(Glyph, {
  style: { fromClassName: "className" },
  color: { fromClassName: "className", styleProperty: "color" },
}) as <S extends IconSet>(props: Props<S> & { className?: string }) => ReactNode;

/** `<Icon set="Ionicons" name="home" className="text-brand" />` */
export const Icon = <S extends IconSet>({
  className,
  ...props
}: Props<S> & { className?: string }) => (
  <TintedGlyph<S> {...(props as Props<S>)} className={cn(use(TextColor), className)} />
);
