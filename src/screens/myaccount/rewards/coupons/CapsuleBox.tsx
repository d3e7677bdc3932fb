import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** A name among others. */
export const CapsuleBox = ({ text }: { text: string }) => (
  <TextProximaSoft
    fontSize={12}
    className="rounded-full border border-border bg-background px-2.5 py-1"
  >
    {text}
  </TextProximaSoft>
);
