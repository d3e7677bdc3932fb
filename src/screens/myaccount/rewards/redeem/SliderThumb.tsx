/*
 * Draws the round brand-coloured thumb of a slider around a given icon, sized by `thumbSize`, the
 * same number from which `TemplateSlider` works out how far it travels.
 */
import { View } from "react-native";

import { Icon, type IconName } from "@/components/pictures/Icon";
import { StyleHelper } from "@/components/theme/StyleHelper";

import { thumbSize } from "./TemplateSlider";

export const SliderThumb = ({ icon }: { icon: IconName<"MaterialCommunityIcons"> }) => (
  <View
    className="items-center justify-center rounded-full border-2 border-white bg-brand"
    style={[{ width: thumbSize, height: thumbSize }, StyleHelper.shadow(3)]}
  >
    <Icon set="MaterialCommunityIcons" name={icon} size={22} className="text-white" />
  </View>
);
