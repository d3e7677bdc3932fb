/*
 * Shows a popup whose picture, title and text come from the menu entry's redirect data. An entry
 * with an external link gets a button that opens it, and a countdown if a timeout is set. An entry
 * without a link gets a button that goes on to the service in this app. The component keeps no
 * visibility of its own, so the caller closes it by reacting to onClose.
 */
import { View } from "react-native";

import { PartnerButton } from "@/components/buttons/PartnerButton";
import { DummyInfoModal } from "@/components/overlays/DummyInfoModal";
import { PartnerText } from "@/components/text/PartnerText";
import { TextHilight } from "@/components/text/TextHilight";
import { TrelisRedirectCountdown } from "@/components/text/TrelisRedirectCountdown";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { useDelay } from "@/core/hooks/useDelay";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { openLink } from "@/platform/openLink";

interface Props {
  /**
   * The popup is visible while this has redirect data, and hidden when it is undefined.
   */
  entry?: ServiceMenuItem;
  onClose(): void;
  /** Opens the service after all. */
  onContinue(entry: ServiceMenuItem): void;
}

const partner = { color: BaseTheme.colors.trelisPrimary };
const keywords = ["TrelisFood", "TrelisMart"].map((keyword) => ({ keyword, style: partner }));

/** Says that a service has moved to the partner's app, before it opens there or here. */
export function TrelisRedirectModal({ entry, onClose, onContinue }: Props) {
  const delay = useDelay();
  const { trelis_redirect: redirect, external_url: link } = entry ?? {};

  // Closes first and waits 700 ms before going on, so the service isn't opened in the same moment
  // as the popup is told to close. The entry is the one from the render in which the button was
  // pressed, so it is still there if the caller clears it in onClose.
  const goOn = async () => {
    onClose();
    await delay(700);
    // A copy goes out, with show_popup off and the other redirect fields kept. The caller's entry
    // stays unchanged.
    if (entry) onContinue({ ...entry, trelis_redirect: { ...redirect, show_popup: false } });
  };
  const leave = () => {
    onClose();
    if (link) void openLink(link);
  };

  return (
    <DummyInfoModal
      visible={!!redirect}
      onClose={onClose}
      isCloseLeft={!!link}
      data={{
        image: redirect?.image_link,
        title: <TextHilight text={redirect?.popup_title ?? ""} keywords={keywords} />,
        body: (
          <PartnerText fontSize={16} lineHeight={24}>
            {redirect?.popup_body}
          </PartnerText>
        ),
      }}
      footer={
        <View className="px-6 pb-2">
          {link ? (
            <>
              <PartnerButton title="open_trelis_app" onPress={leave} />
              {!!redirect?.timeout && (
                <TrelisRedirectCountdown
                  duration={redirect.timeout}
                  onTimeout={() => void openLink(link)}
                />
              )}
            </>
          ) : (
            <PartnerButton title="continue" onPress={() => void goOn()} />
          )}
        </View>
      }
    />
  );
}
