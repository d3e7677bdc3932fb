/*
 * Shows a modal with an image, a title and the ways to reach support, while the parent holds
 * whether it is visible.
 */
import { DummyInfoModal } from "@/components/DummyInfoModal";
import { Images } from "@/components/Images";
import { SupportContacts } from "@/core/AppConfig";

interface Props {
  visible: boolean;
  onClose(): void;
}

/**
 * Built once as the module loads. The line breaks in the template are part of the text.
 */
const body = `For assistance, please reach us through any of the following:

📱 Telegram (Merchants): ${SupportContacts.merchants}
📘 Facebook: Zorvik Pages
📞 Hotline: ${SupportContacts.hotline}

Thank you for your continued support!`;

/** Tells how to reach support now that the app's own chat is closed. */
export const SupportMovedModal = (props: Props) => (
  <DummyInfoModal
    {...props}
    data={{
      image: Images.chat_support_discontinue_banner,
      title: "Zorvik Chat Support Has Moved 💬",
      body,
    }}
  />
);
