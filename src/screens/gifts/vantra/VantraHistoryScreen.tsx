/*
 * Lists the person's subscriptions as cards, each with its dates and, for each benefit, how much
 * is used and how much remains. Pages come through the shared paged query, which hands over a link
 * when there is one to follow. Fresh data is tied to the screen's focus and not to the age of what
 * is cached. An empty list offers the way to the screen where plans are chosen.
 */
import { View } from "react-native";

import { PagedList } from "@/components/lists/PagedList";
import { Icon } from "@/components/pictures/Icon";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import type { ScreenProps } from "@/core/navigation";

import { NoPlans } from "./NoPlans";
import { VantraApi, type VantraSubscription } from "./VantraApi";

/** Subscriptions come without ids, and two may look the same. */
const idOf = () => undefined;

/** The person's memberships, and what is left of each benefit. */
export default function VantraHistoryScreen({ navigation }: ScreenProps<"VantraHistoryScreen">) {
  const list = usePagedQuery({
    queryKey: ["vantra-history"],
    // Without a link the plain history address is asked, which gives the first page. A link holds
    // its page number and size already, so it is followed with no filters added.
    fetchPage: ({ link }, signal) =>
      link ? VantraApi.getHistoryByLink(link, {}, signal) : VantraApi.getHistory({}, signal),
    idOf,
    staleTime: Infinity,
  });
  // With an infinite `staleTime` the list never turns stale by age. This reload is what brings in
  // a subscription made on another screen.
  useOnFocus(list.reload);
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={idOf}
        empty={
          <NoPlans
            text="msg_no_vantra_subscription"
            action={{
              title: "subscribe",
              onPress: () => navigation.navigate("VantraNewSubscriptionScreen"),
            }}
          />
        }
        contentContainerStyle={{ paddingTop: 16 }}
        skeleton="text"
        renderItem={({ item }) => <Subscription subscription={item} />}
      />
    </View>
  );
}

/**
 * Used and remaining amounts are compared with null and not tested for truth, so a benefit with 0
 * left still says so, while null or a missing field hides that part.
 */
const Subscription = ({
  subscription: { name, description, starts_at, ends_at, features },
}: {
  subscription: VantraSubscription;
}) => (
  <View className="mx-4 mb-4 gap-3 rounded-2xl border border-border bg-card p-4">
    <TextProximaSoft fontSize={18} className="font-bold">
      {name}
    </TextProximaSoft>
    {description && (
      <TextProximaSoft className="leading-relaxed text-muted-foreground">
        {description}
      </TextProximaSoft>
    )}
    <View className="flex-row items-center gap-2">
      <Icon set="Ionicons" name="calendar-outline" size={18} />
      <TextProximaSoft>{`${starts_at} - ${ends_at}`}</TextProximaSoft>
    </View>
    {features?.map((feature) => (
      <View key={feature.name} className="gap-1 rounded-xl bg-background p-3">
        <TextProximaSoft className="font-bold">{feature.name}</TextProximaSoft>
        <View className="flex-row gap-[30px]">
          {feature.used != null && <LabelledText label="used" value={feature.used} />}
          {feature.remian != null && (
            <TextProximaSoft>
              <TextProximaSoft code="remain" />
              {` ${feature.remian}`}
            </TextProximaSoft>
          )}
        </View>
      </View>
    ))}
  </View>
);
