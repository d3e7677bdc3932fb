/*
 * Lists the names in which a card is good under a heading, or renders nothing when the list is
 * missing or empty.
 */
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { Heading } from "./Heading";

interface NamesProps {
  heading: "services" | "stores";
  /**
   * Each name doubles as the React key, so the names should be distinct.
   */
  names?: string[] | null;
}

/** The services or stores in which a card is good. */
export const Names = ({ heading, names }: NamesProps) =>
  names?.length ? (
    <>
      <Heading code={heading} />
      <View className="rounded-xl border border-border px-4 py-2">
        {names.map((name) => (
          <TextProximaSoft key={name} textTransform="capitalize" className="py-2">
            {name}
          </TextProximaSoft>
        ))}
      </View>
    </>
  ) : null;
