import { join } from "node:path";

export const split = (emojis: string) =>
  [...new Intl.Segmenter().segment(emojis)].map(({ segment }) => segment);

export function emojiFile(emoji: string) {
  const points = Array.from(emoji, (part) => part.codePointAt(0)!.toString(16));
  const name = points.filter((point) => point !== "fe0f").join("-");
  return join(__dirname, "../images/emoji", `${name}.webp`);
}

interface Place {
  /** Its middle. */
  x: number;
  y: number;
  size: number;
  /** In degrees. */
  turn?: number;
  /** The picture that it must not stick out of. */
  within?: { width: number; height: number };
}

/** An emoji as a layer of a picture. */
export async function placeEmoji(emoji: string, { x, y, size, turn = 0, within }: Place) {
  const { default: sharp } = await import("sharp");
  const { data, info } = await sharp(emojiFile(emoji))
    .resize(Math.round(size))
    .rotate(turn, { background: "#0000" })
    .png({ compressionLevel: 1 })
    .toBuffer({ resolveWithObject: true });
  const keep = (start: number, most?: number) =>
    Math.round(most === undefined ? start : Math.min(most, Math.max(0, start)));
  return {
    input: data,
    left: keep(x - info.width / 2, within && within.width - info.width),
    top: keep(y - info.height / 2, within && within.height - info.height),
  };
}

/** The hue that an emoji has on average, or a calm blue if it is grey. */
export async function hueOf(emoji: string) {
  const { default: sharp } = await import("sharp");
  const pixels = await sharp(emojiFile(emoji)).resize(16).raw().toBuffer();
  let [x, y, weight] = [0, 0, 0];
  for (let i = 0; i < pixels.length; i += 4) {
    const [r = 0, g = 0, b = 0, alpha = 0] = pixels.subarray(i, i + 4);
    x += (r - (g + b) / 2) * alpha;
    y += ((g - b) * Math.sqrt(3) * alpha) / 2;
    weight += alpha;
  }
  return Math.hypot(x, y) < 20 * weight ? 205 : (Math.atan2(y, x) * 180) / Math.PI;
}
