/*
 * Shows how a ride is paid and its total in one row, and opens the sheets for choosing another
 * way. The trip says what is in force now, while the card's details, the methods on offer and the
 * change itself come from the payment object the caller passes in. A choice of cash, card or
 * gateway goes to the same changeTo; while it runs the row is disabled and shows a spinner in
 * place of the old way.
 */
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Image, Spinner } from "@/components/layout/tinted";
import { Icon } from "@/components/pictures/Icon";
import { Images } from "@/components/pictures/Images";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { PaymentMethod } from "@/core/AppConstants";
import { useTranslate } from "@/core/i18n/useTranslate";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import { WayToPaySheets } from "@/screens/payment/shared/ways/WayToPaySheets";

import type { TaxiTrip } from "../shared/TaxiTrip";
import type { TripPaymentActions } from "./useTripPayment";

interface Props {
  trip: TaxiTrip;
  payment: TripPaymentActions;
  serviceId?: Id;
  /** Before the sheet that adds a way to pay. */
  pause?: number;
}

/** How a ride is paid and what it costs. A press changes the way, while the server allows it. */
export function TripPaymentMethod({ trip, payment, serviceId, pause }: Props) {
  // The one state kept here. The row sets it to true, and the sheets report their own opening and
  // closing through onVisible.
  const [isChoosing, setIsChoosing] = useState(false);
  // The methods may not have loaded yet; the sheets then get empty lists, with methodsError and a
  // retry to tell a failure from having none.
  const { selectedCard, methods, isChanging, changeTo } = payment;
  // Needs the server's leave and no change under way, so a second change can't start from this row
  // before the first has ended. It also decides whether the arrow is drawn.
  const canChange = Boolean(trip.can_change_payment) && !isChanging;
  return (
    <View className="gap-2">
      <TextProximaSoft role="heading" code="payment_method" fontSize={16} className="font-bold" />
      <TouchableOpacity
        role="button"
        aria-busy={isChanging}
        disabled={!canChange}
        className="min-h-14 flex-row items-center gap-3 rounded-xl border border-border px-3 py-2"
        onPress={() => setIsChoosing(true)}
      >
        {isChanging ? <Spinner /> : <Way trip={trip} card={selectedCard} />}
        <TextProximaSoft fontSize={16} className="ml-auto font-bold">
          {trip.total ? `$ ${trip.total}` : "--"}
        </TextProximaSoft>
        {canChange && (
          <Icon set="Ionicons" name="chevron-forward" size={18} className="text-muted-foreground" />
        )}
      </TouchableOpacity>
      <WayToPaySheets
        service="taxi"
        pause={pause}
        isSupportCash
        visible={isChoosing}
        onVisible={setIsChoosing}
        address={pointOf(trip)}
        bannerServiceId={serviceId}
        cardValue={selectedCard}
        cardOptions={methods?.saved_card_list ?? []}
        onlinePaymentOptions={methods?.online_payment_list ?? []}
        error={payment.methodsError}
        onRetry={payment.reloadMethods}
        onSelectedCash={() => changeTo("Cash")}
        onCardPress={changeTo}
        onOnlinePaymentPress={changeTo}
        onLinked={payment.reloadMethods}
      />
    </View>
  );
}

/**
 * Draws the way as an icon with up to five lines of text: the name, the card's title, and its
 * subtitle, mask and expiry. Lines without a text are left out, so a ride without a card shows its
 * name alone.
 */
function Way({ trip, card }: { trip: TaxiTrip; card: TripPaymentActions["selectedCard"] }) {
  const translate = useTranslate();
  // Decides on the picture only: the card's own icon, or the general card picture while the card
  // is unknown or has none.
  const isCard = trip.pay_by === PaymentMethod.Card;
  // A saved card speaks for itself through its title, so the name is dropped when the trip has a
  // card id. Otherwise the gateway goes before pay_by: with both given, the gateway's name is
  // shown.
  const name = trip.payment_card_id ? undefined : trip.payment_gateway || trip.pay_by;
  return (
    <>
      {isCard ? (
        <Image
          source={card?.icon ? { uri: card.icon } : Images.ICON_CARD}
          contentFit="contain"
          style={{ width: 40, height: 28 }}
        />
      ) : (
        <Icon set="Ionicons" name="cash-outline" size={24} className="text-brand" />
      )}
      <View className="min-w-0 shrink">
        {!!name && (
          <TextProximaSoft numberOfLines={1}>{translate(name).toUpperCase()}</TextProximaSoft>
        )}
        {!!card?.title && (
          <TextProximaSoft fontSize={16} numberOfLines={1}>
            {card.title}
          </TextProximaSoft>
        )}
        {[card?.sub_title, card?.mask, card?.expire_at].map(
          (text) =>
            !!text && (
              <TextProximaSoft key={text} fontSize={12} className="text-muted-foreground">
                {text}
              </TextProximaSoft>
            ),
        )}
      </View>
    </>
  );
}
