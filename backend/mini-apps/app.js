// What the pages share: the app around them, its language and its looks.
await window.appReady;

export const app = window.zorvik;
const isKhmer = app?.locale === "km";

export const say = (english, khmer) => (isKhmer ? khmer : english);

const root = document.documentElement;
const device = matchMedia("(prefers-color-scheme: dark)");
const paint = () => {
  const theme = app?.theme ?? "system";
  root.classList.toggle("dark", theme === "system" ? device.matches : theme === "dark");
};
paint();
addEventListener("appearance-change", paint);

root.lang = isKhmer ? "km" : "en";
for (const side of ["top", "bottom"])
  root.style.setProperty(`--${side}`, `${app?.insets[side] ?? 0}px`);

/** An element with its content: `make("p", { className: "soft" }, "Text")`. */
export function make(tag, fields = {}, ...content) {
  const { aria = {}, ...properties } = fields;
  const element = Object.assign(document.createElement(tag), properties);
  for (const name in aria) element.setAttribute(`aria-${name}`, aria[name]);
  element.append(...content);
  return element;
}

/** The platform's picture of an emoji, which not every device can draw. */
export const icon = (emoji) => {
  const points = Array.from(emoji, (part) => part.codePointAt(0).toString(16));
  const name = points.filter((point) => point !== "fe0f").join("-");
  return make("img", { className: "icon", src: `/images/emoji/${name}.webp`, alt: "" });
};
