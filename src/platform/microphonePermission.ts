/*
 * Passes on expo-audio's answers about recording: check only reads the state, while request may
 * show the system's dialog.
 */
import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from "expo-audio";

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
}

export const microphonePermission = {
  check: (): Promise<Answer> => getRecordingPermissionsAsync(),
  request: (): Promise<Answer> => requestRecordingPermissionsAsync(),
};
