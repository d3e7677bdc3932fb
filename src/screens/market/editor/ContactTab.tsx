/*
 * Edits the contact half of the form: name, phone, province and address. It keeps no values
 * itself; each field reports just its own change and the parent merges it. The province comes from
 * a sheet filled by a query, with a retry shown when that fails. The address cannot be typed: a
 * touch layer covers the input and opens the location screen, which answers through a callback.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { OptionSheet } from "@/components/choices/OptionSheet";
import { FormField } from "@/components/fields/FormField";
import { MaterialInput } from "@/components/fields/MaterialInput";
import { PhoneInputWithCountryCode } from "@/components/fields/PhoneInputWithCountryCode";
import { LoadError } from "@/components/lists/LoadError";
import { Icon } from "@/components/pictures/Icon";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";
import { sameId } from "@/core/utils/sameId";

import { provincesQuery } from "../parts/marketLists";
import type { AdContactValue } from "./AdForm";
import { PickerRow } from "./PickerRow";

interface Props {
  value: AdContactValue;
  /**
   * Gets only the fields that changed, so the parent must merge them and not replace the whole
   * value.
   */
  onChange(changes: Partial<AdContactValue>): void;
}

/** How buyers reach the seller, and where the thing is. */
export function ContactTab({ value, onChange }: Props) {
  const translate = useTranslate();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { data: provinces = [], error, refetch } = useQuery(provincesQuery);
  const [isChoosing, setIsChoosing] = useState(false);
  // Found by id in the loaded list. Before the list arrives this is undefined, so the row shows
  // its prompt even if `province_id` is already set.
  const province = provinces.find(({ city_id }) => sameId(city_id, value.province_id));

  const selectAddress = () =>
    navigation.navigate("SelectLocationScreen", {
      // Address and coordinates go up in one change, so a new address never keeps the point of the
      // old one. Whatever the location screen leaves out becomes "", because `String(undefined)`
      // would otherwise store the word "undefined".
      onSelect: ({ address, latitude, longitude }) =>
        onChange({
          address: address ?? "",
          latitude: String(latitude ?? ""),
          longitude: String(longitude ?? ""),
        }),
    });

  return (
    <View className="gap-5">
      <MaterialInput
        label="Contact Name"
        alwayShowLabel
        maxlength={25}
        value={value.contact_name}
        onChangeText={(contact_name) => onChange({ contact_name })}
      />
      <FormField label="Phone" isRequired>
        <PhoneInputWithCountryCode
          isAllowGetPhoneContact
          defaultPhoneCode={value.country}
          phoneValue={value.phone}
          onChangeText={(phone) => onChange({ phone })}
          onSelectCountryCode={(country) => onChange({ country })}
        />
      </FormField>
      <PickerRow
        text={province?.city_name ?? "Select Location"}
        isChosen={!!province}
        onPress={() => setIsChoosing(true)}
      />
      {error && <LoadError isInline error={error} onRetry={() => void refetch()} />}
      <View>
        <MaterialInput
          label="Address"
          alwayShowLabel
          require
          value={value.address}
          rightIcons={() => (
            <Icon
              set="Ionicons"
              name="chevron-forward"
              size={18}
              className="text-muted-foreground"
            />
          )}
        />
        <TouchableOpacity
          role="button"
          aria-label={translate("Address")}
          className="absolute inset-0"
          onPress={selectAddress}
        />
      </View>
      <OptionSheet
        open={isChoosing}
        title="please_select_location"
        options={provinces.map(({ city_id, city_name }) => ({
          value: city_id,
          label: city_name,
        }))}
        value={province?.city_id}
        onSelect={(province_id) => onChange({ province_id })}
        onClose={() => setIsChoosing(false)}
      />
    </View>
  );
}
