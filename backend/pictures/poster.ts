/*
 * Draws an offer with its words and its emojis. The words are rendered first, because their height
 * decides where they start and, on a tall poster, how much room is left below for the emojis. All
 * colours come from the main emoji's hue. At the end the layers are laid over an SVG background
 * and returned as a PNG.
 */
import { createRequire } from "node:module";

import { hueOf, placeEmoji, split } from "./emoji";

/**
 * Only finds the path of the font file within its package; sharp loads the font from there.
 */
const fontOf = (weight: string) =>
  createRequire(__filename).resolve(
    `@expo-google-fonts/noto-sans-khmer/${weight}/NotoSansKhmer_${weight}.ttf`,
  );

/** An offer, as shops draw it: what it is in words, and the things themselves beside or below. */
export async function drawPoster(
  emojis: string,
  [title = "", text = ""]: (string | undefined)[],
  width: number,
  height: number,
) {
  const { default: sharp } = await import("sharp");
  const [main = "", ...others] = split(emojis);
  const hue = await hueOf(main);
  const isWide = width > 1.3 * height;
  // Every size below derives from this. At 1200 by 480 the poster is wide, unit is the smaller of
  // 480 and 672, and as a strip it gets letters of 0.19 * 480, about 91 pixels.
  const unit = Math.min(height, width * (isWide ? 0.56 : 1));
  // A strip is mostly drawn small, so its words are larger.
  const size = unit * (width > 2 * height ? 0.19 : 0.13);
  const margin = unit * 0.09;

  // Renders words as a transparent picture of their own, whose height the layout needs. The text
  // is markup, so "&" has to be escaped. At 72 dpi a point equals a pixel, and slice(3) turns
  // "800ExtraBold" into "ExtraBold".
  const write = (words: string, weight: string, pixels: number, colour: string) =>
    sharp({
      text: {
        text: `<span foreground="${colour}">${breakable(words).replaceAll("&", "&amp;")}</span>`,
        font: `Noto Sans Khmer ${weight.slice(3)} ${Math.round(pixels)}`,
        fontfile: fontOf(weight),
        width: Math.round((isWide ? width * 0.54 : width) - 1.5 * margin),
        wrap: "word-char",
        spacing: -Math.round(pixels * 0.1),
        dpi: 72,
        rgba: true,
      },
    })
      .png()
      .toBuffer({ resolveWithObject: true });
  const heading = await write(title, "800ExtraBold", size, hsl(hue, 70, 17));
  // With no text this is an empty string, which leaves out both the gap and the layer further
  // down.
  const detail = text && (await write(text, "500Medium", size * 0.56, hsl(hue, 45, 26)));
  const gap = size * 0.45;
  const textHeight = heading.info.height + (detail ? gap + detail.info.height : 0);
  const textTop = isWide ? (height - textHeight) / 2 : margin;

  // The middle of the main emoji: on the right of a wide poster, otherwise halfway between the end
  // of the words and the lower edge.
  const centre = isWide
    ? { x: width - height * 0.44, y: height * 0.52 }
    : { x: width / 2, y: (textTop + textHeight + height) / 2 };
  const room = isWide
    ? height * 0.66
    : Math.min(width * 0.7, (height - textTop - textHeight) * 0.84);
  // Offsets from centre as shares of room, then the turn: lower right, lower left, upper right. At
  // 1200 by 480 the first has its middle at 989 + 0.55 * 317, about 1163, and is 133 wide, so it
  // would stick out if within didn't pull it back.
  const corners: [number, number, number][] = [
    [0.55, 0.34, 14],
    [-0.48, 0.36, -12],
    [0.5, -0.4, 10],
  ];
  const around = others.slice(0, corners.length).map((emoji, index) => {
    const [x, y, turn] = corners[index]!;
    return placeEmoji(emoji, {
      x: centre.x + x * room,
      y: centre.y + y * room,
      size: room * 0.42,
      turn,
      within: { width, height },
    });
  });

  const background = `
    <svg width="${width}" height="${height}" xmlns="http://www.w3.org/2000/svg">
      <linearGradient id="sky" x1="0" y1="0" x2="1" y2="1">
        <stop stop-color="${hsl(hue + 10, 92, 90)}"/>
        <stop offset="1" stop-color="${hsl(hue - 12, 82, 68)}"/>
      </linearGradient>
      <radialGradient id="light">
        <stop stop-color="white" stop-opacity=".8"/>
        <stop offset="1" stop-color="white" stop-opacity="0"/>
      </radialGradient>
      <rect width="100%" height="100%" fill="url(#sky)"/>
      <circle cx="${centre.x}" cy="${centre.y}" r="${room * 0.95}" fill="url(#light)"/>
    </svg>`;
  // Later layers cover earlier ones: the main emoji, then the small ones, then the words on top.
  return sharp(Buffer.from(background))
    .composite([
      await placeEmoji(main, { ...centre, size: room, within: { width, height } }),
      ...(await Promise.all(around)),
      { input: heading.data, left: Math.round(margin), top: Math.round(textTop) },
      ...(detail
        ? [
            {
              input: detail.data,
              left: Math.round(margin),
              top: Math.round(textTop + heading.info.height + gap),
            },
          ]
        : []),
    ])
    .png({ compressionLevel: 1 })
    .toBuffer();
}

/** Khmer has no spaces between its words, so this marks where a line may end. */
const breakable = (words: string) =>
  [...new Intl.Segmenter("km", { granularity: "word" }).segment(words)]
    .map(({ segment }) => segment)
    .join("\u200b");

/**
 * Gives "#rrggbb", as the markup of the text layers doesn't take hsl(). For example, hsl(0, 100,
 * 50) gives "#ff0000".
 */
const hsl = (hue: number, saturation: number, lightness: number) => {
  const chroma = (saturation / 100) * Math.min(lightness / 100, 1 - lightness / 100);
  const channel = (offset: number) => {
    // hueOf can return a negative hue, down to -180. Adding 12, a full turn, keeps the remainder
    // from being negative.
    const k = (offset + hue / 30 + 12) % 12;
    const value = lightness / 100 - chroma * Math.max(-1, Math.min(k - 3, 9 - k, 1));
    return Math.round(value * 255)
      .toString(16)
      .padStart(2, "0");
  };
  return `#${channel(0)}${channel(8)}${channel(4)}`;
};
