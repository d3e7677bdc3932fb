// Uniwind only asks what a colour is in hexadecimal form, which the browser tells. The library knows
// thirty colour spaces for that.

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
  const { data } = context.getImageData(0, 0, 1, 1);
  const hex = `#${Array.from(data, (part) => part.toString(16).padStart(2, "0")).join("")}`;
  return { hex, alpha: data[3] / 255 };
}

export function parse(text) {
  if (!known.has(text)) known.set(text, read(text));
  return known.get(text);
}

export const formatHex8 = ({ hex }) => hex;
export const formatHex = ({ hex }) => hex.slice(0, 7);
