import {
  prepareIntegrityTokenProviderAsync,
  requestIntegrityCheckAsync,
} from "@expo/app-integrity";

const project = process.env.EXPO_PUBLIC_PLAY_PROJECT_NUMBER ?? "";
let ready: Promise<void> | undefined;

/** Google Play's word that the app is genuine, for one purpose. Rejects where there is none. */
export async function attest(purpose: string): Promise<string> {
  ready ??= prepareIntegrityTokenProviderAsync(project);
  try {
    await ready;
  } catch (error) {
    ready = undefined;
    throw error;
  }
  return requestIntegrityCheckAsync(purpose);
}
