/*
 * Collects a reason for cancelling, picked from a list or typed, and hands it to onConfirm. The
 * parent owns visible and loading, while the reason lives in Reasons. During loading a spinner
 * replaces the form, and requests to close the sheet are ignored.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TextArea } from "@/components/fields/TextArea";
import { Spinner } from "@/components/layout/tinted";
import { ListRow } from "@/components/lists/ListRow";
import { Sheet } from "@/components/overlays/Sheet";
import { useSheetState } from "@/components/overlays/useSheetState";
import { SheetTitle } from "@/components/text/SheetTitle";
import { cn } from "@/core/cn";

interface Props {
  visible: boolean;
  /** The delivery is being cancelled. */
  loading: boolean;
  /**
   * Gets trimmed text that is never empty, as the button is disabled without any.
   */
  onConfirm(reason: string): void;
  onRequestClose(): void;
}

const title: string = "Please provide a reason";
/** The server gets them as they stand. */
const reasons = ["Driver is too far", "Wrong delivery information", "I changed my mind"];

/** Asks why a delivery is to be cancelled. */
export const DeliveryCancelReasonDialog = ({ visible, onRequestClose, ...props }: Props) => (
  <Sheet open={visible} label={title} onClose={() => !props.loading && onRequestClose()}>
    <SheetTitle title={title} />
    <Reasons {...props} />
  </Sheet>
);

/** Begins anew with each opening. */
function Reasons({ loading, onConfirm }: Pick<Props, "loading" | "onConfirm">) {
  // The text to be sent, whichever way it was given. A row is marked when it equals this text, so
  // typing something else unmarks it.
  const [reason, setReason] = useSheetState("reason", "");
  // Kept apart so that choosing a row leaves the typed text in its field.
  const [other, setOther] = useSheetState("other", "");
  if (loading) return <Spinner className="p-8" />;
  return (
    <View className="gap-3 px-4">
      <View role="radiogroup" className="gap-2">
        {reasons.map((one) => {
          const isChosen = one === reason;
          return (
            <ListRow
              key={one}
              isChosen={isChosen}
              title={one}
              className={cn("rounded-xl border", isChosen ? "border-brand" : "border-border")}
              onPress={() => setReason(one)}
            />
          );
        })}
      </View>
      <TextArea
        value={other}
        onChangeText={(text) => {
          setOther(text);
          // Clearing the field clears the reason too, even one chosen from the list.
          setReason(text);
        }}
        placeholder="Other reason (please specify)"
        maxLength={200}
        lines={2}
      />
      <Button
        title="Cancel Order"
        tone="danger"
        disabled={!reason.trim()}
        onPress={() => onConfirm(reason.trim())}
      />
    </View>
  );
}
