/*
 * Gets one phone number from the person's contacts in steps: permission, contact picker and, for a
 * contact with several numbers, a sheet. While the sheet is open, `selectContact` waits on a
 * promise whose resolver is kept in state, and a tap on a row or closing the sheet resolves it.
 * The caller must therefore render `phoneSheet`, or that wait never ends.
 */
import { useState } from "react";

import { ListRow } from "@/components/lists/ListRow";
import { inform } from "@/components/overlays/feedback";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetTitle } from "@/components/text/SheetTitle";
import { type PickedContact, pickContact, requestContactsPermission } from "@/platform/contacts";

import { ActionError } from "./MiniAppAction";

const title: string = "Select Phone";

type PhoneNumber = PickedContact["phones"][number];

interface Choice {
  phones: PhoneNumber[];
  choose(phone: PhoneNumber | null): void;
}

/** Lets the person pick one number of one contact. The sheet belongs on the screen. */
export function usePhoneChoice() {
  const [choice, setChoice] = useState<Choice>();

  const selectContact = async () => {
    if ((await requestContactsPermission()) !== "granted")
      throw new ActionError("app/select-contact:permission-denied", "Permission denied");
    // Whatever makes the picker reject is reported as a cancel.
    const contact = await pickContact().catch(() => {
      throw new ActionError("app/select-contact:cancel", "User cancel");
    });
    if (!contact) return null;
    const { name, phones } = contact;
    // The notice isn't awaited. `phones[0]` is then undefined, and the result is null.
    if (!phones.length)
      void inform({
        title: "No Phone Numbers",
        text: `We could not find any phone numbers for ${name}`,
      });
    // One number is taken without asking; two or more open the sheet.
    const selectedPhone =
      phones.length > 1
        ? await new Promise<PhoneNumber | null>((choose) => setChoice({ phones, choose }))
        : phones[0];
    return selectedPhone ? { contact, selectedPhone } : null;
  };

  const finish = (phone: PhoneNumber | null) => {
    // A promise settles once, so a close that follows a tap can't turn the chosen number into
    // null.
    choice?.choose(phone);
    setChoice(undefined);
  };
  const phoneSheet = (
    <Sheet open={!!choice} label={title} onClose={() => finish(null)}>
      <SheetTitle title={title} />
      {choice?.phones.map((phone, index) => (
        <ListRow
          key={index}
          title={phone.type ? `${phone.number} - ${phone.type}` : phone.number}
          onPress={() => finish(phone)}
        />
      ))}
    </Sheet>
  );

  return { selectContact, phoneSheet };
}
