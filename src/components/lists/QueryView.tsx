import type { ReactElement, ReactNode } from "react";

import { Spinner } from "../layout/tinted";
import { LoadError } from "./LoadError";

interface Props<Data> {
  /** What `useQuery` gives. */
  query: { data: Data | undefined; error: unknown; isPending: boolean; refetch(): unknown };
  /** Stands until the answer comes, in its shape. */
  skeleton?: ReactElement;
  children(data: Data): ReactNode;
}

/** A single record, or the wait for it, or why it didn't come. */
export function QueryView<Data>({ query, skeleton, children }: Props<Data>) {
  const { data, error, isPending, refetch } = query;
  if (data !== undefined) return children(data);
  if (isPending) return skeleton ?? <Spinner className="grow p-8" />;
  return <LoadError error={error} onRetry={() => void refetch()} />;
}
