import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** What the server says to whoever orders for the first time. */
export const FirstOrderMessage = ({ text }: { text?: string | null }) =>
  !!text && (
    <TextProximaSoft className="mx-4 rounded-lg border border-dark-orange p-3 text-dark-orange">
      {text}
    </TextProximaSoft>
  );
