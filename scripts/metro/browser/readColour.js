const canvas = document.createElement("canvas");
canvas.width = canvas.height = 1;
const context = canvas.getContext("2d", { willReadFrequently: true });
const known = new Map();

function read(text) {
  // A canvas ignores what is no colour, and keeps the one before.
  const isColour = ["#000", "#fff"].some((before) => {
    context.fillStyle = before;
    const unchanged = context.fillStyle;
    context.fillStyle = text;
    return context.fillStyle !== unchanged;
  });
  if (!isColour) return undefined;
  context.clearRect(0, 0, 1, 1);
  context.fillRect(0, 0, 1, 1);
  return Array.from(context.getImageData(0, 0, 1, 1).data);
}

/** Red, green, blue and alpha, from 0 to 255; nothing for what is no colour. */
export function readColour(text) {
  if (!known.has(text)) known.set(text, read(text));
  return known.get(text);
}
