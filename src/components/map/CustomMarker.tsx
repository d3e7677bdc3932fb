import { useEffect, useState } from "react";

import { Image } from "@/components/tinted";
import { Marker } from "@/platform/map";
import type { MarkerProps } from "@/platform/map/types";

type Props = MarkerProps & {
  /** Address of the picture to show in place of the children. */
  uri?: string;
  width?: number;
  height?: number;
  /** Milliseconds after which the marker's picture is taken to be complete. */
  renderChangeTime?: number;
};

export function CustomMarker({
  uri,
  width = 36,
  height = 36,
  renderChangeTime = 200,
  children,
  ...props
}: Props) {
  const [isComplete, setIsComplete] = useState(false);
  const [time] = useState(renderChangeTime);

  useEffect(() => {
    const timer = setTimeout(() => setIsComplete(true), time);
    return () => clearTimeout(timer);
  }, [time]);

  return (
    <Marker tracksViewChanges={!isComplete} {...props}>
      {uri ? <Image source={uri} contentFit="contain" style={{ width, height }} /> : children}
    </Marker>
  );
}
