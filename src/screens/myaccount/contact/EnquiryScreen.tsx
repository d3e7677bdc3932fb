/*
 * Builds the page behind both the driver and the seller enquiry: a link to the app, the team's
 * phone lines and a letter with subject and message. The team decides both which lines are fetched
 * and which channel the letter goes to. Sending runs through useSubmit, whose state feeds
 * SubmitStatus at the end of the page. Only an answer empties the form and brings up the notice.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { FormField } from "@/components/fields/FormField";
import { Input } from "@/components/fields/Input";
import { FormPage } from "@/components/layout/FormPage";
import { Image } from "@/components/layout/tinted";
import { QueryView } from "@/components/lists/QueryView";
import { inform } from "@/components/overlays/feedback";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";
import { delay } from "@/core/utils/CoreUtils";
import { openLink } from "@/platform/openLink";
import { ContactRow } from "@/screens/chat/shared/ContactRow";
import { SupportApi, useContactSupport } from "@/screens/chat/shared/SupportApi";

interface Props {
  /** Whom the enquiry goes to, and whose lines are shown. */
  team: "hr" | "sale";
  /**
   * The hint inside the message field. It is the one text of the form that differs between the two
   * enquiries.
   */
  placeholder: TranslationKey;
  /** The platform's app for that work. */
  app: { icon: string; store: string };
}

/** For those who want to drive or sell: the other app, whom to call, and a letter. */
export function EnquiryScreen({ team, placeholder, app }: Props) {
  const translate = useTranslate();
  // QueryView wraps only the list of lines, so the letter can be written and sent even if they
  // don't load.
  const lines = useContactSupport(team);
  // Everything but submit itself goes on to SubmitStatus, which sits beside the page and not
  // within its scrolling content.
  const { submit, ...status } = useSubmit();
  const [subject, setSubject] = useState("");
  const [message, setMessage] = useState("");

  async function send() {
    const letter = { subject, message, channel: team };
    const answer = await submit(() => SupportApi.sendToTelegramChannel(letter));
    // Without an answer the typed text stays where it is, ready for another try, and no notice
    // appears.
    if (!answer) return;
    // At once: another press would send it again.
    setSubject("");
    // With both fields empty, Send is disabled again, also during the pause that follows.
    setMessage("");
    await delay(700);
    // An answer with no message, or an empty one, is reported as "success".
    await inform({ title: " ", text: answer.message || "success" });
  }

  // Send needs both a subject and a message. The negative margin around the lines cancels the
  // padding of the page, so that the rows reach both edges.
  return (
    <>
      <FormPage className="flex-1 bg-background" contentContainerClassName="gap-4 p-4">
        <TextProximaSoft role="heading" code="download_app" fontSize={16} className="font-bold" />
        <TouchableOpacity
          role="link"
          aria-label={translate("download_app")}
          className="self-start"
          onPress={() => void openLink(app.store)}
        >
          <Image source={{ uri: app.icon }} style={{ width: 60, height: 60 }} />
        </TouchableOpacity>
        <TextProximaSoft role="heading" code="contact_msg" fontSize={16} className="font-bold" />
        <QueryView query={lines}>
          {(found) => (
            <View className="-mx-4">
              {found.map((line) => (
                <ContactRow key={line.phone_standard} {...line} />
              ))}
            </View>
          )}
        </QueryView>
        <TextProximaSoft role="heading" code="write_us" fontSize={16} className="font-bold" />
        <FormField label="subject">
          <Input
            value={subject}
            onChangeText={setSubject}
            placeholder={translate("subject")}
            wrapperStyle={{ margin: 0 }}
            inputProps={{ autoCapitalize: "words", returnKeyType: "next" }}
          />
        </FormField>
        <FormField label="your_enquiry">
          <Input
            value={message}
            onChangeText={setMessage}
            placeholder={translate(placeholder)}
            size={120}
            maxLenght={1200}
            wrapperStyle={{ margin: 0 }}
            inputProps={{
              multiline: true,
              textAlignVertical: "top",
              style: { height: "100%", paddingVertical: 12 },
            }}
          />
        </FormField>
        <Button
          title="send"
          tone="brand"
          disabled={!subject || !message}
          onPress={() => void send()}
        />
      </FormPage>
      <SubmitStatus {...status} />
    </>
  );
}
