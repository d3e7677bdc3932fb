import { TextProximaSoft, type TextProximaSoftProps } from "./TextProximaSoft";
import { Fonts } from "./theme/Fonts";

interface Props extends Omit<TextProximaSoftProps, "children" | "fontWeight"> {
  face?: keyof typeof Fonts.Treliss;
  children?: string | null;
}

const weights = { Regular: "normal", Medium: "500", Bold: "bold" } as const;

/** A text in the partner's typeface. It has Latin letters only: other scripts take the app's own. */
export function PartnerText({ face = "Regular", style, children, ...props }: Props) {
  const isLatin = !/[^\0-ɏ‐-‧]/.test(children ?? "");
  const font = isLatin ? { fontFamily: Fonts.Treliss[face] } : { fontWeight: weights[face] };
  return (
    <TextProximaSoft {...props} style={[font, style]}>
      {children}
    </TextProximaSoft>
  );
}
