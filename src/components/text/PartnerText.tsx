/*
 * Picks the partner's font by the face and the text itself, which is why the child is a plain
 * string. The caller's style comes last and wins.
 */
import { type PartnerFace, partnerFont } from "../theme/Fonts";
import { TextProximaSoft, type TextProximaSoftProps } from "./TextProximaSoft";

interface Props extends Omit<TextProximaSoftProps, "code" | "params" | "children" | "fontWeight"> {
  face?: PartnerFace;
  children?: string | null;
}

/** A text in the partner's typeface. */
export const PartnerText = ({ face = "Regular", style, children, ...props }: Props) => (
  <TextProximaSoft {...props} style={[partnerFont(face, children), style]}>
    {children}
  </TextProximaSoft>
);
