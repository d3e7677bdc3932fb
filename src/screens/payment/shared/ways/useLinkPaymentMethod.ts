/*
 * Starts the adding of a card or an account, either in another app or on a screen of this one. The
 * ways that ask the server for an address first share one guard, which handles loading, errors and
 * repeated presses. The return is reported through onLinkingCallback: screens receive it as a
 * parameter, while the bank app's return is noticed when this app resumes.
 */
import { useRef } from "react";

import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useTranslate } from "@/core/i18n/useTranslate";
import { type AllParams, useMainStackNavigation } from "@/core/navigation";
import { delay } from "@/core/utils/CoreUtils";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { openLink } from "@/platform/openLink";

import { PaymentApi } from "../PaymentApi";

interface Callbacks {
  onLoadingStart?(): void;
  onLoadingEnd?(): void;
  onErrorHandler?(message: string): void;
  /** The person is back from where a card or an account is added. */
  onLinkingCallback?(): void;
}

/** Takes the person to where they add a card or an account, one way for each kind. */
export function useLinkPaymentMethod({
  onLoadingStart,
  onLoadingEnd,
  onErrorHandler,
  onLinkingCallback,
}: Callbacks = {}) {
  const translate = useTranslate();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  // Refs rather than state: a second press in the same render must already see the new value, and
  // no redraw is needed.
  const isBusy = useRef(false);
  const isInBankApp = useRef(false);

  useAppStateChange({
    onResumeFromBackground() {
      // Other returns from the background are ignored. The flag is cleared before the callback, so
      // one trip to the bank app reports once.
      if (!isInBankApp.current) return;
      isInBankApp.current = false;
      onLinkingCallback?.();
    },
  });

  // A call made while another runs is dropped, not queued. The finally block frees the guard and
  // ends the loading after success, failure and early returns alike.
  async function request(task: () => Promise<void>) {
    if (isBusy.current) return;
    isBusy.current = true;
    onLoadingStart?.();
    try {
      await task();
    } catch (failure) {
      onErrorHandler?.(firstMessage(failure) ?? translate("msg_estimate_unknown_error"));
    } finally {
      isBusy.current = false;
      onLoadingEnd?.();
    }
  }

  return {
    handleLinkAccountABA: () =>
      request(async () => {
        const { deeplink } = await PaymentApi.requestAddABAAoF();
        await delay(200);
        // The app may be in the background before the link counts as opened.
        isInBankApp.current = true;
        if (await openLink(deeplink)) return;
        // The link did not open, so a later resume must not count as a return from the bank.
        isInBankApp.current = false;
        onErrorHandler?.(translate("msg_failed_deeplink_aba_aof"));
      }),

    handleLinkCard: () =>
      request(async () => {
        const url = await PaymentApi.requestAddCard("aba-card");
        // The person may have left while the address was on its way; navigating now would pull
        // them to a screen they no longer expect.
        if (!navigation.isFocused()) return;
        navigation.navigate("PaymentMethodAddNewScreen", {
          requestURL: url,
          onCallback: onLinkingCallback,
        });
      }),

    // Needs no address from the server, so it navigates at once and without the guard.
    handleLinkCardMPGS: (params: AllParams["PaymentAddCardScreen"] = {}) =>
      navigation.navigate("PaymentAddCardScreen", params),

    handleLinkCybersource: () =>
      request(async () => {
        const url = await PaymentApi.requestAddCard("cybersource");
        if (!navigation.isFocused()) return;
        navigation.navigate("OnlinePaymentConfirmScreen", {
          url,
          title: translate("add_bank_or_card"),
          onCallback: onLinkingCallback,
        });
      }),
  };
}
