import { useEffect, useEffectEvent, useRef, useState } from "react";

import AuthApi from "@/core/api/AuthApi";
import { useTranslate } from "@/core/i18n/useTranslate";
import { firstMessage, parseErrorSync } from "@/core/utils/ErrorUtils";
import { identity, type IdentityUser } from "@/platform/identity";

interface Options {
  /** National, without the leading 0. */
  phoneNumber: string;
  /** The dialling code's digits. */
  countryCode: string;
  /** As the check of the number names it: "firebase" is the identity service. */
  verifier?: string;
  type?: "register" | "reset_password" | "change_phone";
  /** @param proof Shows the platform's server that the number is this person's. */
  onSuccess(phone: string, proof: string): void;
  /** @param message What went wrong, if it wasn't the code. */
  onFailed?(message?: string): void;
  onFailToSentOtp?(message?: string): void;
}

interface Sent {
  ticket: string;
  bySms: boolean;
}

interface Progress {
  /** The number that all of this is about. */
  to: string;
  /** What goes with the code that was sent last. */
  sent?: Sent;
  isSending?: boolean;
  isVerifying?: boolean;
  errorMsg?: string;
}

/** Signs out at once, since the proof stays good and the next sign-in has to be noticed. */
async function takeProof(user: IdentityUser | null) {
  if (!user) throw new Error("Nobody signed in");
  const proof = await user.getIdToken();
  await identity.signOut().catch(() => {});
  return proof;
}

/** Sends a one-time code to a phone number, and checks it. A new number begins anew. */
export function useOtpVerification({
  phoneNumber,
  countryCode,
  verifier,
  type,
  onSuccess,
  onFailed,
  onFailToSentOtp,
}: Options) {
  const translate = useTranslate();
  const to = `${countryCode}${phoneNumber}`;
  const [progress, setProgress] = useState<Progress>({ to });
  if (progress.to !== to) setProgress({ to });
  const { sent, isSending = false, isVerifying = false, errorMsg } = progress;

  /** Answers about another number are dropped, and all of them once the screen has closed. */
  const awaited = useRef<string>(undefined);
  useEffect(() => {
    awaited.current = to;
    return () => {
      awaited.current = undefined;
    };
  }, [to]);
  const update = (change: Partial<Progress>) => {
    if (awaited.current !== to) return false;
    setProgress((current) => ({ ...current, ...change }));
    return true;
  };

  /** One press, one effect, also before the screen shows that something runs. */
  const running = useRef<string>(undefined);
  const once = async <Result>(task: () => Promise<Result>) => {
    if (running.current === to) return undefined;
    running.current = to;
    try {
      return await task();
    } finally {
      if (running.current === to) running.current = undefined;
    }
  };

  /** A code serves once. Whoever comes back to this screen goes on with what it has proved. */
  const proved = useRef<{ sent?: Sent; otp: string; proof: string }>(undefined);

  const send = async (bySms: boolean) => {
    if (bySms) {
      await identity.signOut().catch(() => {});
      return identity.sendCode(`+${to}`);
    }
    const phone = { phone: phoneNumber, phone_code: countryCode };
    return (await AuthApi.sendOtpCode({ ...phone, type })).data.signed;
  };

  const handleSendOTP = () =>
    once(async () => {
      const bySms = verifier === "firebase";
      update({ isSending: true, errorMsg: undefined });
      try {
        const ticket = await send(bySms);
        update({ isSending: false, sent: { ticket, bySms } });
      } catch (failure) {
        const message = firstMessage(failure);
        if (update({ isSending: false, errorMsg: message })) onFailToSentOtp?.(message);
      }
    });

  const refuse = (failure: unknown) => {
    const { status } = parseErrorSync(failure);
    // Without an answer, nothing is known of the code.
    const isWrong = sent?.bySms || (status >= 400 && status < 500);
    const message = isWrong ? undefined : firstMessage(failure);
    const errorMsg = message ?? translate("invalid_otp_token");
    if (update({ isVerifying: false, errorMsg })) onFailed?.(message);
    return undefined;
  };

  const verify = (phone: string, otp: string, prove: () => Promise<string>) => {
    update({ isVerifying: true, errorMsg: undefined });
    return prove().then((proof) => {
      proved.current = { sent, otp, proof };
      if (update({ isVerifying: false })) onSuccess(phone, proof);
      return proof;
    }, refuse);
  };

  const prove = async ({ ticket, bySms }: Sent, otp: string) => {
    const known = proved.current;
    if (known?.sent === sent && known?.otp === otp) return known.proof;
    return bySms
      ? takeProof(await identity.signIn({ provider: "phone", verificationId: ticket, code: otp }))
      : (await AuthApi.verifyOtpCode({ otp, signed: ticket })).data.signed;
  };

  const handleVerifyOTP = async (otp: string) =>
    sent && once(() => verify(phoneNumber, otp, () => prove(sent, otp)));

  /** A phone may read the message and sign in by itself. */
  const onIdentity = useEffectEvent((user: IdentityUser | null) => {
    if (!isVerifying && user?.phoneNumber === `+${to}`)
      void verify(user.phoneNumber, "", () => takeProof(user));
  });
  useEffect(() => {
    if (!sent?.bySms) return;
    const stop = identity.onUserChange((user) => onIdentity(user));
    return () => {
      stop();
      void identity.signOut().catch(() => {});
    };
  }, [sent]);

  return {
    otpCodeSent: !!sent,
    isSending,
    isVerifying,
    errorMsg,
    handleSendOTP,
    handleVerifyOTP,
  };
}
