import { Camera } from "expo-camera";

/** The package has its own browser implementation. */
export const cameraPermission = {
  check: () => Camera.getCameraPermissionsAsync(),
  request: () => Camera.requestCameraPermissionsAsync(),
};
