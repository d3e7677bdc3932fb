import { openLink } from "@/platform/openLink";

/** Opens the phone's dialler. Some records write numbers with blanks, others as plain numbers. */
export async function dial(phone?: string | number | null) {
  if (phone) await openLink(`tel:${String(phone).replace(/\s/g, "")}`);
}
