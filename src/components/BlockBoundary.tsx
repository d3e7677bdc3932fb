import type { PropsWithChildren } from "react";

import { DrawBoundary } from "./DrawBoundary";
import { LoadError } from "./LoadError";
import { Spinner } from "./tinted";

/** Around each block of a page: one that fails to draw says so in its place, and leaves the others. */
export const BlockBoundary = ({ children }: PropsWithChildren) => (
  <DrawBoundary
    fallback={({ retry, isRetrying }) =>
      isRetrying ? (
        <Spinner className="p-4" />
      ) : (
        <LoadError isInline error={undefined} onRetry={retry} />
      )
    }
  >
    {children}
  </DrawBoundary>
);
