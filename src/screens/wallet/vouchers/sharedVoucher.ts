import type { BoughtVoucher } from "./VoucherApi";

/** What others get to read. */
export const sharedVoucher = ({ amount, code }: BoughtVoucher) => ({
  title: `Enjoy your $${amount} voucher.`,
  message: `Here is your voucher code: \n${code}`,
});
