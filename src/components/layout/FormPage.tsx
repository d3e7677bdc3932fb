import type { RefAttributes } from "react";
import { ScrollView, type ScrollViewProps } from "react-native";

/** A page with fields: the one that is typed in stays above an iPhone's keyboard. */
export const FormPage = (props: ScrollViewProps & RefAttributes<ScrollView>) => (
  <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
);
