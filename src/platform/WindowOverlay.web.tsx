import type { PropsWithChildren } from "react";
import { createPortal } from "react-dom";

/** Modals enter the page at its end, above the app. */
export const WindowOverlay = ({ children }: PropsWithChildren) =>
  createPortal(<div className="fixed inset-x-0 top-0 z-10000">{children}</div>, document.body);
