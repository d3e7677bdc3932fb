import type { PropsWithChildren } from "react";

import { Spinner } from "../layout/tinted";
import { DrawBoundary } from "./DrawBoundary";
import { LoadError } from "./LoadError";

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
