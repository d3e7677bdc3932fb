import { AppUtils } from "./AppUtils";

const code = "+855";
/** The longest number without its leading zero. */
const longest = 9;

/**
 * The national digits with their leading zero, from whatever stands in a field or a contact:
 * "+855 (0)12 345 678", "85512345678", "12-345-678".
 */
export function readCambodianPhone(text: string) {
  // What is left of the shown text when the last digit is deleted.
  if (text === `${code} (0`) return "";
  const digits = text.replace(code, "").replace(/\D/g, "");
  const national = digits.replace(/^(00)?855(?=0?\d{8,9}$)/, "").replace(/^0+/, "");
  return digits && `0${national}`;
}

/** In groups behind the dialling code. A number that is too long shows whole, so that it is seen. */
export const showCambodianPhone = (phone: string) =>
  phone.replace(/^0/, "").length > longest ? phone : AppUtils.formatPhone(code, phone);

/** Whether it is a zero and as many digits as a Cambodian number has. */
export const isCambodianPhone = (phone: string) => /^0\d{8,9}$/.test(phone);
