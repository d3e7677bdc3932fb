import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { SheetTitle } from "@/components/text/SheetTitle";
import { useForm } from "@/core/hooks/useForm";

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
  const { values, errors, isValid, set } = useForm(contact, {
    contact_name: nameError,
    contact_phone: phoneError,
  });
  return (
    <>
      <SheetTitle title="add_emergency_contact" />
      <View className="gap-4 px-4">
        <FormField label="Contact Name" error={errors.contact_name}>
          <Input
            value={values.contact_name}
            onChangeText={set("contact_name")}
            wrapperStyle={{ margin: 0 }}
          />
        </FormField>
        <FormField label="Contact Phone" error={errors.contact_phone}>
          <Input
            value={values.contact_phone}
            keyboardType="number-pad"
            onChangeText={set("contact_phone")}
            wrapperStyle={{ margin: 0 }}
          />
        </FormField>
        <Button
          title="save"
          tone="brand"
          disabled={!isValid}
          loading={isSaving}
          onPress={() => onSave(values)}
        />
      </View>
    </>
  );
}
