import { View } from "react-native";

import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";

const { orange } = BaseTheme.colors;

/** What there is to know about paying a ride in the chosen way. */
export const TaxiMessageWarningPayment = ({ message }: { message: string }) => (
  <View
    className="flex-row items-center gap-2 rounded-xl border bg-background px-3 py-2"
    style={{ borderColor: orange }}
  >
    <Icon set="Feather" name="clock" size={25} color={orange} />
    <TextProximaSoft className="min-w-0 flex-1">{message}</TextProximaSoft>
  </View>
);
