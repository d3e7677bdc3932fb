/*
 * Puts a short text in a tag, with an optional translated label before it, and offers a variant
 * for dollar amounts.
 */
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

interface Props {
  label?: TranslationKey;
  text: string;
}

/** A small fact about a card. */
export const CardFact = ({ label, text }: Props) => (
  <Tag
    text={
      <>
        {label && <TextProximaSoft code={label} />}
        {text}
      </>
    }
  />
);

export const CardAmount = ({
  label,
  value,
}: {
  label: TranslationKey;
  /**
   * A value of 5 gives ": $ 5" after the label; null, undefined and "" give the label alone.
   */
  value?: string | number | null;
}) => <CardFact label={label} text={value == null || value === "" ? "" : `: $ ${value}`} />;
