/*
 * Confirms a new subscription with a tick, a message and the plan taken from the route's params.
 * The card gets no press handler, so it shows the plan without offering to subscribe again. The
 * button below leads to the home screen and not one step back to the plans.
 */
import { ScrollView } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import type { ScreenProps } from "@/core/navigation";

import { PlanCard } from "./PlanCard";

export default function VantraNewSubscriptionSuccessScreen({
  route: { params },
}: ScreenProps<"VantraNewSubscriptionSuccessScreen">) {
  const screen = useOwnScreen();
  return (
    <ScrollView className="flex-1 bg-background" contentContainerClassName="gap-5 p-5">
      <Icon
        set="Ionicons"
        name="checkmark-circle-outline"
        size={40}
        className="self-center text-brand"
      />
      <TextProximaSoft
        role="heading"
        code="msg_success_vantra"
        fontSize={20}
        className="text-center leading-relaxed"
      />
      <PlanCard plan={params.plan} />
      <Button title="ok" tone="brand" onPress={() => screen.returnTo("HomeScreen")} />
    </ScrollView>
  );
}
