/*
 * One look for the headings within a card, limited to four translation keys.
 */
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

export const CardHeading = ({ code }: { code: "summary" | "services" | "stores" | "items" }) => (
  <TextProximaSoft role="heading" code={code} fontSize={18} className="font-bold" />
);
