import { DummyInfoModal } from "@/components/DummyInfoModal";
import { TextSmartBold } from "@/components/TextSmartBold";

/** What a message says. */
export interface InboxMessage {
  title?: string;
  body?: string;
}

interface Props {
  visible: boolean;
  data?: InboxMessage;
  onRequestClose(): void;
}

export const InboxDetailModal = ({ visible, data = {}, onRequestClose }: Props) => (
  <DummyInfoModal
    visible={visible}
    data={{ title: data.title, body: <TextSmartBold text={data.body} /> }}
    onClose={onRequestClose}
  />
);
