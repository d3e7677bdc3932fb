/*
 * Holds the media of an ad while it is edited, both what is stored with it and what is new. A new
 * video is uploaded at once and its promise kept under the entry's key, so that `toGallery` can
 * wait for it when the ad is saved. Photos travel inside the save itself as data URLs.
 */
import { useRef, useState } from "react";

import type { PickedMedia } from "@/platform/photos";

import type { GalleryEntry, MarketPostInput } from "../parts/MarketPost";
import { uploadVideo } from "./uploadVideo";

export const mostMedia = 6;

export type AdMediaEntry = { key: string } & (
  | { kind: "stored"; item: GalleryEntry }
  | { kind: "photo"; uri: string; data: string }
  | { kind: "video"; uri: string; hasFailed?: boolean }
);

const isVideo = (entry: AdMediaEntry) =>
  entry.kind === "stored" ? !!entry.item.has_video : entry.kind === "video";

/** An ad's photos and its video, which is sent while the person goes on writing. */
export function useAdMedia(stored: GalleryEntry[]) {
  // Read on the first render only; a later `stored` doesn't replace what has been edited.
  const [entries, setEntries] = useState<AdMediaEntry[]>(() =>
    stored.map((item) => ({ key: `stored-${item.id}`, kind: "stored", item })),
  );
  // Shared by photos and videos and never turned back, so a key isn't used again after a removal:
  // photo-1, video-2, photo-3.
  const lastKey = useRef(0);
  // The latest upload of each video. A retry replaces the failed promise under the same key.
  const uploads = useRef(new Map<string, Promise<string>>());
  const [isAwaited, setIsAwaited] = useState(false);
  const stopWaiting = useRef(() => {});

  const mark = (key: string, hasFailed: boolean) =>
    setEntries((current) =>
      current.map((entry) =>
        entry.key === key && entry.kind === "video" ? { ...entry, hasFailed } : entry,
      ),
    );
  const upload = (key: string, uri: string) => {
    mark(key, false);
    const upload = uploadVideo(uri);
    // This handler just sets the mark. The promise that is kept is the original one, so a save
    // that waits for it still rejects.
    upload.catch(() => mark(key, true));
    uploads.current.set(key, upload);
  };
  const add = (entry: AdMediaEntry) =>
    setEntries((current) => (current.length < mostMedia ? [...current, entry] : current));

  /** Gives nothing once the person has stopped waiting. */
  function arrivalOf(key: string) {
    setIsAwaited(true);
    const end = new Promise<undefined>((resolve) => {
      stopWaiting.current = () => resolve(undefined);
    });
    // Whichever comes first: the reference, a failed upload, which rejects, or `stopWaiting`,
    // which gives undefined.
    return Promise.race([uploads.current.get(key), end]).finally(() => setIsAwaited(false));
  }

  return {
    entries,
    /** How many are new. */
    added: entries.filter(({ kind }) => kind !== "stored").length,
    hasVideo: entries.some(isVideo),

    addPhoto({ uri, base64, fileName }: PickedMedia, isNew: boolean) {
      // Without the data there would be nothing to send.
      if (!base64) return;
      // The file's ending names the type, so "a.webp" gives image/webp; without a file name it is
      // png.
      const type = isNew ? "jpeg" : fileName?.split(".").at(-1) || "png";
      const data = `data:image/${type};base64,${base64}`;
      add({ key: `photo-${++lastKey.current}`, kind: "photo", uri, data });
    },
    addVideo({ uri }: PickedMedia) {
      const key = `video-${++lastKey.current}`;
      add({ key, kind: "video", uri });
      upload(key, uri);
    },
    remove: (key: string) => setEntries((current) => current.filter((entry) => entry.key !== key)),
    retry: upload,

    /** A save waits for the video. */
    isAwaited,
    /** Ends the wait. The upload goes on. */
    stopWaiting: () => stopWaiting.current(),

    /**
     * What a save sends, once the video has arrived; nothing when the person didn't wait for it. Rejects
     * when it can't be sent.
     */
    async toGallery(): Promise<
      Pick<MarketPostInput, "post_gallery" | "delete_gallery"> | undefined
    > {
      const post_gallery: MarketPostInput["post_gallery"] = [];
      for (const entry of entries) {
        if (entry.kind === "photo") post_gallery.push(entry.data);
        if (entry.kind !== "video") continue;
        const media = await arrivalOf(entry.key);
        if (!media) return undefined;
        post_gallery.push({ media: [media] });
      }
      // What was stored and is no longer among the entries gets deleted: with 1, 2 and 3 stored
      // and 2 removed, `delete_gallery` is [2].
      const kept = entries.flatMap((entry) => (entry.kind === "stored" ? entry.item.id : []));
      return {
        post_gallery,
        delete_gallery: stored.map(({ id }) => id).filter((id) => !kept.includes(id)),
      };
    },
  };
}

export type AdMediaState = ReturnType<typeof useAdMedia>;
