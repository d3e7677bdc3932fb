import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** The time of a date and time. A message that isn't stored yet has none. */
export function MessageTime({ createdAt }: { createdAt?: string | null }) {
  const time = createdAt?.split(" ").slice(1).join(" ");
  return time ? (
    <TextProximaSoft fontSize="small" className="text-muted-foreground">
      {time}
    </TextProximaSoft>
  ) : null;
}
