import type { ReactNode } from "react";
import type { ImageSourcePropType } from "react-native";

import { Image } from "@/components/layout/tinted";
import { Images } from "@/components/pictures/Images";
import type { Coordinate } from "@/platform/location";

import { CustomMarker } from "./CustomMarker";

export interface DriverPoint extends Coordinate {
  /** Degrees clockwise from north. */
  bearing: number;
  time?: number;
}

interface Props {
  /** Nothing shows before the driver has been seen. */
  point?: DriverPoint;
  /** The vehicle from above: an address, or a picture of the app. */
  icon?: string | null | ImageSourcePropType;
  /** Milliseconds in which the vehicle gets to a new point. Played points are close enough without. */
  glide?: number;
  children?: ReactNode;
}

/** A driver's vehicle, turned to where it goes. */
export function DriverMarker({ point, icon, glide, children }: Props) {
  if (!point) return null;
  const isRemote = typeof icon === "string" && icon !== "";
  const picture = isRemote ? undefined : icon || Images.DRIVER_TOPVIEW;
  return (
    <CustomMarker
      coordinate={{ latitude: point.latitude, longitude: point.longitude }}
      rotation={point.bearing}
      anchor={{ x: 0.5, y: 0.5 }}
      glide={glide}
      uri={isRemote ? icon : undefined}
      width={40}
      height={40}
      zIndex={1}
    >
      {children ?? (
        <Image source={picture as number} contentFit="contain" style={{ width: 40, height: 40 }} />
      )}
    </CustomMarker>
  );
}
