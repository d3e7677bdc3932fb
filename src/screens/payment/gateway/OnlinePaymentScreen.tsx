/*
 * Sends a request when it is mounted and lets `openGateway` decide whether the answer leads to
 * another app, a page, an error or straight to closing. `GatewayPage` shows the `url` or `error`
 * that comes of it. The opener gets the promise at once through `onOpen`, and hears of the end
 * from the effect's cleanup: `onCallback` needs an opened session, `onClose` doesn't.
 */
import { useEffect, useEffectEvent, useState } from "react";

import type { PaymentSession } from "@/core/api/payments";
import { API_ENDPOINT, BankAppLink } from "@/core/AppConfig";
import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import type { ScreenProps } from "@/core/navigation";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { openLink } from "@/platform/openLink";

import { PaymentApi } from "../shared/PaymentApi";
import { buildGatewayRequest } from "./buildGatewayRequest";
import { GatewayPage } from "./GatewayPage";
import { openGateway } from "./openGateway";

/** The local platform has no certificate. */
const isSecure = (address: string) =>
  address.startsWith("https://") || address.startsWith(`${API_ENDPOINT}/`);

/** Opens a payment for a record, and takes the person to where it is finished. */
export default function OnlinePaymentScreen({
  route: { params },
}: ScreenProps<"OnlinePaymentScreen">) {
  const { provider } = params;
  const close = useCloseScreen();
  const [session, setSession] = useState<PaymentSession>();
  const [url, setUrl] = useState<string>();
  const [error, setError] = useState<string>();

  // The session is stored before the wait, so a return from the app that `openGateway` opens
  // already finds the payload and can close the screen.
  const goOn = async (opened: PaymentSession) => {
    setSession(opened);
    const next = await openGateway(opened, provider?.value);
    if (next.isOver) return close();
    setUrl(next.url);
    setError(next.error);
  };

  // Reads the current params without making them dependencies, so new params don't open a second
  // payment.
  const open = useEffectEvent(() => {
    const request = buildGatewayRequest(params);
    const answer = PaymentApi.requestPayment(request, params.idempotencyKey);
    params.onOpen?.(answer);
    let opened: PaymentSession | undefined;
    let isAnswered = false;
    let isHere = true;
    answer.then(
      (result) => {
        opened = result;
        isAnswered = true;
        // Whoever has left is taken nowhere any more.
        if (isHere) void goOn(result);
      },
      (failure) => {
        // A failure counts as an answer too. `onClose(false)` therefore means that the person left
        // while the request was still under way.
        isAnswered = true;
        setError(firstMessage(failure));
      },
    );
    return () => {
      isHere = false;
      if (opened) params.onCallback?.(opened);
      params.onClose?.(isAnswered);
    };
  });
  useEffect(() => open(), []);

  const isFinishedOutside = !!session?.data?.deeplinks_payload;
  useAppStateChange({
    onResumeFromBackground: () => isFinishedOutside && close(),
  });

  const mayLoad = (address: string) => {
    const deeplinks = session?.data?.deeplinks ?? [];
    const isOutside =
      address.startsWith(BankAppLink) || deeplinks.some((part) => address.includes(part));
    if (isOutside) void openLink(address);
    return !isOutside && isSecure(address);
  };

  return (
    <GatewayPage
      title={provider?.label}
      url={url}
      error={error}
      textZoom={provider?.value === "amk" ? 100 : undefined}
      onNavigate={mayLoad}
      onSuccess={close}
    />
  );
}
