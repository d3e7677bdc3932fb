import { type ReactElement, Suspense } from "react";

import { Spinner } from "@/components/tinted";

/** Shows a spinner while a screen's code loads. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={<Spinner className="flex-1 bg-background text-brand" />}>{children}</Suspense>
);
