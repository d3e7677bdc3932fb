import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** Stands beside what is still missing. */
export const RequiredMark = () => (
  <TextProximaSoft className="text-destructive"> *</TextProximaSoft>
);
