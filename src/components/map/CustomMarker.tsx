import { useEffect, useState } from "react";

import { Image } from "@/components/layout/tinted";
import { Marker } from "@/platform/map";
import type { MarkerProps } from "@/platform/map/types";

type Props = MarkerProps & {
  /** Address of the picture to show in place of the children. */
  uri?: string;
  width?: number;
  height?: number;
  /** Milliseconds after which the marker's look is taken to be complete, once its picture is there. */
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
  const [loaded, setLoaded] = useState<string>();
  /** The picture with which the marker's look is complete, or "" for its children. */
  const [drawn, setDrawn] = useState<string>();
  const [time] = useState(renderChangeTime);
  const shown = uri ?? "";
  const isWaiting = !!uri && loaded !== uri;

  // Phones draw a marker as it looks now, and would never show a picture that comes later.
  useEffect(() => {
    if (isWaiting) return;
    const timer = setTimeout(() => setDrawn(shown), time);
    return () => clearTimeout(timer);
  }, [isWaiting, shown, time]);

  return (
    <Marker tracksViewChanges={drawn !== shown} {...props}>
      {uri ? (
        <Image
          source={uri}
          contentFit="contain"
          style={{ width, height }}
          onLoad={() => setLoaded(uri)}
          onError={() => setLoaded(uri)}
        />
      ) : (
        children
      )}
    </Marker>
  );
}
