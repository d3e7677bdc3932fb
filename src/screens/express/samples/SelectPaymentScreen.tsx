/*
 * Shows sections of payment methods and hands the pressed one to the caller. A press calls the
 * route's `onPaymentBack`, if there is one, and then closes the screen; nothing is remembered
 * here.
 */
import { ScrollView, View } from "react-native";

import { ListRow } from "@/components/lists/ListRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import type { ScreenProps } from "@/core/navigation";

/**
 * Without a `name` the title is what the caller receives, so rewording such a title changes the
 * value handed back as well.
 */
interface Way {
  title: string;
  description?: string;
  /** What is handed back, if not the title. */
  name?: string;
}

/**
 * Titles are React keys, so they must differ between sections and within one. "Cash" also picks
 * the row's icon; any other title gets the QR code.
 */
const sections: { title: string; ways: Way[] }[] = [
  {
    title: "PAY ON DELIVERY",
    ways: [
      { title: "Cash", description: "Please keep exact change handy" },
      { title: "Quenmo", description: "Pay using Quenmo Wallets" },
    ],
  },
  {
    title: "WALLETS",
    ways: [
      { title: "PLOVEX-Pay", name: "Plovex-Pay" },
      { title: "Wing Money" },
      { title: "Pi Pay" },
    ],
  },
];

/** A fixed list of ways to pay. */
export default function SelectPaymentScreen({
  route: { params },
}: ScreenProps<"SelectPaymentScreen">) {
  const close = useCloseScreen();
  // The rows pass no code, so each choice carries "100": pressing the first row hands back the
  // name "Cash" with that code.
  const paymentBack = (name: string, code = "100") => {
    // A screen opened without a callback, as from `DeliveryConfirmScreen`, simply closes.
    params?.onPaymentBack?.({ name, code });
    close();
  };
  return (
    <ScrollView className="flex-1 bg-background">
      {sections.map(({ title, ways }) => (
        <View key={title}>
          <TextProximaSoft
            role="heading"
            fontSize="small"
            className="bg-muted px-4 py-2 text-muted-foreground"
          >
            {title}
          </TextProximaSoft>
          {ways.map((way) => (
            <ListRow
              key={way.title}
              icon={way.title === "Cash" ? "cash-outline" : "qr-code-outline"}
              title={way.title}
              description={way.description}
              onPress={() => paymentBack(way.name ?? way.title)}
            />
          ))}
        </View>
      ))}
    </ScrollView>
  );
}
