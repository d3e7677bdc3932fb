import * as Updates from "expo-updates";

export interface UpdateMetadata {
  /** The deployment that the update belongs to. */
  deploymentId?: string;
  /** The app can't be used any further without it. */
  mandate?: boolean;
}

export interface Update {
  id?: string;
  metadata: UpdateMetadata;
}

export interface RunningUpdate extends Update {
  channel?: string;
  runtimeVersion?: string;
  /** The bundle that the app was built with, instead of one that came over the air. */
  isBuiltIn: boolean;
}

/** Replaces the app's bundle over the air. */
export interface UpdateClient {
  useUpdates(): {
    running: RunningUpdate;
    available?: Update;
    downloaded?: Update;
    /** A downloaded update waits for a restart. */
    isPending: boolean;
  };
  /** Whether there is an update. Fails in a build that has no update service. */
  check(): Promise<boolean>;
  download(): Promise<UpdateMetadata>;
  restart(): Promise<void>;
}

/** Only updates have metadata; the built-in bundle hasn't. */
function metadataOf(manifest: object | undefined): UpdateMetadata {
  const { metadata } = (manifest ?? {}) as { metadata?: Record<string, unknown> };
  const { deploymentId, mandate } = metadata ?? {};
  return {
    deploymentId: deploymentId ? String(deploymentId) : undefined,
    mandate: Boolean(mandate),
  };
}

const toUpdate = ({ updateId, manifest }: { updateId?: string; manifest?: object }): Update => ({
  id: updateId,
  metadata: metadataOf(manifest),
});

export const updates: UpdateClient = {
  useUpdates() {
    const { currentlyRunning, availableUpdate, downloadedUpdate, isUpdatePending } =
      Updates.useUpdates();
    const { channel, runtimeVersion, isEmbeddedLaunch } = currentlyRunning;
    return {
      running: {
        ...toUpdate(currentlyRunning),
        channel,
        runtimeVersion,
        isBuiltIn: isEmbeddedLaunch,
      },
      available: availableUpdate && toUpdate(availableUpdate),
      downloaded: downloadedUpdate && toUpdate(downloadedUpdate),
      isPending: isUpdatePending,
    };
  },
  check: async () => (await Updates.checkForUpdateAsync()).isAvailable,
  download: async () => metadataOf((await Updates.fetchUpdateAsync()).manifest),
  restart: () => Updates.reloadAsync(),
};
