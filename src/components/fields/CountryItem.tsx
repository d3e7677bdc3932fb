/*
 * Draws one row of a country list as a button with flag, name and dialling code, where callers can
 * set the press handler and test id but not the look.
 */
import { type TouchableOpacityProps } from "react-native";

import type { CountryCode } from "@/core/api/PhonePrefixApi";

import { TouchableOpacity } from "../buttons/TouchableOpacity";
import { TextProximaSoft } from "../text/TextProximaSoft";

type Props = Omit<TouchableOpacityProps, "style" | "className"> & {
  item: CountryCode;
  /**
   * Comes apart from `item`; without it the middle column is empty but still pushes the dialling
   * code to the right edge.
   */
  name?: string;
};

export const CountryItem = ({ item, name, ...props }: Props) => (
  <TouchableOpacity
    role="button"
    testID="countryCodesPickerCountryButton"
    {...props}
    className="my-1 h-[50px] flex-row items-center rounded-[10px] bg-card px-4 py-2.5"
  >
    <TextProximaSoft aria-hidden fontSize={20} className="mr-4">
      {item.flag}
    </TextProximaSoft>
    <TextProximaSoft className="flex-1 text-accent-foreground" numberOfLines={1}>
      {name}
    </TextProximaSoft>
    <TextProximaSoft className="text-accent-foreground">+{item.code}</TextProximaSoft>
  </TouchableOpacity>
);
