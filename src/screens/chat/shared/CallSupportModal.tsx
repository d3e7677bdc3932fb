/*
 * Shows support's phone numbers in a sheet, or an empty state if there are none. The lines come
 * from a query, whose result QueryView passes on to be drawn as rows. Once a row has dialled, it
 * closes the sheet through the same callback that the sheet itself uses.
 */
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { Sheet } from "@/components/overlays/Sheet";
import { Icon } from "@/components/pictures/Icon";
import { SheetTitle } from "@/components/text/SheetTitle";
import { useTranslate } from "@/core/i18n/useTranslate";

import { ContactRow } from "./ContactRow";
import { useContactSupport } from "./SupportApi";

interface Props {
  visible: boolean;
  onRequestClose(): void;
}

/** The numbers on which support can be called. */
export function CallSupportModal({ visible, onRequestClose }: Props) {
  // The sheet's label needs the finished text, while the title takes the key.
  const translate = useTranslate();
  return (
    <Sheet open={visible} onClose={onRequestClose} label={translate("contact_support")}>
      <SheetTitle title="contact_support" />
      <SupportLines onCalled={onRequestClose} />
    </Sheet>
  );
}

/**
 * A component of its own, so the query belongs to the sheet's content. The rows are keyed by
 * phone_standard, which must therefore differ between lines.
 */
const SupportLines = ({ onCalled }: { onCalled(): void }) => (
  <QueryView query={useContactSupport()}>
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
