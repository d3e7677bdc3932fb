/*
 * Draws the form that the add and edit screens share. The place and the text fields live in the
 * useDeliveryAddressForm object passed as form, and each edit goes straight back through its
 * setters. The button only calls onSave, so checking and sending stay with the screen. The
 * children come last, which is where both screens put their SubmitStatus.
 */
import type { PropsWithChildren, ReactElement } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Input } from "@/components/fields/Input";
import { RequiredMark } from "@/components/fields/RequiredMark";
import { BottomBar } from "@/components/layout/BottomBar";
import { FormPage } from "@/components/layout/FormPage";
import { Image, Spinner } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { showFailure } from "@/components/overlays/feedback";
import { Icon } from "@/components/pictures/Icon";
import { Paragraph } from "@/components/text/Paragraph";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { pickPhotoData } from "@/platform/photos";

import { AddressSectionTitle } from "./AddressSectionTitle";
import type { useDeliveryAddressForm } from "./useDeliveryAddressForm";

type Props = PropsWithChildren<{
  /**
   * The screen calls the hook and passes its result down, so it reads the same fields when it
   * saves.
   */
  form: ReturnType<typeof useDeliveryAddressForm>;
  /**
   * While true, a spinner replaces the address line. The row can still be pressed, so a place can
   * be chosen during the lookup.
   */
  isLocating?: boolean;
  saveTitle: "save_now" | "UPDATE";
  /**
   * Its result is ignored, so the screen has to report a failure itself.
   */
  onSave(): void;
}>;

/** The older form of a saved address, with the building in a field of its own. */
export function DeliveryAddressForm({ form, isLocating, saveTitle, onSave, children }: Props) {
  const { place, fields } = form;
  return (
    <View className="flex-1 bg-background">
      <FormPage contentContainerClassName="pb-6">
        <AddressSectionTitle title="geolocation" />
        <TouchableOpacity
          role="button"
          className="min-h-14 flex-row items-center gap-3 px-4 py-3"
          onPress={form.choosePlace}
        >
          <View className="min-w-0 flex-1">
            {place.isCurrent && (
              <TextProximaSoft fontSize="small" className="text-info">
                <TextI18n code="current_address" />
              </TextProximaSoft>
            )}
            {isLocating ? (
              <Spinner size="small" className="self-start text-brand" />
            ) : (
              <TextProximaSoft>
                {place.found?.formatted_address || "Select Address"}
              </TextProximaSoft>
            )}
          </View>
          <Icon set="MaterialIcons" name="edit" size={20} className="text-muted-foreground" />
        </TouchableOpacity>

        <AddressSectionTitle title="location_detail" />
        <Input
          label={<FieldLabel text={<TextI18n code="Address" />} isRequired />}
          placeholder="Building no/name, street, floor, unit#, ..."
          value={fields.building_no}
          onChangeText={fields.setBuilding}
        />
        <Input
          label={<FieldLabel text="LANDMARK" isRequired />}
          placeholder="Delivery instruction (e.g opposite of AEON Mall 1)"
          value={fields.landmark}
          onChangeText={fields.setLandmark}
        />
        <Input
          label={<FieldLabel text={<TextI18n code="save_as" />} />}
          placeholder="Name your location (optional: eg Home, Office)"
          value={fields.address_type}
          onChangeText={fields.setLabel}
        />

        <AddressSectionTitle title="photo" />
        <PhotoBox photo={fields.photo} onChange={fields.setPhoto} />
      </FormPage>
      <BottomBar>
        <Button title={saveTitle} tone="brand" onPress={onSave} />
      </BottomBar>
      {children}
    </View>
  );
}

/**
 * The mark is only a sign for the reader. The check itself is in form.read(), which refuses an
 * empty building or landmark and lets an empty label pass, so a change of isRequired needs a
 * matching change there.
 */
const FieldLabel = ({
  text,
  isRequired,
}: {
  /**
   * An element carries translated text, a plain string is shown as it is.
   */
  text: ReactElement | string;
  isRequired?: boolean;
}) => (
  <TextProximaSoft className="mt-3 -mb-2 ml-4">
    {text}
    {isRequired && <RequiredMark />}
  </TextProximaSoft>
);

interface PhotoBoxProps {
  /**
   * Undefined, null and the empty string all mean that there is no photo.
   */
  photo?: string | null;
  /**
   * Gets the picked data, or an empty string when the photo is removed.
   */
  onChange(photo: string): void;
}

/**
 * Shows the photo with a delete button, or else a button that opens the picker. The two exclude
 * each other, so a photo has to be removed before another can be picked.
 */
function PhotoBox({ photo, onChange }: PhotoBoxProps) {
  const translate = useTranslate();
  const width = useContentWidth();
  // The 30 is the padding of 15 on both sides, and the height is two thirds of what remains: a
  // content width of 390 gives 360 by 240.
  const size = { width: width - 30, height: ((width - 30) * 2) / 3 };
  const pick = async () => {
    // The catch also keeps pick from rejecting, which matters because onPress drops its promise.
    const picked = await pickPhotoData({ allowsEditing: true }).catch(showFailure);
    // Without picked data the form keeps the photo it had.
    if (picked) onChange(picked);
  };

  return (
    <View className="gap-3 p-[15px]">
      <Paragraph className="text-muted-foreground">
        <TextI18n code="msg_location_executive" />
      </Paragraph>
      {photo ? (
        <View style={size}>
          <Image
            source={photo}
            accessibilityLabel={translate("photo")}
            className="flex-1 rounded-md"
          />
          <TouchableOpacity
            role="button"
            aria-label={translate("delete")}
            hitSlop={8}
            className="absolute top-2 right-2 size-[30px] items-center justify-center rounded-full bg-foreground"
            onPress={() => onChange("")}
          >
            <Icon set="Ionicons" name="close" size={20} className="text-background" />
          </TouchableOpacity>
        </View>
      ) : (
        <TouchableOpacity
          role="button"
          aria-label={translate("photo")}
          className="size-20 items-center justify-center rounded-md border border-dashed border-muted-foreground"
          onPress={() => void pick()}
        >
          <Icon set="MaterialIcons" name="camera-alt" size={30} className="text-muted-foreground" />
        </TouchableOpacity>
      )}
    </View>
  );
}
