import { Input } from "@/components/fields/Input";
import { AppUtils } from "@/core/utils/AppUtils";

interface Props {
  value: string;
  onChange(text: string): void;
  maxLength: number;
  placeholder: string;
}

/** The number of a card, in groups of four as it stands on the card. */
export const CardNumberField = ({ value, onChange, maxLength, placeholder }: Props) => (
  <Input
    value={value}
    onChangeText={(text) => onChange(AppUtils.formatCardNumber(text).slice(0, maxLength))}
    placeholder={placeholder}
    wrapperStyle={{ margin: 0 }}
    inputProps={{ autoFocus: true, keyboardType: "number-pad", autoComplete: "cc-number" }}
  />
);

export const digitsOf = (cardNumber: string) => cardNumber.replace(/\D/g, "");
