/*
 * Shows an announcement in an information dialog, with a button below it when the announcement has
 * a link to open.
 */
import { Button } from "@/components/buttons/Button";
import { DummyInfoModal } from "@/components/overlays/DummyInfoModal";
import { openLink } from "@/platform/openLink";

import type { TaxiAnnouncement } from "../shared/TaxiApi";

interface Props {
  isVisible: boolean;
  onRequestClose(): void;
  /**
   * Null and undefined are treated alike: the dialog gets an empty object and no link button, so
   * the caller can render this before the data is there.
   */
  data?: TaxiAnnouncement | null;
}

/** What passengers should know today. */
export const TaxiAnnouncementModal = ({ isVisible, onRequestClose, data }: Props) => (
  <DummyInfoModal
    visible={isVisible}
    data={data ?? {}}
    onClose={onRequestClose}
    footer={
      data?.link && (
        <Button
          title="open_link"
          tone="brand"
          size={48}
          className="mx-8 mb-2"
          onPress={() => void openLink(data.link!)}
        />
      )
    }
  />
);
