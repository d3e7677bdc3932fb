import { ImageBackground, type ImageProps } from "expo-image";
import { type PropsWithChildren, useEffect, useEffectEvent, useState } from "react";
import { Image as NativeImage, type ImageSourcePropType, Pressable } from "react-native";

import { Image } from "../layout/tinted";

interface Size {
  width: number;
  height: number;
}

type Source = { uri?: string | null } | ImageSourcePropType;

type Props = PropsWithChildren<
  Omit<ImageProps, "source" | "children"> & {
    source: Source;
    /** The box to fit into. A side that is absent sets no limit. */
    width?: number;
    height?: number;
    /** Draws the children over the picture. */
    background?: boolean;
    onSize?(size: Size): void;
    /** There is no such picture, or none that can be reached. */
    onMissing?(): void;
    onPress?(): void;
    className?: string;
  }
>;

/** A picture in its own proportions. Nothing shows until its size is known. */
export function ImageRatio({
  source,
  width,
  height,
  background = false,
  onSize,
  onMissing,
  onPress,
  style,
  children,
  ...props
}: Props) {
  const size = toDrawnSize(useNaturalSize(source, onMissing), width, height);
  const report = useEffectEvent(() => size.width && size.height && onSize?.(size));

  useEffect(() => void report(), [size.width, size.height]);

  if (!size.width || !size.height) return null;
  const imageProps = { ...props, source: source as ImageProps["source"], style: [style, size] };
  const image = background ? (
    <ImageBackground {...imageProps}>{children}</ImageBackground>
  ) : (
    <Image {...imageProps} />
  );
  return onPress ? (
    <Pressable
      className="active:opacity-70"
      role="button"
      aria-label={props.accessibilityLabel}
      onPress={onPress}
    >
      {image}
    </Pressable>
  ) : (
    image
  );
}

/** Pictures that were measured once keep their room from then on. */
const measured = new Map<string, Size>();

export async function measurePicture(uri: string) {
  const known = measured.get(uri);
  if (known) return known;
  const size = await new Promise<Size>((resolve, reject) =>
    NativeImage.getSize(uri, (width, height) => resolve({ width, height }), reject),
  );
  measured.set(uri, size);
  return size;
}

/** Of the app's own pictures the bundle knows the size; the others tell it when they load. */
function useNaturalSize(source: Source, onMissing?: () => void) {
  const [found, setFound] = useState<{ uri: string; size: Size }>();
  const asset = (
    typeof source === "number" ? NativeImage.resolveAssetSource(source) : source
  ) as Partial<Size> & { uri?: string | null };
  const uri = asset.width && asset.height ? null : asset.uri;
  const fail = useEffectEvent((error: unknown) => {
    console.warn("Can't measure the picture", error);
    onMissing?.();
  });

  useEffect(() => {
    if (!uri) return;
    let isCurrent = true;
    measurePicture(uri).then(
      (size) => isCurrent && setFound({ uri, size }),
      (error) => isCurrent && fail(error),
    );
    return () => void (isCurrent = false);
  }, [uri]);

  if (asset.width && asset.height) return { width: asset.width, height: asset.height };
  // React Compiler reads the map once for each picture: what comes later must come as state.
  if (found && found.uri === uri) return found.size;
  return (uri && measured.get(uri)) || { width: 0, height: 0 };
}

function toDrawnSize(natural: Size, width?: number, height?: number): Size {
  const scale = Math.min(
    width ? width / natural.width : Infinity,
    height ? height / natural.height : Infinity,
  );
  if (scale === Infinity) return natural;
  return { width: natural.width * scale, height: natural.height * scale };
}
