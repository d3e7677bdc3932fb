import { type ComponentProps, type ReactNode, useState } from "react";

import { NetworkFastImage, type RemoteSource } from "./NetworkFastImage";

type Props = Omit<ComponentProps<typeof NetworkFastImage>, "source"> & {
  source: RemoteSource;
  fallback: ReactNode;
};

/** A picture that may be missing on the server: something else stands in its place then. */
export function FallbackImage({ source, fallback, ...props }: Props) {
  const { uri } = source;
  // Rows of lists are reused, and the next one's picture may be there.
  const [missing, setMissing] = useState<string>();
  if (!uri || uri === missing) return fallback;
  return <NetworkFastImage {...props} source={source} onError={() => setMissing(uri)} />;
}
