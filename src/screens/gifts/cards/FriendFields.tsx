/*
 * Asks for a friend's phone number and a message to go with the card. The state belongs to the
 * caller: edits go up through the receiver's change and onMessage, and the outcome of a number
 * check comes back as a name, a refusal or a failure. Leaving the phone field or picking a contact
 * starts such a check.
 */
import { View } from "react-native";

import { FormField } from "@/components/fields/FormField";
import { PhoneInputWithCountryCode } from "@/components/fields/PhoneInputWithCountryCode";
import { TextArea } from "@/components/fields/TextArea";
import { LoadError } from "@/components/lists/LoadError";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import type { useReceiver } from "./useReceiver";

interface Props {
  /**
   * The whole result of the hook, so the caller can read the same receiver when it places the
   * order.
   */
  friend: ReturnType<typeof useReceiver>;
  message: string;
  onMessage(message: string): void;
}

/** Who gets the card, and what comes with it. */
export function FriendFields({ friend, message, onMessage }: Props) {
  const { receiver, change, test, isComplete, name, invalidMsg, failure } = friend;
  // A refusal is shown at the field, and only for a complete number, so half-typed ones raise no
  // error. A failed check gets its own block with a retry, since it says nothing about the number.
  return (
    <View className="gap-3">
      <FormField label="phone_number" error={isComplete && invalidMsg}>
        <PhoneInputWithCountryCode
          defaultPhoneCode={receiver.country}
          phoneValue={receiver.phone}
          isRequired={!isComplete}
          isAllowGetPhoneContact
          onChangeText={(phone) => change({ phone })}
          onSelectCountryCode={(country) => {
            change({ country });
            void test();
          }}
          onSelectedContact={() => void test()}
          onBlur={() => void test()}
        />
      </FormField>
      {failure !== undefined && (
        <View className="-mx-4">
          <LoadError isInline error={failure} onRetry={() => void test()} />
        </View>
      )}
      {name && (
        <TextProximaSoft>
          <TextProximaSoft code="receiver" />
          {": "}
          <TextProximaSoft className="font-bold">{name}</TextProximaSoft>
        </TextProximaSoft>
      )}
      <FormField label="gift_card_message">
        <TextArea value={message} onChangeText={onMessage} placeholder="message" />
      </FormField>
    </View>
  );
}
