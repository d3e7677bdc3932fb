/*
 * Takes a phone number together with its country and reports the two through separate callbacks.
 * Typing, pasting and contacts all go through one function, which cleans the text, may refuse it,
 * and may switch the country; a choice in the picker goes through another, which rereads the
 * current number for the new country. State keeps ungrouped text, the display is grouped on each
 * render, and callers receive the national number. Starting values are read once, so a parent that
 * wants to replace them has to remount the field.
 */
import { useState } from "react";
import { type StyleProp, TextInput, type TextInputProps, View, type ViewStyle } from "react-native";

import { type CountryCode, useGetCountryCode } from "@/core/api/PhonePrefixApi";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { pickPhoneNumber, requestContactsPermission } from "@/platform/contacts";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { Icon } from "../pictures/Icon";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { BaseTheme } from "../theme/BaseTheme";
import { CountryPicker } from "./CountryPicker";
import { useField } from "./FieldContext";
import {
  cleanPhone,
  countryOf,
  isPhoneAccepted,
  toNationalNumber,
  toShownPhone,
} from "./phoneText";

type Props = Omit<TextInputProps, "value" | "defaultValue" | "onChangeText"> & {
  /** The country and the number that the field starts with; later they are its own. */
  defaultPhoneCode: CountryCode;
  phoneValue?: string;
  /** Receives the national number. */
  onChangeText?(phone: string): void;
  /**
   * Runs for a choice in the picker, and also when a typed or pasted dialling code belongs to
   * another country.
   */
  onSelectCountryCode?(country: CountryCode): void;
  isRequired?: boolean;
  /** Shows a button that takes the number from the phone's contacts. */
  isAllowGetPhoneContact?: boolean;
  /** Receives the contact's number even when the field could not take it. */
  onSelectedContact?(phone: string): void;
  containerStyle?: StyleProp<ViewStyle>;
};

const { danger, grey, lightGrey } = BaseTheme.colors;

export function PhoneInputWithCountryCode({
  defaultPhoneCode,
  phoneValue = "",
  onChangeText,
  onSelectCountryCode,
  isRequired = false,
  isAllowGetPhoneContact = false,
  onSelectedContact,
  containerStyle,
  ...props
}: Props) {
  const translate = useTranslate();
  const field = useField();
  const { data: prefixes } = useGetCountryCode();
  const [country, setCountry] = useState(defaultPhoneCode);
  // May still carry a dialling code, such as "+855812345678" after a paste. The display and the
  // reports each strip it when they read this.
  const [phone, setPhone] = useState(phoneValue);
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  // A country given without a name borrows it from the loaded list by `short`. Until that list
  // arrives, the button is read out with `short` itself.
  const countryName =
    country.country ?? prefixes?.data.find(({ short }) => short === country.short)?.country;

  const selectCountry = (selected: CountryCode) => {
    // State and caller get a shallow copy, so assigning to one of its properties leaves the entry
    // in the loaded list unchanged.
    const copy = { ...selected };
    setCountry(copy);
    onSelectCountryCode?.(copy);
    // The picker does not close itself after a choice, so it is closed here.
    setIsPickerOpen(false);
  };

  // Handles every edit, and contacts as well. For "+66 81 234 5678" under Cambodia, the country
  // becomes Thailand first, and then "812345678" is reported.
  const type = (text: string) => {
    const cleaned = cleanPhone(text);
    // Leaving the state alone undoes a refused edit, because the field shows only what state
    // holds. Nothing is reported either.
    if (!isPhoneAccepted(cleaned, country)) return;
    // Else the number of a Thai phone would go out under Cambodia's dialling code.
    const named = countryOf(cleaned);
    // Dialling codes are compared, not `short`, so a chosen country is not swapped for another
    // that shares its code.
    if (named && named.code !== country.code) selectCountry(named);
    // `country` still holds the old value during this call even after `selectCountry`, so the
    // newly found country has to be used directly.
    onChangeText?.(toNationalNumber(cleaned, named ?? country));
    setPhone(cleaned);
  };

  const pickCountry = (picked: CountryCode) => {
    // A pasted dialling code must not outlive its country, nor one that the new country reads.
    const reported = toNationalNumber(phone, country);
    // "66812345678" under Cambodia becomes "812345678" once Thailand is picked. When the old
    // country yields no national number, `reported` is empty and the new country reads the whole
    // kept text instead.
    const national = toNationalNumber(reported || phone, picked);
    // The caller hears of the number only if it changed; a mere regrouping for the new country is
    // not reported.
    if (national !== reported) onChangeText?.(national);
    // From here on the state holds the national number alone, so the old dialling code can't bring
    // its country back.
    setPhone(national);
    selectCountry(picked);
  };

  // Ends quietly when permission is refused or no contact is picked, leaving the number as it was.
  const fillFromContacts = async () => {
    try {
      if ((await requestContactsPermission()) !== "granted") return;
      const picked = await pickPhoneNumber();
      if (!picked) return;
      // Treated like typed text, so the contact's number can change the country, or be refused
      // without an error.
      type(picked.number);
      // Runs whether or not the field accepted the number, so a caller can tell the person about
      // one that did not fit.
      onSelectedContact?.(cleanPhone(picked.number));
    } catch {
      // The person can still type the number.
    }
  };

  return (
    <View
      className={cn(
        "h-[50px] flex-row items-center rounded-md border border-border bg-input",
        isFocused && "border-brand",
        field.isWrong && "border-destructive",
      )}
      style={containerStyle}
    >
      <TouchableOpacity
        role="button"
        aria-label={`${countryName ?? country.short} +${country.code}`}
        className="h-full flex-row items-center pl-2.5"
        onPress={() => setIsPickerOpen(true)}
      >
        {/* In one text, the flag would push the code below the number beside it. */}
        <TextProximaSoft fontSize={20}>{country.flag}</TextProximaSoft>
        <TextProximaSoft fontSize="big" className="mx-1">{`+${country.code}`}</TextProximaSoft>
        <Icon set="Ionicons" name="caret-down" size={14} color={lightGrey} />
        <View className="ml-2.5 h-4 w-px bg-border" />
      </TouchableOpacity>
      <TextInput
        aria-label={field.label ?? props.placeholder ?? translate("phone_number")}
        {...field.errorProps}
        keyboardType="phone-pad"
        underlineColorAndroid="transparent"
        className="h-full min-w-0 flex-1 px-2.5 text-foreground web:outline-none"
        placeholderTextColorClassName="accent-muted-foreground/50"
        {...props}
        onFocus={(event) => {
          // These handlers follow the spread props, so the frame tracks the focus even when the
          // caller passes handlers, which are then called from here.
          setIsFocused(true);
          props.onFocus?.(event);
        }}
        onBlur={(event) => {
          setIsFocused(false);
          props.onBlur?.(event);
        }}
        value={toShownPhone(phone, country)}
        onChangeText={type}
      />
      {isRequired && (
        <View className="mr-2.5">
          <Icon set="Ionicons" name="star" size={10} color={danger} />
        </View>
      )}
      {isAllowGetPhoneContact && (
        <TouchableOpacity
          role="button"
          aria-label={translate("contact")}
          className="mr-2.5"
          hitSlop={10}
          onPress={fillFromContacts}
        >
          <Icon set="MaterialCommunityIcons" name="contacts" size={24} color={grey} />
        </TouchableOpacity>
      )}
      <CountryPicker
        isVisible={isPickerOpen}
        pickerButtonOnPress={pickCountry}
        onRequestClose={() => setIsPickerOpen(false)}
      />
    </View>
  );
}
