/*
 * Shows the running update's id up to its first hyphen, as text that can be selected, and nothing
 * for the built-in bundle or without an id.
 */
import { updates } from "@/platform/updates";

import { TextProximaSoft } from "./TextProximaSoft";

/** Which over-the-air update runs, if one does. */
export function RelvoVerisonLabel() {
  const { id, isBuiltIn } = updates.useUpdates().running;
  if (isBuiltIn || !id) return null;
  return (
    <TextProximaSoft
      selectable
      fontSize="small"
      textAlign="center"
      className="text-muted-foreground"
    >
      Bundle: {id.split("-")[0]}
    </TextProximaSoft>
  );
}
