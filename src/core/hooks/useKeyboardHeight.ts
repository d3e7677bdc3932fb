/*
 * Keeps the keyboard's height in state, fed by the events for when it has shown and hidden, so
 * that the caller renders again with each change.
 */
import { useEffect, useState } from "react";
import { Keyboard } from "react-native";

/** 0 while no keyboard shows. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0);

  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener("keyboardDidShow", ({ endCoordinates }) =>
        setHeight(endCoordinates.height),
      ),
      Keyboard.addListener("keyboardDidHide", () => setHeight(0)),
    ];
    // Both listeners must go, or they would outlive the component.
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  return height;
}
