import { useState } from "react";
import { View } from "react-native";

import { BottomSheetButton } from "@/components/buttons/BottomSheetButton";
import { inform } from "@/components/overlays/feedback";
import { Sheet } from "@/components/overlays/Sheet";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { type PickedContact, pickContact, requestContactsPermission } from "@/platform/contacts";

import { ActionError } from "./MiniAppAction";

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
    const contact = await pickContact().catch(() => {
      throw new ActionError("app/select-contact:cancel", "User cancel");
    });
    if (!contact) return null;
    const { name, phones } = contact;
    if (!phones.length)
      void inform({
        title: "No Phone Numbers",
        text: `We could not find any phone numbers for ${name}`,
      });
    const selectedPhone =
      phones.length > 1
        ? await new Promise<PhoneNumber | null>((choose) => setChoice({ phones, choose }))
        : phones[0];
    return selectedPhone ? { contact, selectedPhone } : null;
  };

  const finish = (phone: PhoneNumber | null) => {
    choice?.choose(phone);
    setChoice(undefined);
  };
  const phoneSheet = (
    <Sheet open={!!choice} label="Select Phone" onClose={() => finish(null)}>
      <TextProximaSoft role="heading" fontSize={16} className="px-4 pb-2 font-bold">
        Select Phone
      </TextProximaSoft>
      {choice?.phones.map((phone, index) => (
        <BottomSheetButton key={index} onPress={() => finish(phone)}>
          <View className="min-h-12 justify-center px-4">
            <TextProximaSoft>
              {phone.type ? `${phone.number} - ${phone.type}` : phone.number}
            </TextProximaSoft>
          </View>
        </BottomSheetButton>
      ))}
    </Sheet>
  );

  return { selectContact, phoneSheet };
}
