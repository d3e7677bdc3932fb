/*
 * Makes the browser's reading of a colour text into a small object whose methods compute a new
 * colour and leave the old one as it is. Color reads the text, and create builds each result.
 */
import { readColour } from "./readColour";

// The navigator only makes its colours lighter, darker and see-through. The library knows all colour
// spaces for that.

const create = ([red, green, blue, opacity]) => {
  const shades = [red, green, blue];
  // Weighted by how bright each looks: full red gives about 76 and is dark, full green about 150
  // and is light.
  const brightness = (red * 299 + green * 587 + blue * 114) / 1000;
  const withOpacity = (value) => create([...shades, value]);
  return {
    shades,
    opacity,
    alpha: (value) => (value === undefined ? opacity : withOpacity(value)),
    fade: (ratio) => withOpacity(opacity * (1 - ratio)),
    darken: (ratio) => create([...shades.map((shade) => shade * (1 - ratio)), opacity]),
    mix(other, weight = 0.5) {
      const blend = (shade, index) => shade * (1 - weight) + other.shades[index] * weight;
      return create([...shades.map(blend), opacity * (1 - weight) + other.opacity * weight]);
    },
    isDark: () => brightness < 128,
    isLight: () => brightness >= 128,
    rgb() {
      return this;
    },
    string: () => `rgba(${shades.map(Math.round).join(", ")}, ${opacity})`,
  };
};

export default function Color(text) {
  // What is no colour becomes opaque black: an alpha of 255 gives an opacity of 1.
  const [red = 0, green = 0, blue = 0, alpha = 255] = readColour(String(text)) ?? [];
  return create([red, green, blue, alpha / 255]);
}
