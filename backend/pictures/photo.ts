/*
 * Draws a picture from emojis: the first one large in the middle, up to four more at its sides,
 * over a gradient in the first one's hue. Sizes and distances are shares of the height, so a
 * drawing keeps its looks at any scale.
 */
import { hueOf, placeEmoji, split } from "./emoji";

/** Emojis on a gradient in the first one's colours: that one in the middle, the rest around it. */
export async function drawPhoto(emojis: string, width: number, height: number) {
  const { default: sharp } = await import("sharp");
  const [main = "", ...others] = split(emojis);
  // Measured in heights from the middle. At 900 by 600 this gives 114, 798, -114 and 1020, so the
  // outer two are cut by the edges; at 1200 by 500 they lie inside, at 130 and 1075.
  const sides = [-0.56, 0.58, -0.94, 0.95].map((offset) => width / 2 + offset * height);
  const layers = [
    ...others.slice(0, sides.length).map((emoji, index) => {
      // Follows the order of sides: even ones are on the left and lower, odd ones on the right and
      // higher.
      const place = index % 2 ? { y: height * 0.36, turn: 14 } : { y: height * 0.64, turn: -12 };
      return placeEmoji(emoji, { ...place, x: sides[index]!, size: height * 0.38 });
    }),
    placeEmoji(main, { x: width / 2, y: height / 2, size: height * 0.7 }),
  ];
  const hue = await hueOf(main);
  const background = `
    <svg width="${width}" height="${height}" xmlns="http://www.w3.org/2000/svg">
      <linearGradient id="sky" x1="0" y1="0" x2="1" y2="1">
        <stop stop-color="hsl(${hue + 12}, 90%, 84%)"/>
        <stop offset="1" stop-color="hsl(${hue - 14}, 78%, 62%)"/>
      </linearGradient>
      <radialGradient id="light">
        <stop stop-color="white" stop-opacity=".75"/>
        <stop offset="1" stop-color="white" stop-opacity="0"/>
      </radialGradient>
      <rect width="100%" height="100%" fill="url(#sky)"/>
      <circle cx="50%" cy="50%" r="${height * 0.62}" fill="url(#light)"/>
      <ellipse cx="50%" cy="87%" rx="${height * 0.27}" ry="${height * 0.045}" opacity=".15"/>
    </svg>`;
  return sharp(Buffer.from(background))
    .composite(await Promise.all(layers))
    .png({ compressionLevel: 1 })
    .toBuffer();
}
