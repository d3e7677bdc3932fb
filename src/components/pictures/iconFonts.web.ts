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

// A font that comes with its first letter changes the size of that, and moves what stands around it.
// So these come for the screens after the first, once that has what it needs.
setTimeout(() => {
  const names = Object.values(iconSets).flatMap(({ font }) => Object.keys(font));
  for (const name of [...names, "Kantumruy Pro"])
    document.fonts.load(`1em "${name}"`, "ក").catch(() => {});
}, 3000);
