import { ListRow } from "@/components/ListRow";
import { Image } from "@/components/tinted";
import { openLink } from "@/platform/openLink";

import type { ContactLine } from "./SupportApi";

/** Calls one of the platform's lines. */
export const ContactRow = ({ phone, phone_standard, icon }: ContactLine) => (
  <ListRow
    icon="call-outline"
    title={`0${phone}`}
    right={icon ? <Image source={{ uri: icon }} style={{ width: 30, height: 30 }} /> : undefined}
    onPress={() => void openLink(`tel:${phone_standard.replace(/\s/g, "")}`)}
  />
);
