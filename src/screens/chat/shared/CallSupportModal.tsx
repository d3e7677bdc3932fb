import { View } from "react-native";

import { BackdropModal } from "@/components/BackdropModal";
import { Icon } from "@/components/Icon";
import { SheetTitle } from "@/components/SheetTitle";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { Spinner } from "@/components/tinted";

import { ContactRow } from "./ContactRow";
import type { ContactLine } from "./SupportApi";

interface Props {
  visible: boolean;
  onRequestClose?(): void;
  /** What `useContactSupport` gives. */
  contactList: ContactLine[];
  loading?: boolean;
}

/** The lines on which support can be called. */
export const CallSupportModal = ({ visible, onRequestClose, contactList, loading }: Props) => (
  <BackdropModal visible={visible} onClose={onRequestClose} className="p-5">
    <View role="dialog" className="rounded-lg bg-popover pt-3 pb-4">
      <SheetTitle title="contact_support" onClose={onRequestClose} />
      {contactList.map((line) => (
        <ContactRow key={line.phone_standard} {...line} onCalled={onRequestClose} />
      ))}
      {contactList.length === 0 &&
        (loading ? (
          <Spinner className="h-24" />
        ) : (
          <View className="items-center gap-3 px-4 py-6">
            <Icon
              set="MaterialCommunityIcons"
              name="headset-off"
              size={50}
              className="text-muted-foreground"
            />
            <TextProximaSoft
              code="call_for_support_not_available"
              fontSize={18}
              textAlign="center"
            />
          </View>
        ))}
    </View>
  </BackdropModal>
);
