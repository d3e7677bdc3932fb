/*
 * Turns a raw status into a coloured pill, picking one pair of classes for the box and its label.
 */
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

import { isCanceled } from "./ExpressTrip";

const looks: Partial<Record<string, string>> = {
  Finished: "bg-success text-white",
  delivering: "bg-brand text-brand-foreground",
  Active: "bg-secondary text-secondary-foreground",
};

const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** How far a delivery has got, in the server's words. */
export function StatusBadge({ status }: { status?: string | null }) {
  // Keys match by exact case, so "delivering" is found but "Delivering" gets the muted look, as an
  // absent status does.
  const look = isCanceled(status)
    ? "bg-destructive text-destructive-foreground"
    : (looks[status ?? ""] ?? "bg-muted text-foreground");
  // Each look must stay two classes, background first; a third would be dropped.
  const [box, label] = look.split(" ");
  return (
    <View className={cn("self-start rounded-full px-3 py-1", box)}>
      <TextProximaSoft fontSize="small" code={capitalize(status ?? "")} className={label} />
    </View>
  );
}
