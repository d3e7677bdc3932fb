/*
 * Fixes an IconButton to the "close" icon of Ionicons, with its label.
 */
import type { ComponentProps } from "react";

import { IconButton } from "./IconButton";

type Props = Omit<ComponentProps<typeof IconButton<"Ionicons", "close">>, "set" | "icon" | "label">;

export const CloseButton = (props: Props) => (
  <IconButton set="Ionicons" icon="close" label="close" {...props} />
);
