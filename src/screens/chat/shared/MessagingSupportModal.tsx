/*
 * Shows a sheet with a short form and sends it as one message to support, along with the id it was
 * opened for. The outer component only opens and closes the sheet and hands the ids on; the inner
 * one holds the fields, the complaint and the answer. Pressing the button checks the fields, then
 * submits, and a success swaps the form for the server's reply, whose button closes the sheet.
 */
import { useState } from "react";
import { Platform, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { TextArea } from "@/components/fields/TextArea";
import { Sheet } from "@/components/overlays/Sheet";
import { useSheetState } from "@/components/overlays/useSheetState";
import { Paragraph } from "@/components/text/Paragraph";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { Id } from "@/core/utils/sameId";

import { SupportApi } from "./SupportApi";

interface Props {
  visible: boolean;
  /** Of a store order, or of a parcel's or taxi's trip. */
  orderId?: Id;
  expressRequestId?: Id;
  onRequestClose(): void;
}

/** Writes to support about an order or a trip. */
export function MessagingSupportModal({ visible, onRequestClose, ...about }: Props) {
  const translate = useTranslate();
  return (
    <Sheet open={visible} onClose={onRequestClose} label={translate("contact_support")}>
      <Letter {...about} onRequestClose={onRequestClose} />
    </Sheet>
  );
}

/** Begins anew each time that the dialog opens. */
function Letter({ orderId, expressRequestId, onRequestClose }: Omit<Props, "visible">) {
  const translate = useTranslate();
  const { submit, isBusy, error } = useSubmit();
  const [subject, setSubject] = useSheetState("subject", "");
  const [message, setMessage] = useSheetState("message", "");
  const [isIncomplete, setIsIncomplete] = useState(false);
  // Undefined as long as nothing has been sent; any string, even an empty one, replaces the form
  // with the success view.
  const [answer, setAnswer] = useState<string>();

  async function handleSendMessage() {
    // Set on each press and not only on failure, so that a complete second try takes the earlier
    // complaint away.
    setIsIncomplete(!subject || !message);
    if (!subject || !message) return;
    // A falsy result leaves the form in place with what was typed, so that the person can press
    // again.
    const sent = await submit(() =>
      SupportApi.sendSupportTelegram({
        order_id: orderId,
        request_id: expressRequestId,
        subject,
        message,
      }),
    );
    // A reply without a text becomes "", which still differs from undefined and so still counts as
    // sent.
    if (sent) setAnswer(sent.message ?? "");
  }

  if (answer !== undefined)
    return (
      <>
        <SheetTitle title="success" />
        <View className="gap-5 px-4">
          <Paragraph>{answer}</Paragraph>
          <Button title="ok" tone="brand" onPress={onRequestClose} />
        </View>
      </>
    );

  // A missing field goes before the error of an earlier try: after a failed sending, emptying the
  // subject and pressing again shows the complaint about the fields.
  const complaint = isIncomplete ? translate("subject_and_message_required") : error;
  return (
    <>
      <SheetTitle title="contact_support" />
      <View className="gap-4 px-4">
        <FormField label="subject">
          <Input
            value={subject}
            onChangeText={setSubject}
            wrapperStyle={{ margin: 0 }}
            // A browser scrolls to the focus, and so pushes up a sheet that still slides in.
            inputProps={{ autoFocus: Platform.OS !== "web" }}
          />
        </FormField>
        <FormField label="message">
          <TextArea
            value={message}
            onChangeText={setMessage}
            placeholder="type_your_message"
            lines={4}
          />
        </FormField>
        {complaint && (
          <TextProximaSoft role="alert" className="text-destructive">
            {complaint}
          </TextProximaSoft>
        )}
        <Button
          title="send_now"
          tone="brand"
          loading={isBusy}
          onPress={() => void handleSendMessage()}
        />
      </View>
    </>
  );
}
