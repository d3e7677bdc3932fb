/*
 * Shows a row of tabs with the selected tab's page below. What is kept is the wanted key, which
 * comes from the route, a press or a swipe; the selected tab is worked out from it and the current
 * tabs on each render. A page mounts when its tab is first selected and stays mounted, but hidden,
 * when another takes over.
 */
import { useIsFocused } from "@react-navigation/native";
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Segments } from "@/components/choices/Segments";
import { SwipeArea } from "@/components/choices/SwipeArea";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";
import { ETicketTab } from "@/screens/wallet/shared/ETicketTab";

import { ExpressTab } from "./ExpressTab";
import { OrdersHomeScreen } from "./OrdersHomeScreen";
import { TaxiHistoryTabScreen } from "./TaxiHistoryTabScreen";
import { useOrderPushes } from "./useOrderPushes";
import { type OrderTab, useOrderTabs } from "./useOrderTabs";

const pages: Record<OrderTab, (props: { isActive: boolean }) => ReactNode> = {
  orders: OrdersHomeScreen,
  express: ExpressTab,
  taxi: TaxiHistoryTabScreen,
  eticket: ETicketTab,
};

/** The tab of what the person waits for, and of what they have ordered today. */
export default function OrdersMainScreen({ route: { params } }: ScreenProps<"OrdersMainScreen">) {
  const { top } = useSafeAreaInsets();
  // Goes into each page's isActive, so that even the selected page counts as inactive while
  // another screen has the focus.
  const isFocused = useIsFocused();
  const tabs = useOrderTabs();
  useOrderPushes();

  // The tab's key, not its index: tabs may be added before it, or it may itself come later.
  const [wanted, setWanted] = useState(params?.initialTabKey);
  // The params can change while the screen stays mounted. New ones with a key override the
  // person's choice, and new ones without a key leave it alone. Comparing during render lets React
  // start over before the old tab is shown.
  const [seenParams, setSeenParams] = useState(params);
  if (params !== seenParams) {
    setSeenParams(params);
    if (params?.initialTabKey) setWanted(params.initialTabKey);
  }
  // An unknown or missing key gives -1, which becomes 0, the orders tab. A swipe back from there
  // looks up index -1, finds no tab and keeps the selected one.
  const place = Math.max(
    0,
    tabs.findIndex(({ key }) => key === wanted),
  );
  const selected = tabs[place]!.key;

  // Keys are only added, so a page keeps its state while another one shows.
  const [opened, setOpened] = useState<OrderTab[]>([]);
  if (!opened.includes(selected)) setOpened([...opened, selected]);

  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <TextProximaSoft
        role="heading"
        fontSize={18}
        textTransform="uppercase"
        className="px-4 pt-2 font-bold text-brand"
        code="track_orders"
      />
      <Segments
        look="underline"
        label="track_orders"
        fontSize={15}
        options={tabs.map(({ key, title }) => ({ value: key, label: title }))}
        value={selected}
        onChange={setWanted}
      />
      <SwipeArea onSwipe={(step) => setWanted(tabs[place + step]?.key ?? selected)}>
        {opened.map((key) => {
          const Page = pages[key];
          const isActive = key === selected;
          return (
            <View key={key} aria-hidden={!isActive} className={isActive ? "flex-1" : "hidden"}>
              <Page isActive={isActive && isFocused} />
            </View>
          );
        })}
      </SwipeArea>
    </View>
  );
}
