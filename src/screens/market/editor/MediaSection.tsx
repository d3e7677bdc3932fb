/*
 * Draws the photo and video part of the ad editor: a button with a counter, the entries as tiles,
 * and a sheet that asks where the next one comes from. The entries live in the `media` state that
 * the caller passes in, and only the sheet's openness is held here. A choice in the sheet goes
 * through a delay, a permission and the picker before it reaches that state. Removing and retrying
 * go back to the same state by the entry's key.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { CloseButton } from "@/components/buttons/CloseButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { OptionSheet } from "@/components/choices/OptionSheet";
import { Image } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { askPermission } from "@/components/overlays/askPermission";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useDelay } from "@/core/hooks/useDelay";
import { cameraPermission } from "@/platform/cameraPermission";
import { LocalVideo } from "@/platform/LocalVideo";
import { photosPermission, pickMedia } from "@/platform/photos";

import { AdMedia } from "../cards/AdMedia";
import { type AdMediaEntry, type AdMediaState, mostMedia } from "./useAdMedia";

/**
 * The first word of a value is the kind and the last one the place. The code below reads both from
 * the text, so a new value has to keep this form.
 */
const sources = [
  { value: "photo library", label: "Photo Gallery", icon: "images-outline" },
  { value: "video library", label: "Video Gallery", icon: "film-outline" },
  { value: "photo camera", label: "Take a picture", icon: "camera-outline" },
  { value: "video camera", label: "Take a video", icon: "videocam-outline" },
] as const;
type Source = (typeof sources)[number]["value"];

const isVideoSource = (source: Source) => source.startsWith("video");

/**
 * Each place has its own permission, and `add` goes no further without it.
 */
const askFor = (place: "library" | "camera") =>
  place === "camera"
    ? askPermission(cameraPermission, { text: "permiss_denied_camera_desc" })
    : askPermission(photosPermission, {
        text: "Please allow access to your camera roll to continue",
      });

/** Up to six photos, one of which may be a video. */
export function MediaSection({ media }: { media: AdMediaState }) {
  const [isChoosing, setIsChoosing] = useState(false);
  const delay = useDelay();
  const { entries, hasVideo } = media;
  // Turns the button off at the limit. The state checks the limit again when it appends an entry.
  const isFull = entries.length >= mostMedia;

  async function add(source: Source) {
    // The sheet needs this long to leave.
    await delay(600);
    // "video camera" gives the place camera and the kind video, "photo library" gives library and
    // photo.
    const place = source.endsWith("camera") ? "camera" : "library";
    if (!(await askFor(place))) return;
    const kind = isVideoSource(source) ? "video" : "photo";
    // A picker that rejects is treated like one that gives nothing: the list stays as it is.
    const picked = await pickMedia(kind, place).catch(() => undefined);
    if (!picked) return;
    // A video starts uploading as soon as it is added, while a photo is kept as data until the
    // save. The second argument of `addPhoto` marks a picture fresh from the camera, whose type is
    // then taken to be jpeg.
    if (kind === "video") media.addVideo(picked);
    else media.addPhoto(picked, place === "camera");
  }

  // Once there is a video, stored or new, the sheet offers just the two photo sources. This filter
  // is what keeps a second video out, as `addVideo` doesn't look for one.
  return (
    <View className="gap-3">
      <TouchableOpacity
        role="button"
        disabled={isFull}
        className={cn("min-h-11 flex-row items-center gap-2", isFull && "opacity-40")}
        onPress={() => setIsChoosing(true)}
      >
        <Icon set="MaterialIcons" name="add-a-photo" size={30} className="text-brand" />
        <TextProximaSoft fontSize={16} className="flex-1" code="Add Photo" />
        <TextProximaSoft className="text-muted-foreground">
          {`${entries.length}/${mostMedia}`}
        </TextProximaSoft>
      </TouchableOpacity>
      <View className="flex-row flex-wrap gap-3">
        {entries.map((entry) => (
          <Tile
            key={entry.key}
            entry={entry}
            onRemove={() => media.remove(entry.key)}
            onRetry={media.retry}
          />
        ))}
      </View>
      <OptionSheet
        open={isChoosing}
        title="Which one do you like ?"
        options={sources.filter(({ value }) => !hasVideo || !isVideoSource(value))}
        onSelect={(source) => void add(source)}
        onClose={() => setIsChoosing(false)}
      />
    </View>
  );
}

interface TileProps {
  entry: AdMediaEntry;
  onRemove(): void;
  /**
   * Gets the entry's own key, so that the new upload takes the place of the failed one.
   */
  onRetry(key: string, uri: string): void;
}

function Tile({ entry, onRemove, onRetry }: TileProps) {
  // A third less 20, so that three tiles and the gaps between them fit in a row: a content width
  // of 360 gives tiles of 100.
  const width = useContentWidth() / 3 - 20;
  const size = { width, height: 100 };
  // The flag exists on new videos alone, so the kind has to be checked before it is read.
  const hasFailed = entry.kind === "video" && entry.hasFailed;
  return (
    <View
      className={cn(
        "overflow-hidden rounded-[10px] border border-border bg-muted",
        hasFailed && "border-destructive",
      )}
      style={size}
    >
      {entry.kind === "stored" && <AdMedia entry={entry.item} {...size} />}
      {entry.kind === "photo" && (
        <Image source={{ uri: entry.uri }} contentFit="cover" style={size} />
      )}
      {entry.kind === "video" && <LocalVideo uri={entry.uri} style={size} />}
      {hasFailed && (
        <View className="absolute inset-x-1 bottom-1">
          <Button
            title="retry"
            size={32}
            tone="danger"
            onPress={() => onRetry(entry.key, entry.uri)}
          />
        </View>
      )}
      <CloseButton
        look="overlay"
        className="absolute -top-1 -right-1"
        size={16}
        onPress={onRemove}
      />
    </View>
  );
}
