/*
 * Picks the answers from the server's agreement: a partner link once consent is given, a single
 * accept button at "step_3", and a decline and accept pair otherwise. It keeps no state of its
 * own, and each answer goes to the parent through a callback. `disabled` holds back the answers of
 * every step, but not the partner link.
 */
import { View } from "react-native";

import { PartnerButton } from "@/components/buttons/PartnerButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { BgZorvikTrelis } from "@/components/theme/BgZorvikTrelis";
import { Gradient } from "@/components/theme/Gradient";
import type { Agreement } from "@/core/api/SettingsApi";
import { useTranslations } from "@/core/i18n/useTranslations";

import { ConsentButton } from "./ConsentButton";
import { consentTexts } from "./consentTexts";

interface Props {
  agreement: Agreement;
  disabled: boolean;
  onAccept(): void;
  onDecline(): void;
  /** Wants to decline and close the account. */
  onTerminate(): void;
}

/** The answers that the server's current step allows. */
export function ConsentButtons({ agreement, disabled, onAccept, onDecline, onTerminate }: Props) {
  // Stands ahead of the early returns, since hooks must run in the same order at every draw.
  const texts = useTranslations({ locales: consentTexts });
  const { consent, redirect_url, step, allow_terminate } = agreement;

  // Consent that is given wins over whatever the step says. With a null or missing link nothing is
  // drawn.
  if (consent) return redirect_url && <PartnerButton title="open_trelis_app" link={redirect_url} />;
  // There is no plain decline at this step, so `onDecline` goes unused. The one way besides
  // accepting is to close the account, and it shows only when the server sets `allow_terminate`.
  if (step === "step_3")
    return (
      <>
        <View className="flex-row">
          <ConsentButton
            label={texts.accept_now}
            background={<BgZorvikTrelis />}
            disabled={disabled}
            onPress={onAccept}
          />
        </View>
        {allow_terminate && (
          <TouchableOpacity
            role="button"
            disabled={disabled}
            className="min-h-11 justify-center"
            onPress={onTerminate}
          >
            <TextProximaSoft
              fontSize="small"
              textAlign="center"
              className="text-neutral-600 underline"
            >
              {texts.decline_terminate_account}
            </TextProximaSoft>
          </TouchableOpacity>
        )}
      </>
    );

  // Any step but "step_2" and "step_3" gets the first wording, a missing or unknown one included.
  const isSecond = step === "step_2";
  // Declining passes no `background` and so gets the white look of `ConsentButton`; accepting gets
  // the partner background at the second step and a gradient before.
  return (
    <View className="flex-row gap-3">
      <ConsentButton
        label={isSecond ? texts.decline_offers : texts.no_decline}
        disabled={disabled}
        onPress={onDecline}
      />
      <ConsentButton
        label={isSecond ? texts.accept_offers : texts.yes_accept}
        background={
          isSecond ? <BgZorvikTrelis /> : <Gradient from={BaseTheme.colors.primary} to="#00804a" />
        }
        disabled={disabled}
        onPress={onAccept}
      />
    </View>
  );
}
