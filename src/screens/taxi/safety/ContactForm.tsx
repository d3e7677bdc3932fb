/*
 * Edits the name and phone of an emergency contact in a sheet. Typing changes local values, both
 * texts are checked again at each render, and the button hands the whole contact to `onSave`.
 * Saving is the parent's work, which reports its progress through `isSaving`.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { useSheetState } from "@/components/overlays/useSheetState";
import { SheetTitle } from "@/components/text/SheetTitle";

import { nameError, phoneError } from "./contactRules";
import type { EmergencyContact } from "./EmergencyContactApi";

interface Props {
  /** With empty texts for a new one. */
  contact: EmergencyContact;
  isSaving: boolean;
  onSave(contact: EmergencyContact): void;
}

/** Names someone to turn to in an emergency. */
export function ContactForm({ contact, isSaving, onSave }: Props) {
  // Each field copies the other values before it replaces its own, so the rest of the contact
  // reaches `onSave` as it came.
  const [values, setValues] = useSheetState("contact", contact);
  // Derived from the values instead of being stored, so the messages can't lag behind the text.
  // Either one disables the button.
  const errors = {
    name: nameError(values.contact_name),
    phone: phoneError(values.contact_phone),
  };
  return (
    <>
      <SheetTitle title="add_emergency_contact" />
      <View className="gap-4 px-4">
        <FormField label="Contact Name" error={errors.name}>
          <Input
            value={values.contact_name}
            onChangeText={(contact_name) => setValues({ ...values, contact_name })}
            wrapperStyle={{ margin: 0 }}
          />
        </FormField>
        <FormField label="Contact Phone" error={errors.phone}>
          <Input
            value={values.contact_phone}
            keyboardType="number-pad"
            onChangeText={(contact_phone) => setValues({ ...values, contact_phone })}
            wrapperStyle={{ margin: 0 }}
          />
        </FormField>
        <Button
          title="save"
          tone="brand"
          disabled={!!errors.name || !!errors.phone}
          loading={isSaving}
          onPress={() => onSave(values)}
        />
      </View>
    </>
  );
}
