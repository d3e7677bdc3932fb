/** The partner's typeface. On phones each weight is a family of its own. */
export const Fonts = {
  Trelis: "TrelisSolid-Regular",
  Treliss: {
    Regular: "TrelisSolid-Regular",
    Medium: "TrelisSolid-Medium",
    Bold: "TrelisSolid-Bold",
  },
};

export type PartnerFace = keyof typeof Fonts.Treliss;
const weights = { Regular: "normal", Medium: "500", Bold: "bold" } as const;

/** The typeface has Latin letters only: in it, all others would lose their weight. */
export const partnerFont = (face: PartnerFace, text?: string | null) =>
  /[^\0-ɏ‐-‧]/.test(text ?? "")
    ? { fontWeight: weights[face] }
    : { fontFamily: Fonts.Treliss[face] };
