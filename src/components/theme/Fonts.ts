/** The partner's typeface. On phones each weight is a family of its own. */
export const Fonts = {
  Trelis: "TrelisSolid-Regular",
  Treliss: {
    Regular: "TrelisSolid-Regular",
    Medium: "TrelisSolid-Medium",
    Bold: "TrelisSolid-Bold",
  },
};
