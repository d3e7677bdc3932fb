/*
 * Shows a banner that leads to the partner's app, and reports each press after the link has been
 * tried.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { StoreRecord } from "@/core/store/records";
import { openLink } from "@/platform/openLink";

import { logPartnerEvent } from "./partnerEvents";

/** Says in a menu that the store also sells in the partner's app. */
export function PartnerBanner({ store }: { store: StoreRecord }) {
  // A store without a redirect falls back to an empty object, so link is undefined and nothing is
  // drawn. The title and body alone don't bring the banner up.
  const { link, title, body } = store.trelis_redirect ?? {};
  if (!link) return null;

  async function onPress() {
    // The click is reported whether openLink answers true or false, so the event counts presses
    // and not successful openings.
    if (!(await openLink(link!))) console.warn("Can't open the partner's app");
    logPartnerEvent("trelis_store_banner_click", store);
  }
  return (
    <TouchableOpacity
      role="button"
      className="my-2 flex-row items-center gap-3 rounded-xl p-4"
      style={{ backgroundColor: BaseTheme.colors.trelisPrimary }}
      onPress={() => void onPress()}
    >
      <View className="flex-1 gap-1">
        <TextProximaSoft className="font-bold text-white">{title}</TextProximaSoft>
        {!!body && <TextProximaSoft className="text-white">{body}</TextProximaSoft>}
      </View>
      <View className="rounded-full bg-white/30 px-3 py-1.5">
        <TextProximaSoft code="order_now" className="text-white" />
      </View>
    </TouchableOpacity>
  );
}
