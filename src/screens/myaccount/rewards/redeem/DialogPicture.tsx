import type { ComponentProps } from "react";

import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";

/** Tops a dialog about a redemption. */
export const DialogPicture = ({
  source,
}: Pick<ComponentProps<typeof NetworkFastImage>, "source">) => (
  <NetworkFastImage
    source={source}
    contentFit="cover"
    style={{ width: 96, height: 96, borderRadius: 48 }}
  />
);
