import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

/** "Accepted by Chea Vuthy", or by some driver while nobody knows the name. */
export function AcceptedBy({ driverName }: { driverName?: string | null }) {
  const translate = useTranslate();
  return (
    <>
      <TextI18n code="delivery_status_accepted_by" />{" "}
      {driverName ? (
        <TextProximaSoft className="font-bold">{driverName}</TextProximaSoft>
      ) : (
        translate("delivery_driver").toLowerCase()
      )}
    </>
  );
}
