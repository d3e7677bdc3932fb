/*
 * Shows one support line as a row, and dials it when pressed.
 */
import { Image } from "@/components/layout/tinted";
import { ListRow } from "@/components/lists/ListRow";
import { dial } from "@/core/utils/dial";

import type { ContactLine } from "./SupportApi";

/**
 * The title puts a 0 before `phone`, so 12345 shows as 012345, but phone_standard is what gets
 * dialled.
 */
interface Props extends ContactLine {
  /** The phone has taken over. */
  onCalled?(): void;
}

/** Calls one of the platform's lines. */
export const ContactRow = ({ phone, phone_standard, icon, onCalled }: Props) => (
  <ListRow
    icon="call-outline"
    title={`0${phone}`}
    right={icon ? <Image source={{ uri: icon }} style={{ width: 30, height: 30 }} /> : undefined}
    onPress={() => void dial(phone_standard).then(onCalled)}
  />
);
