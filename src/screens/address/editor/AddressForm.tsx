/*
 * Edits what a saved address has beside its position: note, phone, label and photo. The form keeps
 * no state: it shows the values of `fields` and writes each change back through their setters, so
 * whoever holds `fields` decides when to save. The label has two inputs, a free text and a row of
 * chips, which share one value. The photo part shows either the picture with a button to remove it
 * or a button to pick one.
 */
import { View } from "react-native";

import { BottomSheetButton } from "@/components/buttons/BottomSheetButton";
import { Chips } from "@/components/choices/Chips";
import { MaterialInput } from "@/components/fields/MaterialInput";
import { PhoneInputWithCountryCode } from "@/components/fields/PhoneInputWithCountryCode";
import { Image } from "@/components/layout/tinted";
import { showFailure } from "@/components/overlays/feedback";
import { Icon } from "@/components/pictures/Icon";
import { Paragraph } from "@/components/text/Paragraph";
import { TextI18n } from "@/components/text/TextI18n";
import { useTranslate } from "@/core/i18n/useTranslate";
import { pickPhotoData } from "@/platform/photos";

import type { AddressFields } from "./useAddressFields";

/**
 * A chip's value is also its text, so a tap on HOME puts "HOME" into the text field above the
 * chips, just as if it had been typed.
 */
const labels = ["HOME", "WORK", "OTHER"].map((value) => ({ value, label: value }));

/** What a saved address has beside its place. */
export function AddressForm({ fields }: { fields: AddressFields }) {
  const translate = useTranslate();
  return (
    <View className="gap-4 pt-4">
      <MaterialInput
        label={<TextI18n code="note_to_driver" textTransform="capitalize" />}
        aria-label={translate("note_to_driver")}
        alwayShowLabel
        value={fields.note ?? ""}
        onChangeText={fields.setNote}
        inputProps={{ placeholder: translate("note_to_driver_placeholder") }}
      />
      <PhoneInputWithCountryCode
        defaultPhoneCode={fields.country}
        phoneValue={fields.phone}
        placeholder={translate("phone_number")}
        isAllowGetPhoneContact
        onChangeText={fields.setPhone}
        onSelectCountryCode={({ code }) => fields.setCode(code)}
      />
      <MaterialInput label="save_as" value={fields.label} onChangeText={fields.setLabel} />
      <Chips
        label="save_as"
        options={labels}
        selected={fields.label}
        onSelect={fields.setLabel}
        className="px-0"
      />
      <Photo photo={fields.photo} onChange={fields.setPhoto} />
    </View>
  );
}

interface PhotoProps {
  /**
   * Undefined, null and "" all count as no photo.
   */
  photo?: string | null;
  /**
   * Gets the data of a picked photo, or "" when the photo is removed.
   */
  onChange(photo: string): void;
}

function Photo({ photo, onChange }: PhotoProps) {
  const translate = useTranslate();
  const pick = async () => {
    // A failure ends in `showFailure` instead of an unhandled rejection, which matters because the
    // button doesn't wait for `pick`.
    const picked = await pickPhotoData().catch(showFailure);
    // An empty result leaves the photo as it was; "" is reserved for removing it.
    if (picked) onChange(picked);
  };

  // After a removal the photo is "", so the next render falls through to the picker below.
  if (photo)
    return (
      <View className="size-[100px]">
        <Image
          source={photo}
          accessibilityLabel={translate("photo")}
          className="size-[100px] rounded-md"
        />
        <BottomSheetButton
          accessibilityLabel={translate("delete")}
          hitSlop={10}
          className="absolute -top-2 -right-2 size-7 items-center justify-center rounded-full bg-foreground"
          onPress={() => onChange("")}
        >
          <Icon set="Ionicons" name="close" size={18} className="text-background" />
        </BottomSheetButton>
      </View>
    );
  return (
    <View className="flex-row items-center gap-3">
      <BottomSheetButton
        accessibilityLabel={translate("photo")}
        className="size-16 items-center justify-center rounded-md border border-dashed border-muted-foreground"
        onPress={() => void pick()}
      >
        <Icon set="MaterialIcons" name="camera-alt" size={26} className="text-muted-foreground" />
      </BottomSheetButton>
      <Paragraph className="flex-1 text-muted-foreground">
        <TextI18n code="msg_location_executive" />
      </Paragraph>
    </View>
  );
}
