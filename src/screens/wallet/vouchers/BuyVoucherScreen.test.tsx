/*
 * Buys vouchers against the test backend, and compares the wallet, the bought vouchers and the
 * received requests with what the screen offered. The tests go through fixed values, a voucher
 * tied to an account, a typed amount, and account fields that can't be loaded.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Alert } from "react-native";

import vouchers from "../../../../backend/wallet/vouchers";
import { balanceOf, payFromWallet } from "../../../../backend/wallet/wallet";
import { renderScreen } from "../../../../jest/renderScreen";
import { withBackend } from "../../../../jest/withBackend";
import BuyVoucherScreen from "./BuyVoucherScreen";
import { VoucherApi } from "./VoucherApi";

const platform = withBackend();
const person = () => platform.backend.accounts.all[0]!;
const bought = () => platform.backend.state(vouchers).bought.of(person());
const balance = () => balanceOf(platform.backend, person());
const buy = () => screen.getByRole("button", { name: "Buy" });

/**
 * The voucher comes from the API, so the person must be signed in by then. Whatever the answer
 * holds beside `data` goes along as screen params. The name has to match exactly.
 */
async function open(name: string) {
  const { data, ...payments } = await VoucherApi.getVouchers();
  const voucher = data.find((one) => one.name === name)!;
  renderScreen("BuyVoucherScreen", BuyVoucherScreen, { ...payments, voucher });
}

beforeEach(() => platform.signIn());

test("the wallet pays once, and only for what it holds", async () => {
  // Leaves $12 in the wallet, so that the $10 voucher can be paid from it and the $20 one can't.
  payFromWallet(platform.backend, person(), balance() - 12, "");
  const alert = jest.spyOn(Alert, "alert");
  await open("Two Sisters Coffee card");
  fireEvent.press(await screen.findByRole("radio", { name: /\$10/ }));
  fireEvent.press(await screen.findByRole("radio", { name: /Wallet/ }));
  expect(buy()).toBeEnabled();
  fireEvent.press(screen.getByRole("radio", { name: /\$20/ }));
  expect(buy()).toBeDisabled();

  fireEvent.press(screen.getByRole("radio", { name: /\$10/ }));
  const before = bought().length;
  fireEvent.press(buy());
  // The second press follows at once, before the first purchase has ended. It must add nothing:
  // one more voucher in the list, and 12 - 10 = 2 dollars left.
  fireEvent.press(buy());
  await waitFor(() => expect(alert).toHaveBeenCalled());
  expect(alert.mock.lastCall?.[0]).toBe("You have successfully purchased $10 voucher");
  expect(bought()).toHaveLength(before + 1);
  expect(balance()).toBe(2);
});

test("a voucher for an account is bought for the one that was shown", async () => {
  const alert = jest.spyOn(Alert, "alert");
  await open("Naga Legends diamonds");
  fireEvent.changeText(await screen.findByLabelText("User ID"), "12");
  fireEvent.changeText(screen.getByLabelText("Zone ID"), "7");
  fireEvent.press(await screen.findByRole("radio", { name: /Wallet/ }));
  const lookUp = "POST /customer/voucher/verify/account";
  // An empty list stands for an account that nobody found. The answer is used up by the first
  // press of Buy, so the second one below gets the backend's own answer.
  platform.backend.inject(lookUp, { status: 200, body: { data: [] } });
  fireEvent.press(buy());
  await waitFor(() =>
    expect(alert).toHaveBeenCalledWith("Not Found", ...Array(3).fill(expect.anything())),
  );

  fireEvent.changeText(screen.getByLabelText("User ID"), "123456");
  fireEvent.press(buy());
  await screen.findByText("123456 (7)");
  // Changes the field behind the open dialog. The purchase must still go out for 123456, the
  // account the dialog named, and not for 999999.
  fireEvent.changeText(screen.getByLabelText("User ID"), "999999");
  fireEvent.press(screen.getByRole("button", { name: "Confirm" }));
  // Looks the request up anew at each call, because it reaches the backend only some time after
  // the press; until then this gives undefined and waitFor tries again.
  const sent = () =>
    platform.backend.received.find(({ route }) => route === "POST /customer/voucher/purchase");
  await waitFor(() =>
    expect(sent()?.body).toMatchObject({ fields: { userId: "123456", zoneId: "7" } }),
  );
  // One that hasn't ended would hold up the next.
  await waitFor(() => expect(alert.mock.lastCall?.[0]).toMatch("successfully purchased"));
});

test("a typed amount is bought as it stands there", async () => {
  await open("Central Market gift voucher");
  const field = await screen.findByLabelText("Amount");
  // Enters the amount stroke by stroke, as the field would receive it, with the unfinished "12,"
  // among the steps. The comma counts as a decimal sign: "12,5" must cost 12.5 dollars.
  for (const text of ["1", "12", "12,", "12,5"]) fireEvent.changeText(field, text);
  fireEvent.press(await screen.findByRole("radio", { name: /Wallet/ }));
  const before = balance();
  fireEvent.press(buy());
  await waitFor(() => expect(balance()).toBe(before - 12.5));
});

test("a voucher for an account can't be bought while nobody knows what names the account", async () => {
  // The answer to the request for the account fields is unusable here. A way to pay is chosen all
  // the same, so the missing fields are what keeps Buy disabled, and Retry is offered.
  platform.backend.inject("GET /customer/voucher/topup/fields", { odd: "{}", lasts: true });
  await open("Naga Legends diamonds");
  fireEvent.press(await screen.findByRole("radio", { name: /Wallet/ }));
  expect(await screen.findByRole("button", { name: "Retry" })).toBeEnabled();
  expect(buy()).toBeDisabled();
});
