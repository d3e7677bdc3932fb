import { readColour } from "./readColour";

// Uniwind only asks what a colour is in hexadecimal form, which the browser tells. The library knows
// thirty colour spaces for that.

export function parse(text) {
  const data = readColour(text);
  if (!data) return undefined;
  const hex = `#${data.map((part) => part.toString(16).padStart(2, "0")).join("")}`;
  return { hex, alpha: data[3] / 255 };
}

export const formatHex8 = ({ hex }) => hex;
export const formatHex = ({ hex }) => hex.slice(0, 7);
