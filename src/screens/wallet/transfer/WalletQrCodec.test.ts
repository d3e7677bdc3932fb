/*
 * Pins the JSON inside a code, key order included, and the way back through decode. A web address
 * must throw instead of giving a payload.
 */
import { WalletQrCodec } from "./WalletQrCodec";

test("a payment code says whom to pay", () => {
  const payload = { amount: "", currency: "$", phone: "12345678", provider: "users" };
  const code = WalletQrCodec.encode(payload);
  expect(Buffer.from(code, "base64").toString()).toBe(
    '{"amount":"","currency":"$","phone":"12345678","provider":"users"}',
  );
  expect(WalletQrCodec.decode(code)).toEqual(payload);
  expect(() => WalletQrCodec.decode("https://example.com")).toThrow("");
});
