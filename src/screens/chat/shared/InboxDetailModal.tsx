import { lazy, Suspense, useState } from "react";

import type { InboxItem } from "./InboxApi";

/** Not loaded until there is a message: the app's start, when one may show, has enough to load. */
const InboxDetailSheet = lazy(() => import("../inbox/InboxDetailSheet"));

export interface InboxDetailProps {
  visible: boolean;
  /** One of the inbox, or a push message that leads to no screen. */
  data?: InboxItem;
  onRequestClose(): void;
}

/** A message, and the button for what it is about. */
export function InboxDetailModal(props: InboxDetailProps) {
  const [isWanted, setIsWanted] = useState(props.visible);
  if (props.visible && !isWanted) setIsWanted(true);
  return (
    isWanted && (
      <Suspense>
        <InboxDetailSheet {...props} />
      </Suspense>
    )
  );
}
