import { type ComponentProps, type ReactNode, useState } from "react";

import { NetworkFastImage } from "./NetworkFastImage";

type Props = ComponentProps<typeof NetworkFastImage> & { fallback: ReactNode };

/** A picture that may be missing on the server: something else stands in its place then. */
export function FallbackImage({ fallback, ...props }: Props) {
  const [hasFailed, setHasFailed] = useState(false);
  return hasFailed ? fallback : <NetworkFastImage {...props} onError={() => setHasFailed(true)} />;
}
