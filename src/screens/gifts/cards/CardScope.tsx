/*
 * Lists the services or stores of a card in a bordered box under their heading, and renders
 * nothing for a missing or empty list.
 */
import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { CardHeading } from "./CardHeading";

interface CardScopeProps {
  heading: "services" | "stores";
  /**
   * The names serve as React keys, so two equal ones would clash.
   */
  names?: string[] | null;
}

/** The services or stores in which a card is good. */
export const CardScope = ({ heading, names }: CardScopeProps) =>
  names?.length ? (
    <>
      <CardHeading code={heading} />
      <View className="rounded-xl border border-border px-4 py-2">
        {names.map((name) => (
          <TextProximaSoft key={name} textTransform="capitalize" className="py-2">
            {name}
          </TextProximaSoft>
        ))}
      </View>
    </>
  ) : null;
