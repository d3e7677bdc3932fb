import { openSettings } from "@/platform/openSettings";

import { confirm } from "./feedback";

/** Says what doesn't work without a permission, and leads to where it can be given. */
export async function offerSettings(loss: { title?: string; text: string }) {
  if (await confirm({ ...loss, action: "open_settings" })) openSettings();
}
