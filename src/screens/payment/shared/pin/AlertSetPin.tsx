import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** Stands where a form would be sent, until the person has a payment PIN. */
export const AlertSetPin = ({ onPress }: { onPress(): void }) => (
  <View className="gap-3 rounded-2xl border border-destructive/40 bg-card p-4">
    <View className="flex-row items-center gap-3">
      <Icon set="Ionicons" name="lock-open-outline" size={24} className="text-destructive" />
      <TextProximaSoft
        code="pls_set_payment_secure_pin"
        className="flex-1 font-bold text-destructive"
      />
    </View>
    <Button title="set_up_now" tone="outline" size={44} onPress={onPress} />
  </View>
);
