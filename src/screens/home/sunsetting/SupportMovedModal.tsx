/*
 * Shows a fixed notice with the contacts from the app's configuration, which are read once when
 * the module loads.
 */
import { DummyInfoModal } from "@/components/overlays/DummyInfoModal";
import { Images } from "@/components/pictures/Images";
import { SupportContacts } from "@/core/AppConfig";

interface Props {
  visible: boolean;
  onClose(): void;
}

const { merchants, hotline } = SupportContacts;

/**
 * A contact that isn't configured leaves a falsy entry, which the filter drops together with its
 * label. The extra line breaks leave blank lines around the contacts.
 */
const body = [
  "For assistance, please reach us through any of the following:\n",
  merchants && `📱 Telegram (Merchants): ${merchants}`,
  "📘 Facebook: Zorvik Pages",
  hotline && `📞 Hotline: ${hotline}`,
  "\nThank you for your continued support!",
]
  .filter(Boolean)
  .join("\n");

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
