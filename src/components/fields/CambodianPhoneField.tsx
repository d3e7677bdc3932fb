import type { ReactElement } from "react";
import type { TextInputProps } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";
import { readCambodianPhone, showCambodianPhone } from "@/core/utils/cambodianPhone";
import { type PickedNumber, pickPhoneNumber, requestContactsPermission } from "@/platform/contacts";
import { openSettings } from "@/platform/openSettings";

import { IconButton } from "../buttons/IconButton";
import { confirm } from "../overlays/feedback";
import { Input } from "./Input";

interface Props extends Pick<TextInputProps, "autoFocus" | "editable" | "onBlur" | "placeholder"> {
  /** The national digits with their leading zero. */
  value: string;
  /** `isCambodianPhone` tells whether the number is whole. */
  onChange(phone: string): void;
  /** Shows a button that takes the number from the phone's contacts. */
  hasContacts?: boolean;
  /** In place of filling in the number, for forms that want more of the contact. */
  onPickContact?(contact: PickedNumber): void;
  iconLeft?: ReactElement;
}

/** A number that can only be Cambodian, shown as "+855 (0)12 345 678". */
export function CambodianPhoneField({
  value,
  onChange,
  hasContacts = false,
  onPickContact = ({ number }) => onChange(readCambodianPhone(number)),
  iconLeft,
  placeholder,
  editable,
  ...props
}: Props) {
  const translate = useTranslate();

  const fillFromContacts = async () => {
    try {
      const permission = await requestContactsPermission();
      if (permission === "never_ask_again") {
        const text = "you_need_to_enabled_contact_permission";
        if (await confirm({ title: "open_settings", text, action: "yes" })) openSettings();
      }
      const picked = permission === "granted" && (await pickPhoneNumber());
      if (picked) onPickContact(picked);
    } catch {
      // The person can still type the number.
    }
  };

  return (
    <Input
      value={showCambodianPhone(value)}
      onChangeText={(text) => onChange(readCambodianPhone(text))}
      placeholder={placeholder ?? translate("phone_number")}
      editable={editable}
      wrapperStyle={{ margin: 0 }}
      iconLeft={iconLeft}
      inputProps={{ ...props, keyboardType: "phone-pad", autoComplete: "tel" }}
      otherRightComponent={
        hasContacts ? (
          <IconButton
            set="MaterialCommunityIcons"
            icon="contacts"
            label="contact"
            size={24}
            iconClassName="text-muted-foreground"
            onPress={fillFromContacts}
          />
        ) : undefined
      }
    />
  );
}
