import { atob, btoa } from "@/core/utils/base64";

/** What a payment code holds: who is paid. */
export interface WalletQrPayload {
  amount?: string;
  currency?: string;
  phone?: string;
  provider?: string;
}

export const WalletQrCodec = {
  encode: ({ amount, currency, phone, provider }: WalletQrPayload) =>
    btoa(JSON.stringify({ amount, currency, phone, provider })),

  /** Anybody can make a code: what comes out may be anything. Throws for what is no payment code. */
  decode: (code: string): unknown => JSON.parse(atob(code)),
};
