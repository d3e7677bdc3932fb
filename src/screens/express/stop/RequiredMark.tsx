import { TextProximaSoft } from "@/components/TextProximaSoft";

/** Stands beside what is still missing. */
export const RequiredMark = () => (
  <TextProximaSoft className="text-destructive"> *</TextProximaSoft>
);
