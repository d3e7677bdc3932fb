/*
 * Offers the partner's app in a popup that is open from the first render. The person can close it
 * or go on, and a forced redirect adds a countdown that goes on by itself. Each way out reports
 * its own event, and closing a forced popup leaves the menu as well.
 */
import { useState } from "react";
import { View } from "react-native";

import { PartnerButton } from "@/components/buttons/PartnerButton";
import { DummyInfoModal } from "@/components/overlays/DummyInfoModal";
import { Icon } from "@/components/pictures/Icon";
import { PartnerText } from "@/components/text/PartnerText";
import { TextHilight } from "@/components/text/TextHilight";
import { TrelisRedirectCountdown } from "@/components/text/TrelisRedirectCountdown";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import type { StoreRecord } from "@/core/store/records";

import { logPartnerEvent, openPartner } from "./partnerEvents";

const keywords = [{ keyword: "TrelisFood", style: { color: BaseTheme.colors.trelisPrimary } }];

/** Offers the store's menu in the partner's app, and may insist on it. */
export function PartnerPopup({ store }: { store: StoreRecord }) {
  // The hooks stand before the early return, since React needs them in the same order on each
  // render.
  const close = useCloseScreen();
  const [isVisible, setIsVisible] = useState(true);
  const redirect = store.trelis_redirect;
  if (!redirect) return null;
  const isForced = !!redirect.force_redirect;

  function dismiss() {
    setIsVisible(false);
    logPartnerEvent("trelis_store_pop_dismiss", store);
    if (isForced) close();
  }
  async function goOn() {
    // A forced popup stays up behind the partner's app, so someone who comes back still can't use
    // the menu.
    if (!isForced) setIsVisible(false);
    await openPartner(redirect!);
    logPartnerEvent("trelis_store_pop_btn_click", store);
  }
  // Reports before it opens the app, while a press reports only after the attempt has ended.
  function leave() {
    logPartnerEvent("trelis_store_pop_autoredirect", store);
    void openPartner(redirect!);
  }

  // Without a link there is no footer, so neither button nor countdown. A timeout of "5" becomes
  // 5, while one that is missing, zero or not a number becomes undefined and leaves the duration
  // to the countdown.
  return (
    <DummyInfoModal
      visible={isVisible}
      onShow={() => logPartnerEvent("trelis_store_pop_show", store)}
      onClose={dismiss}
      isCloseLeft={isForced}
      closeIcon={
        isForced ? (
          <Icon set="Ionicons" name="arrow-back" size={22} className="text-foreground" />
        ) : undefined
      }
      data={{
        image: redirect.image_link,
        title: <TextHilight text={redirect.popup_title ?? ""} keywords={keywords} />,
        body: (
          <PartnerText fontSize={16} lineHeight={24}>
            {redirect.popup_body}
          </PartnerText>
        ),
      }}
      footer={
        redirect.link ? (
          <View className="gap-2 px-4 pb-2">
            <PartnerButton title="order_now" onPress={() => void goOn()} />
            {isForced && (
              <TrelisRedirectCountdown
                duration={Number(redirect.timeout) || undefined}
                onTimeout={leave}
              />
            )}
          </View>
        ) : undefined
      }
    />
  );
}
