import { BackHandler } from "../BackHandler";

export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  className: string,
  text = "",
) {
  const created = document.createElement(tag);
  created.className = className;
  created.textContent = text;
  return created;
}

export const buttonClass =
  "min-h-11 min-w-11 cursor-pointer rounded-lg px-3 font-bold active:bg-muted";

/**
 * The browser draws a modal `<dialog>` above everything else, and keeps the focus inside it.
 * @param dismiss The back key, Escape or the backdrop was pressed.
 * @returns Closes the dialog.
 */
export function openDialog(
  role: "dialog" | "alertdialog",
  title: string,
  dismiss: () => void,
  ...content: HTMLElement[]
) {
  const dialog = element(
    "dialog",
    "m-auto w-80 max-w-[90vw] rounded-2xl border border-border bg-popover p-6 pb-3 text-popover-foreground backdrop:bg-black/50",
  );
  dialog.role = role;
  // An alert may have nothing but its message.
  dialog.ariaLabel = title || (content[0]?.textContent ?? "");
  if (title) dialog.append(element("h2", "font-bold text-lg", title));
  dialog.append(...content);

  const backPress = BackHandler.addEventListener("hardwareBackPress", () => {
    dismiss();
    return true;
  });
  dialog.addEventListener("cancel", (event) => {
    event.preventDefault();
    dismiss();
  });
  dialog.addEventListener("click", ({ target }) => {
    if (target === dialog) dismiss(); // The backdrop; everything else covers the dialog.
  });
  document.body.append(dialog);
  dialog.showModal();

  return () => {
    backPress.remove();
    dialog.close();
    dialog.remove();
  };
}
