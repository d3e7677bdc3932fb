/*
 * Builds pictures out of emoji images. The text is split into single emojis, each of which leads
 * to a file named by its code points. The first one sets the background's hue and is drawn large;
 * up to four more go around it, and sharp merges them into one PNG.
 */
import { join } from "node:path";

/**
 * Splits by what a reader sees as one character, so an emoji joined from several code points stays
 * whole.
 */
export const split = (emojis: string) =>
  [...new Intl.Segmenter().segment(emojis)].map(({ segment }) => segment);

/**
 * The variation selector fe0f is left out of the name: a heart of 2764 and fe0f leads to
 * 2764.webp.
 */
export function emojiFile(emoji: string) {
  const points = Array.from(emoji, (part) => part.codePointAt(0)!.toString(16));
  return join(
    __dirname,
    "images/emoji",
    `${points.filter((point) => point !== "fe0f").join("-")}.webp`,
  );
}

/** Draws emojis on a gradient in the first one's colours: that one in the middle, the rest around it. */
export async function compose(emojis: string, width: number, height: number) {
  const { default: sharp } = await import("sharp");
  const [main = "", ...others] = split(emojis);

  const place = async (emoji: string, size: number, x: number, y: number, turn = 0) => {
    const { data, info } = await sharp(emojiFile(emoji))
      .resize(Math.round(size))
      .rotate(turn, { background: "#0000" })
      .png({ compressionLevel: 1 })
      .toBuffer({ resolveWithObject: true });
    // Turning enlarges the picture, so its corner is reckoned from the size after the turn. The
    // offsets must be whole numbers for sharp.
    const [left, top] = [x - info.width / 2, y - info.height / 2].map(Math.round);
    return { input: data, left, top };
  };
  // Offsets count in heights from the middle: at 400 by 200 the first lies at 200 - 112 = 88. Even
  // places are on the left, odd ones on the right.
  const sides = [-0.56, 0.58, -0.94, 0.95].map((offset) => width / 2 + offset * height);
  const around = others
    .slice(0, sides.length)
    .map((emoji, index) =>
      place(
        emoji,
        height * 0.38,
        sides[index]!,
        height * (index % 2 ? 0.36 : 0.64),
        index % 2 ? 14 : -12,
      ),
    );

  const hue = hueOf(await sharp(emojiFile(main)).resize(16).raw().toBuffer());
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
  // The main emoji comes last and so covers any neighbour that it touches.
  return sharp(Buffer.from(background))
    .composite(await Promise.all([...around, place(main, height * 0.7, width / 2, height / 2)]))
    .png({ compressionLevel: 1 })
    .toBuffer();
}

/** The hue that a picture's pixels have on average, or a calm blue if it is grey. */
export function hueOf(rgba: Buffer) {
  let [x, y, weight] = [0, 0, 0];
  for (let i = 0; i < rgba.length; i += 4) {
    const [r = 0, g = 0, b = 0, alpha = 0] = rgba.subarray(i, i + 4);
    // Each pixel pulls towards its hue, weighted by its opacity, so transparent ones do not count.
    // Pure blue alone gives -120 degrees, which hsl() takes as 240.
    x += (r - (g + b) / 2) * alpha;
    y += ((g - b) * Math.sqrt(3) * alpha) / 2;
    weight += alpha;
  }
  return Math.hypot(x, y) < 20 * weight ? 205 : (Math.atan2(y, x) * 180) / Math.PI;
}
