import { Asset } from "expo-asset";

import { iconSets } from "./iconSets";

// All at once: the library would add each set to this style sheet as it is first seen, and the
// browser then fetches those before it anew. Each still comes only when one of its icons is drawn.
const style = document.createElement("style");
style.id = "expo-generated-fonts";
style.textContent = Object.values(iconSets)
  .flatMap(({ font }) => Object.entries<number | string>(font))
  .map(
    ([name, file]) => `@font-face{font-family:"${name}";src:url("${Asset.fromModule(file).uri}")}`,
  )
  .join("");
document.head.append(style);

// The first icon of a set would change its width as its font comes, and move what stands beside it.
// Together they are small, so they come as soon as the app has started.
window.addEventListener("load", () => {
  const names = Object.values(iconSets).flatMap(({ font }) => Object.keys(font));
  for (const name of names) document.fonts.load(`1em "${name}"`).catch(() => {});
});
