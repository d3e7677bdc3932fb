/*
 * Writes up to two small lines under an item: its stock, if the stock is counted, and its least
 * order, if it has one.
 */
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import type { ItemRecord } from "@/core/store/records";

/** How many are left, and how many must be bought. */
export function ProductNotes({
  item: { enabled_stock, stock, min_order },
  stockLabel,
}: {
  item: ItemRecord;
  stockLabel: TranslationKey;
}) {
  // The double negation matters: a bare 0 from min_order would be rendered as text outside a text
  // element, which React Native refuses. A counted stock without a number shows as 0.
  return (
    <>
      {!!enabled_stock && <Note code={stockLabel} value={stock ?? 0} />}
      {!!min_order && <Note code="min_order_numer" value={min_order} />}
    </>
  );
}

const Note = ({ code, value }: { code: TranslationKey; value: number }) => (
  <LabelledText
    label={code}
    value={<TextProximaSoft className="font-bold text-destructive">{value}</TextProximaSoft>}
    fontSize="small"
    className="text-muted-foreground"
  />
);
