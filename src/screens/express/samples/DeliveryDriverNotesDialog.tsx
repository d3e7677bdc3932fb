/*
 * Lets the notes to the driver be edited in a full-height sheet. The text is a draft inside the
 * sheet until the button hands it to `onChange`; closing the sheet in another way leaves the
 * caller's notes as they were.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TextArea } from "@/components/fields/TextArea";
import { Sheet } from "@/components/overlays/Sheet";
import { useSheetState } from "@/components/overlays/useSheetState";
import { SheetTitle } from "@/components/text/SheetTitle";

interface Props {
  visible: boolean;
  value: string;
  onChange(notes: string): void;
  onRequestClose(): void;
}

/**
 * Used three times: as the sheet's label, its heading and the placeholder of the field.
 */
const title: string = "Update driver notes";
const update: string = "Update";

export const DeliveryDriverNotesDialog = ({ visible, onRequestClose, ...props }: Props) => (
  <Sheet open={visible} label={title} snapPoints={["100%"]} onClose={onRequestClose}>
    <SheetTitle title={title} />
    <Notes {...props} onRequestClose={onRequestClose} />
  </Sheet>
);

/** Begins with the notes as they are, each time that the dialog opens. */
function Notes({ value, onChange, onRequestClose }: Omit<Props, "visible">) {
  const [notes, setNotes] = useSheetState("notes", value);
  return (
    <View className="gap-4 px-4">
      <TextArea autoFocus value={notes} onChangeText={setNotes} placeholder={title} lines={5} />
      <Button
        title={update}
        tone="brand"
        onPress={() => {
          // An empty draft is handed over as well, which is how notes are cleared. The sheet does
          // not close itself: `onRequestClose` must make the caller set `visible` to false.
          onChange(notes);
          onRequestClose();
        }}
      />
    </View>
  );
}
