// What React Native's browser twin leaves out for people at a computer.

/** The row under the mouse that has more than it shows. */
function findRow(element: Element | null): HTMLElement | undefined {
  if (!(element instanceof HTMLElement) || element.matches("input, textarea")) return undefined;
  const isRow =
    element.scrollWidth > element.clientWidth &&
    ["auto", "scroll"].includes(getComputedStyle(element).overflowX);
  return isRow ? element : findRow(element.parentElement);
}

/** A carousel turns its pages by itself. */
const isInCarousel = (element: Element | null) =>
  !!element?.closest("[data-testid=carousel-content-container]");

// Rows are dragged as by a finger: a mouse's wheel scrolls the page only.
window.addEventListener("pointerdown", (down) => {
  const target = down.target as Element | null;
  const row = findRow(target);
  const isDraggable = !!row || isInCarousel(target);
  if (!isDraggable || down.pointerType !== "mouse" || down.button !== 0) return;
  const scrollLeft = row?.scrollLeft ?? 0;
  const listeners = new AbortController();
  const { signal } = listeners;
  let isDragged = false;

  const drag = ({ clientX }: PointerEvent) => {
    const distance = clientX - down.clientX;
    isDragged ||= Math.abs(distance) > 5;
    if (!isDragged || !row) return;
    row.style.scrollSnapType = "none";
    row.scrollLeft = scrollLeft - distance;
  };
  const drop = (event: PointerEvent) => {
    drag(event);
    if (row) row.style.scrollSnapType = "";
    // The click that ends the drag comes next, and would press what is under the mouse.
    setTimeout(() => listeners.abort());
  };
  window.addEventListener("pointermove", drag, { signal });
  window.addEventListener("pointerup", drop, { signal });
  window.addEventListener("pointercancel", drop, { signal });
  // Browsers drag pictures away.
  window.addEventListener("dragstart", (event) => event.preventDefault(), { signal });
  window.addEventListener("click", (event) => isDragged && event.stopPropagation(), {
    signal,
    capture: true,
  });
});

// The space bar presses ordinary buttons only.
window.addEventListener("keydown", (event) => {
  const target = event.target as HTMLElement;
  if (event.key !== " " || !target.matches("[role=checkbox], [role=radio], [role=tab]")) return;
  event.preventDefault();
  if (!event.repeat) target.click();
});

// The focus brings into view even what is cut off on purpose, such as the hidden part of a sheet.
window.addEventListener(
  "scroll",
  ({ target }) => {
    if (target instanceof HTMLElement && target.style.overflow === "hidden") target.scrollTop = 0;
  },
  { capture: true },
);
