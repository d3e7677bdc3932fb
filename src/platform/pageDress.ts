export interface PageDress {
  /** Added to each page. */
  css?: string;
  /** Lays each page out at the screen's width, where it can't be zoomed. */
  fixedScale?: boolean;
  /** Makes the view as high as its page, for a screen that scrolls by itself. */
  fitsContent?: boolean;
}

const sign = "page-height:";

/** The height that a page tells with its dress on, if that is what it says. */
export const heightIn = (message: string) =>
  message.startsWith(sign) ? Number(message.slice(sign.length)) || 0 : undefined;

/** Puts the dress on. It may run more than once: phones aren't sure to run the first script in time. */
export function dress({ css, fixedScale, fitsContent }: PageDress) {
  const steps = [];
  if (css) steps.push(`add("style", { textContent: ${JSON.stringify(css)} });`);
  if (fixedScale)
    steps.push(`add("meta", {
      name: "viewport",
      content: "width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no",
    });`);
  if (fitsContent)
    steps.push(`
      add("style", { textContent: "html, body { height: auto !important; min-height: 0 !important }" });
      const root = document.documentElement;
      const tell = () =>
        ReactNativeWebView.postMessage("${sign}" + Math.ceil(root.getBoundingClientRect().height));
      new ResizeObserver(tell).observe(root);`);
  if (!steps.length) return "";
  return `(() => {
    const dress = () => {
      if (window.isDressed) return;
      window.isDressed = true;
      const add = (tag, fields) =>
        document.head.append(Object.assign(document.createElement(tag), fields));
      ${steps.join("\n")}
    };
    if (document.readyState === "loading") addEventListener("DOMContentLoaded", dress);
    else dress();
  })();`;
}
