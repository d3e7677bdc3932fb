/*
 * Gathers the sheets for tip, note and payment, plus the one that explains paying in cash only.
 * The parent owns which one is open, and each sheet reports back through `onOpen`, while the
 * choices themselves go straight into the booking.
 */
import type { Id } from "@/core/utils/sameId";
import { WayToPaySheets } from "@/screens/payment/shared/ways/WayToPaySheets";

import { PayOnlyCashModal } from "../paying/PayOnlyCashModal";
import { TipSheet } from "../paying/TipSheet";
import { NoteSheet } from "./NoteSheet";
import type { TaxiBooking } from "./useTaxiBooking";

/**
 * These names are also what the panel passes to `setSheet`, so a new sheet needs its name here and
 * its own `open` test below.
 */
export type BookingSheet = "note" | "tips" | "payment" | "cash";

interface Props {
  booking: TaxiBooking;
  /** One at a time. */
  open?: BookingSheet;
  /**
   * Called without an argument, it closes whatever is open.
   */
  onOpen(sheet?: BookingSheet): void;
  serviceId?: Id;
  /** Goes with a new card back to the booking's screen. */
  routeParams?: object;
  pickDropOff(): void;
}

/** What the person says about a ride before it is booked: how it is paid, the tip and a note. */
export function BookingSheets({
  booking,
  open,
  onOpen,
  serviceId,
  routeParams,
  pickDropOff,
}: Props) {
  // `methods` may not have loaded, so its fields are read optionally. The wallet is offered only
  // if the methods include it and a drop-off is set.
  const { payment, pay, methods, dropOff } = booking;
  const close = () => onOpen(undefined);
  return (
    <>
      <TipSheet
        open={open === "tips"}
        tipPredefined={booking.tipPredefined}
        onCloseTipModal={close}
        setSelectTip={booking.setSelectedTip}
      />
      <NoteSheet open={open === "note"} onCloseNoteModal={close} setUserNote={booking.setNote} />
      <PayOnlyCashModal
        visible={open === "cash"}
        onClose={close}
        onAddedDestination={() => {
          // The sheet closes first, so that it isn't still open when the choice of a drop-off
          // takes over.
          close();
          pickDropOff();
        }}
      />
      <WayToPaySheets
        visible={open === "payment"}
        onVisible={(visible) => onOpen(visible ? "payment" : undefined)}
        service="taxi"
        nextScreen="TaxiHomeScreen"
        nextScreenParam={routeParams}
        cardOptions={methods?.saved_card_list}
        cardValue={payment.cardPayment}
        onlinePaymentOptions={methods?.online_payment_list}
        error={booking.methodsError}
        onRetry={() => void booking.reloadMethods()}
        isSupportCash
        isSupportWallet={Boolean(methods?.wallet && dropOff)}
        address={booking.pickup}
        bannerServiceId={serviceId}
        onCardPress={pay.onSelectCardPayment}
        onOnlinePaymentPress={pay.onSelectOnlinePayment}
        onSelectedCash={pay.onClearPaymentMethod}
        onApplyWalletPress={() => {
          // Choosing cash makes this same call. It has to come before the wallet is applied,
          // because in the other order the clearing would have the last word.
          pay.onClearPaymentMethod();
          pay.onApplyWallet();
        }}
        onLinked={() => void booking.reloadMethods()}
      />
    </>
  );
}
