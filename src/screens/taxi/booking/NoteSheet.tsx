/*
 * Shows a sheet with a text field for a note to the driver. The text is a draft inside the sheet
 * while it is typed, and the done button hands it to the booking through `setUserNote`; closing
 * the sheet in another way leaves the booking's note as it was.
 */
import { useEffect, useRef } from "react";
import { Keyboard, type TextInput } from "react-native";

import { TextArea } from "@/components/fields/TextArea";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetHeader } from "@/components/overlays/SheetHeader";
import { useSheetState } from "@/components/overlays/useSheetState";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import { DoneButton } from "../paying/TipSheet";

interface Props {
  onCloseNoteModal(): void;
  setUserNote(note: string): void;
}

export function NoteSheet({ open, ...props }: Props & { open: boolean }) {
  const translate = useTranslate();
  return (
    <Sheet open={open} label={translate("note")} onClose={props.onCloseNoteModal}>
      <TaxiHomeDriverNote {...props} />
    </Sheet>
  );
}

/** A message to the driver. It opens empty, and only "done" keeps it. */
function TaxiHomeDriverNote({ onCloseNoteModal, setUserNote }: Props) {
  const field = useRef<TextInput>(null);
  const [note, setNote] = useSheetState("note", "");
  // The field is focused 300 ms after mounting, and the cleanup stops the timer if the content is
  // gone before that.
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), 300);
    return () => clearTimeout(timer);
  }, []);
  return (
    <>
      <SheetHeader>
        <TextProximaSoft
          role="heading"
          code="note"
          fontSize={18}
          textTransform="uppercase"
          className="flex-1 font-bold"
        />
        <DoneButton
          onPress={() => {
            Keyboard.dismiss();
            onCloseNoteModal();
            // An empty draft is passed on too, so "done" on an untouched field replaces an earlier
            // note with an empty one, for which the panel shows no description.
            setUserNote(note);
          }}
        />
      </SheetHeader>
      <TextArea
        inputRef={field}
        value={note}
        onChangeText={setNote}
        placeholder="write_note_to_driver"
        lines={2}
        className="mx-4 my-3"
      />
    </>
  );
}
