/*
 * Holds the rules of the registration form and its empty start. A rule gives an error code, or
 * false when the text passes. The messenger rules read the whole profile, because one complete
 * messenger number makes up for the other being empty.
 */
import { isPhoneComplete } from "@/components/fields/phoneText";
import { DefaulPhoneCode } from "@/core/api/PhonePrefixApi";
import { useForm } from "@/core/hooks/useForm";
import { AppUtils } from "@/core/utils/AppUtils";

export const emptyProfile = {
  firstName: "",
  lastName: "",
  email: "",
  password: "",
  phoneCodeTelegram: DefaulPhoneCode,
  telegram: "",
  phoneCodeWhatApp: DefaulPhoneCode,
  whatApp: "",
  referralCode: "",
};
export type Profile = typeof emptyProfile;

const missing = " required!";
const required = (text: string) => !text.trim() && missing;
const hasBothCases = (text: string) => /[a-z]/.test(text) && /[A-Z]/.test(text);

const hasTelegram = ({ phoneCodeTelegram, telegram }: Profile) =>
  isPhoneComplete(phoneCodeTelegram.code, telegram);
const hasWhatsApp = ({ phoneCodeWhatApp, whatApp }: Profile) =>
  isPhoneComplete(phoneCodeWhatApp.code, whatApp);

/**
 * @param phoneCode The dialling code of the new account, with its "+".
 * @param start What the form begins with.
 */
export function useProfileForm(phoneCode: string, start: Profile = emptyProfile) {
  // People with a foreign number are reached by a messenger.
  const needsMessenger = phoneCode !== "+855";
  const form = useForm(start, {
    firstName: required,
    lastName: required,
    // The address is optional: an empty one passes, and a typed one has to be valid.
    email: (text) => text !== "" && !AppUtils.isEmailValid(text) && "invalid",
    password: (text) => (!text && missing) || (!hasBothCases(text) && "password_validation"),
    // A typed number must be complete even where no messenger is needed. With "+66" and both
    // fields empty, both are invalid; once the WhatsApp number is complete, an empty Telegram
    // field passes.
    telegram: (number, profile) =>
      (number ? !hasTelegram(profile) : needsMessenger && !hasWhatsApp(profile)) && "invalid",
    whatApp: (number, profile) =>
      (number ? !hasWhatsApp(profile) : needsMessenger && !hasTelegram(profile)) && "invalid",
  });
  return {
    ...form,
    needsTelegram: needsMessenger && !hasWhatsApp(form.values),
    needsWhatsApp: needsMessenger && !hasTelegram(form.values),
  };
}
