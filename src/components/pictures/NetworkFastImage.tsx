import type { ImageProps } from "expo-image";
import { useState } from "react";
import { type ImageSourcePropType, PixelRatio } from "react-native";

import { Image } from "../layout/tinted";
import { ImageUrlBuilder } from "./ImageUrlBuilder";

/** A picture on the file server, asked for in the size (in layout units) in which it is drawn. */
export interface RemoteSource {
  uri?: string | null;
  width?: number;
  height?: number;
  /** 1 to 100. */
  quality?: number;
  blur?: number;
}

type Source = RemoteSource | ImageSourcePropType;

type Props = Omit<ImageProps, "source"> & {
  source: Source;
  /** Shows until the picture has loaded; mostly a smaller copy of it. */
  loadingSource?: Source;
  className?: string;
};

const toPixels = (size?: number) => size && PixelRatio.getPixelSizeForLayoutSize(size);

function toSized(source: Source) {
  if (typeof source !== "object" || Array.isArray(source)) return source;
  // A browser would draw a frame around a picture without an address.
  if (!source.uri) return undefined;
  const { uri, width, height, quality, blur } = source as RemoteSource & { uri: string };
  const params = { w: toPixels(width), h: toPixels(height), q: quality, blur };
  return { ...source, uri: ImageUrlBuilder.build(uri, params) };
}

/** Quiet in every palette. */
const ground = { backgroundColor: "rgba(128, 128, 128, 0.15)" };

const addressOf = (source: Source) =>
  typeof source === "object" && !Array.isArray(source) ? source.uri : undefined;

export function NetworkFastImage({
  source,
  loadingSource,
  // In a list's reused row, the former picture would stay until this one has loaded, or for good.
  recyclingKey = addressOf(source),
  onLoadEnd,
  style,
  ...props
}: Props) {
  const picture = recyclingKey ?? "";
  const [ended, setEnded] = useState<string>();
  const hasEnded = ended === picture;
  const endLoading = () => {
    setEnded(picture);
    onLoadEnd?.();
  };
  // A photo fills its place, and has a quiet ground until it comes. An icon would seem to sit in a box.
  const isPhoto = props.contentFit !== "contain" && !!addressOf(source) && !loadingSource;
  return (
    <>
      {loadingSource && !hasEnded && (
        <Image
          {...props}
          recyclingKey={recyclingKey}
          source={toSized(loadingSource) as ImageProps["source"]}
          style={[style, { position: "absolute", top: 0, right: 0, bottom: 0, left: 0 }]}
        />
      )}
      <Image
        {...props}
        recyclingKey={recyclingKey}
        source={toSized(source) as ImageProps["source"]}
        transition={isPhoto ? 200 : undefined}
        style={isPhoto && !hasEnded ? [ground, style] : style}
        onLoadEnd={endLoading}
      />
    </>
  );
}
