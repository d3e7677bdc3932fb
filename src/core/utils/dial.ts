import { openLink } from "@/platform/openLink";

/** Opens the phone's dialler. Records write numbers with blanks. */
export async function dial(phone?: string | null) {
  if (phone) await openLink(`tel:${phone.replace(/\s/g, "")}`);
}
