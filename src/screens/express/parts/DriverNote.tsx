import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { DeliverySection } from "./DeliverySection";

/** What the driver is told, if anything. */
export const DriverNote = ({ note }: { note?: string | null }) =>
  !!note && (
    <DeliverySection title="note">
      <TextProximaSoft className="rounded-lg border border-dashed border-muted-foreground p-3">
        {note}
      </TextProximaSoft>
    </DeliverySection>
  );
