/*
 * Declares the wallet's screens twice over: once as types, for the parameters each screen takes,
 * and once as a table, for how each is loaded and presented. The types are also merged into React
 * Navigation's global list, so calls to `navigate` elsewhere are checked against them. The names
 * in the two lists must agree, so a screen is added, renamed or removed in both.
 */
import { CircularBack, HeaderBack } from "@/components/buttons/HeaderBack";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import type { Routes } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";
import { backToOrders } from "@/screens/orders/shared/backToOrders";
import type { OrderDetail } from "@/screens/orders/shared/OrderDetail";
import type { WalletBalance } from "@/screens/payment/shared/walletBalance";

import type { PhoneOperator, TopUpOrder } from "./airtime/PhoneTopUpApi";
import type { BoughtVoucher, VoucherPayments, VoucherRecord } from "./vouchers/VoucherApi";

/** What the airtime form hands on. One of the two payments is there. */
interface TopUpConfirmation {
  /**
   * Both payments are optional to the compiler, so the screen that reads them has to test which
   * one it got.
   */
  cardPayment?: PaymentCard;
  onlinePayment?: PaymentProvider;
  phoneOperator: PhoneOperator;
  /**
   * `payment_gateway` and `amount` take their types from `TopUpOrder`, so a change there carries
   * over to this screen.
   */
  param: Pick<TopUpOrder, "payment_gateway" | "amount"> & { isPin: boolean; phoneNumber?: string };
}

/**
 * `undefined` marks a screen without parameters, and `| undefined` after an object marks one that
 * can be opened with or without them. Where neither stands, as with `MyVoucherDetail`, the caller
 * must pass the object.
 */
interface WalletParams {
  WalletsScreen: undefined;
  /**
   * The filter choices from the balance, handed on so that the chips can show at once. Without
   * them the history screen takes them from its own balance query.
   */
  WalletHistoryScreen: { filter?: WalletBalance["filter"] } | undefined;
  WalletTopUpScreen: undefined;
  WalletWithdrawalHistoryScreen: undefined;
  WalletWithdrawalRequestScreen: undefined;
  SetBankInfoScreen: undefined;
  ScanToPayScreen: undefined;
  ReceivePaymentScreen: undefined;
  /** What a payment code holds, unchecked. */
  TransferScreen: { payload?: unknown } | undefined;
  VoucherScreen: undefined;
  MyVoucherScreen: undefined;
  /**
   * The payments lie beside `voucher` in one object, not nested under a key of their own.
   */
  BuyVoucherScreen: VoucherPayments & { voucher: VoucherRecord };
  MyVoucherDetail: { voucher: BoughtVoucher };
  ETicketDetailScreen: {
    /**
     * Enough to open the screen by itself; the ticket list passes nothing else.
     */
    orderId: Id;
    /** Shows at once, while the order is fetched. */
    orderDetail?: OrderDetail;
    /** Back then goes to the tickets in the orders tab. */
    backToHome?: boolean;
  };
  MobileTopUpScreen: { resetForm?: string } | undefined;
  TransactionTopUpListingScreen: undefined;
  TopUpConfirmScreen: TopUpConfirmation;
}

/**
 * React Navigation reads its default parameter types from this global interface. It is what lets a
 * plain `useNavigation()` accept `navigate("OrderDetailScreen", …)` or refuse a wrong parameter,
 * with no type argument at the call. The imports above make this file a module, which `declare
 * global` requires.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends WalletParams {}
  }
}

/**
 * Each `screen` is a function around `import()`, so a screen's module is loaded when that function
 * is called and not along with this table.
 */
export const routes: Routes<WalletParams> = {
  WalletsScreen: { screen: () => import("./home/WalletHomeScreen"), title: "wallet" },
  WalletHistoryScreen: {
    screen: () => import("./home/WalletHistoryScreen"),
    title: "all_transaction",
  },
  WalletTopUpScreen: { screen: () => import("./topUp/WalletTopUpScreen"), title: "wallet_top_up" },
  WalletWithdrawalHistoryScreen: {
    screen: () => import("./withdrawal/WalletWithdrawalHistoryScreen"),
    title: "withdrawal_history",
  },
  WalletWithdrawalRequestScreen: {
    screen: () => import("./withdrawal/WalletWithdrawalRequestScreen"),
  },
  SetBankInfoScreen: {
    screen: () => import("./withdrawal/SetBankInfoScreen"),
    title: "set_up_bank_info",
  },
  ScanToPayScreen: {
    screen: () => import("./transfer/ScanToPayScreen"),
    isWide: true,
    title: "scan_pay",
  },
  ReceivePaymentScreen: { screen: () => import("./transfer/ReceivePaymentScreen") },
  TransferScreen: { screen: () => import("./transfer/TransferScreen"), title: "wallet" },
  VoucherScreen: {
    // The header lies transparent over the page, so both its tint and its back arrow are set to
    // white.
    screen: () => import("./vouchers/VoucherScreen"),
    isWide: true,
    options: {
      headerTransparent: true,
      headerTintColor: BaseTheme.colors.white,
      headerLeft: () => <HeaderBack color={BaseTheme.colors.white} />,
    },
  },
  MyVoucherScreen: { screen: () => import("./vouchers/MyVoucherScreen"), title: "my_voucher" },
  BuyVoucherScreen: {
    // A transparent header takes up no room of its own, so the page begins beneath the round back
    // button.
    screen: () => import("./vouchers/BuyVoucherScreen"),
    options: { headerTransparent: true, headerLeft: () => <CircularBack /> },
  },
  MyVoucherDetail: {
    screen: () => import("./vouchers/MyVoucherDetail"),
    options: { headerTransparent: true, headerLeft: () => <CircularBack /> },
  },
  ETicketDetailScreen: {
    screen: () => import("./etickets/ETicketDetailScreen"),
    // The options are a function here because they depend on the parameters of the single visit:
    // `backToHome` decides where back leads.
    options: ({ route: { params } }) => backToOrders("eticket", params?.backToHome),
  },
  MobileTopUpScreen: {
    screen: () => import("./airtime/MobileTopUpScreen"),
    options: {
      headerTransparent: true,
      // The page scrolls below it.
      headerLeft: () => <CircularBack color={BaseTheme.colors.black} className="bg-white" />,
    },
  },
  TransactionTopUpListingScreen: {
    screen: () => import("./airtime/TransactionTopUpListingScreen"),
    options: {
      title: "Transaction History",
      headerTitleStyle: { fontSize: 18, fontWeight: "600" },
    },
  },
  TopUpConfirmScreen: {
    // A transparent modal keeps the screen before it in sight, and the 30% black background dims
    // it. The header is hidden so that no bar is drawn over the dimmed part.
    screen: () => import("./airtime/TopUpConfirmScreen"),
    isWide: true,
    options: {
      headerShown: false,
      presentation: "transparentModal",
      contentStyle: { backgroundColor: "rgba(0, 0, 0, 0.3)" },
    },
  },
};
