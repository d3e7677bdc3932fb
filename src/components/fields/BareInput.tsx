import { BottomSheetTextInput, useBottomSheetInternal } from "@gorhom/bottom-sheet";
import type { Ref } from "react";
import { Platform, TextInput, type TextInputProps } from "react-native";
import { withUniwind } from "uniwind";

const SheetTextInput = withUniwind(BottomSheetTextInput) as unknown as typeof TextInput;

/** How far what is typed grows with the phone's font size: a field has room for no more. */
const largestText = 1.2;

/** What is typed into, without a frame. In a sheet it makes room for the keyboard. */
export function BareInput(props: TextInputProps & { ref?: Ref<TextInput> }) {
  const isInSheet = useBottomSheetInternal(true) !== null;
  const Field = isInSheet && Platform.OS !== "web" ? SheetTextInput : TextInput;
  return <Field maxFontSizeMultiplier={largestText} {...props} />;
}
