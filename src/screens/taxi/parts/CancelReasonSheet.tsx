/*
 * Asks for a reason in a sheet and hands it to the owner, who does the cancelling and reports it
 * through isSubmitting. The outer component holds the chosen id and the inner one loads the
 * reasons, offers them as rows and works out the text to send. A person picks from the list if
 * there is one, and otherwise may type a reason or leave the field blank.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Input } from "@/components/fields/Input";
import { Spinner } from "@/components/layout/tinted";
import { ListRow } from "@/components/lists/ListRow";
import { Sheet } from "@/components/overlays/Sheet";
import { useSheetState } from "@/components/overlays/useSheetState";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextTranslator } from "@/components/text/TextTranslator";
import { useTranslate } from "@/core/i18n/useTranslate";
import { type Id, sameId } from "@/core/utils/sameId";

import { useCancelReason } from "./useCancelReason";

interface Props {
  open: boolean;
  onClose(): void;
  /** The owner is cancelling the ride. */
  isSubmitting: boolean;
  /** Gets the reason in English, or in the person's own words. */
  onCancelDispatch(reason: string): void;
}

/** What is sent by those who were offered no reasons, and gave none. */
const noReason = "Other";

/** Asks why a ride is to be cancelled. The choice stays until the ride is gone. */
export function CancelReasonSheet({ open, onClose, ...props }: Props) {
  const translate = useTranslate();
  // Held here and not in Reasons, whose own state would be lost when the sheet's content unmounts.
  // Only the id is kept, as the list is loaded anew.
  const [chosen, setChosen] = useState<Id>();
  return (
    <Sheet open={open} label={translate("cancel_reason_title")} onClose={onClose}>
      <SheetTitle title="cancel_reason_title" />
      <Reasons {...props} chosen={chosen} onChoose={setChosen} />
    </Sheet>
  );
}

/** Loaded at each opening. */
function Reasons({
  isSubmitting,
  onCancelDispatch,
  chosen,
  onChoose,
}: Omit<Props, "open" | "onClose"> & { chosen?: Id; onChoose(id?: Id): void }) {
  // Called inside the sheet's content, so the request belongs to an opened sheet and not to the
  // screen behind it.
  const { cancelReasons, isLoading } = useCancelReason();
  const [typed, setTyped] = useSheetState("reason", "");
  // The id is looked up in the present list: one that is no longer offered finds nothing, and the
  // button is disabled until another is chosen.
  const reason = cancelReasons.find(({ id }) => sameId(id, chosen));
  // Waits for the end of loading, or the text field would flash up before the reasons. With an
  // empty list the button works at once: typed text is sent trimmed, and "   " becomes "Other".
  const mayType = !isLoading && !cancelReasons.length;

  return (
    <View className="gap-2">
      {isLoading && <Spinner className="p-6" />}
      {cancelReasons.map((one) => {
        // A press on the chosen row clears the choice, unlike an ordinary radio button.
        const isChosen = sameId(one.id, chosen);
        return (
          <ListRow
            key={one.id}
            isChosen={isChosen}
            disabled={isSubmitting}
            right="circle"
            title={
              <TextTranslator item={one} prefix="title" defaultValue={one.title_en} fontSize={15} />
            }
            onPress={() => onChoose(isChosen ? undefined : one.id)}
          />
        );
      })}
      {mayType && (
        <Input
          value={typed}
          onChangeText={setTyped}
          placeholder="..."
          inputProps={{ "aria-label": "cancel_reason_title" }}
          wrapperStyle={{ marginVertical: 4 }}
        />
      )}
      <Button
        title={reason || mayType ? "confirm" : "select"}
        tone="brand"
        className="mx-4"
        disabled={!reason && !mayType}
        loading={isSubmitting}
        onPress={() => onCancelDispatch(reason?.title_en || typed.trim() || noReason)}
      />
    </View>
  );
}
