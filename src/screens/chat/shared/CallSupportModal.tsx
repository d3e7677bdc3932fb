import { EmptyState } from "@/components/EmptyState";
import { Icon } from "@/components/Icon";
import { QueryView } from "@/components/QueryView";
import { Sheet } from "@/components/Sheet";
import { SheetTitle } from "@/components/SheetTitle";
import { useTranslate } from "@/core/i18n/useTranslate";

import { ContactRow } from "./ContactRow";
import { useContactLines } from "./SupportApi";

interface Props {
  visible: boolean;
  onRequestClose(): void;
}

/** The numbers on which support can be called. */
export function CallSupportModal({ visible, onRequestClose }: Props) {
  const translate = useTranslate();
  return (
    <Sheet open={visible} onClose={onRequestClose} label={translate("contact_support")}>
      <SheetTitle title="contact_support" />
      <SupportLines onCalled={onRequestClose} />
    </Sheet>
  );
}

const SupportLines = ({ onCalled }: { onCalled(): void }) => (
  <QueryView query={useContactLines("support")}>
    {(lines) =>
      lines.length ? (
        lines.map((line) => <ContactRow key={line.phone_standard} {...line} onCalled={onCalled} />)
      ) : (
        <EmptyState
          picture={
            <Icon
              set="MaterialCommunityIcons"
              name="headset-off"
              size={50}
              className="text-muted-foreground"
            />
          }
          text="call_for_support_not_available"
        />
      )
    }
  </QueryView>
);
