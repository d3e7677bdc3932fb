const shapes: Partial<Record<number, { height: number; radius: number }>> = {
  1: { height: 0.5, radius: 0.75 },
  2: { height: 0.75, radius: 1.5 },
};

export const StyleHelper = {
  /** The style of a shadow that looks alike on both kinds of phone. */
  shadow(elevation: number, shadowOpacity = 0.1, width = 0, shadowColor = "black") {
    const { height, radius } = shapes[elevation] ?? { height: elevation - 1, radius: elevation };
    return {
      shadowColor,
      shadowOffset: { width, height },
      shadowOpacity,
      shadowRadius: radius,
      elevation,
    };
  },
};
