import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { inform } from "@/components/overlays/feedback";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { share } from "@/platform/share";

interface Props {
  /** Without it nobody else is to give the address. */
  label?: "share_link_with_sender" | "share_link_with_receiver";
  /** Made by the server. */
  link?: string | null;
  disabled: boolean;
}

/** Stands in place of a missing address, and asks somebody for it. */
export function RenderShareAddAddressLink({ label, link, disabled }: Props) {
  async function onShare() {
    if (!link) return;
    try {
      await share({ title: "App link", message: `AppLink :${link}`, url: link });
    } catch (failure) {
      void inform({ text: firstMessage(failure) });
    }
  }
  return (
    <View className="gap-2">
      <TextProximaSoft code="waiting_for_location" className="text-destructive" />
      {label && (
        <Button
          title={label}
          icon="share-social-outline"
          tone="outline"
          size={40}
          className="self-start"
          disabled={disabled}
          onPress={() => void onShare()}
        />
      )}
    </View>
  );
}
