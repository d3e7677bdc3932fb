/*
 * Shows an entry's redirect notice in a modal with one button. With an external_url the button
 * opens that link, and a countdown may open it without a press. Without one the button closes the
 * modal and hands the entry back through onContinue. The caller controls visibility through entry:
 * nothing renders when it or its trelis_redirect is absent.
 */
import { View } from "react-native";

import { DummyInfoModal } from "@/components/DummyInfoModal";
import { PartnerButton } from "@/components/PartnerButton";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { Fonts } from "@/components/theme/Fonts";
import { delay } from "@/core/utils/CoreUtils";
import { openLink } from "@/platform/openLink";

import type { ServiceMenuItem } from "../shared/ServiceMenuItem";
import { TrelisRedirectCountdown } from "../shared/TrelisRedirectCountdown";
import { TextHilight } from "./TextHilight";

interface Props {
  entry?: ServiceMenuItem;
  onClose(): void;
  /** Opens the service after all. */
  onContinue(entry: ServiceMenuItem): void;
}

const partner = { color: BaseTheme.colors.trelisPrimary };
const keywords = ["TrelisFood", "TrelisMart"].map((keyword) => ({ keyword, style: partner }));

/** Says that a service has moved to the partner's app, before it opens there or here. */
export function TrelisRedirectModal({ entry, onClose, onContinue }: Props) {
  const { trelis_redirect: redirect, external_url: link } = entry ?? {};
  if (!entry || !redirect) return null;

  const goOn = async () => {
    // The modal is told to close 700 ms before the service opens, so the two don't overlap. The
    // entry and redirect used afterwards are those of the render that was pressed, so the caller
    // may clear its own entry in onClose.
    onClose();
    await delay(700);
    // The copy has show_popup turned off, because a press handler that checks it, as the one in
    // useHomeMenu does, would ask for this modal again. The original entry stays unchanged.
    onContinue({ ...entry, trelis_redirect: { ...redirect, show_popup: false } });
  };
  const leave = () => {
    onClose();
    if (link) void openLink(link);
  };

  return (
    <DummyInfoModal
      visible
      onClose={onClose}
      closeClassName={link ? "right-auto left-2" : undefined}
      data={{
        image: redirect.image_link,
        title: <TextHilight text={redirect.popup_title ?? ""} keywords={keywords} />,
        body: (
          <TextProximaSoft
            fontSize={16}
            lineHeight={24}
            style={{ fontFamily: Fonts.Treliss.Regular }}
          >
            {redirect.popup_body}
          </TextProximaSoft>
        ),
      }}
      footer={
        <View className="px-6 pb-2">
          {link ? (
            <>
              <PartnerButton title="open_trelis_app" onPress={leave} />
              {!!redirect.timeout && (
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
