/*
 * Shows the ways to pay that the estimate allows and marks the chosen one. The choice itself
 * belongs to the caller's `usePaymentChoice`; presses here pass it through the `with…` functions
 * of paymentChoice, which turn the former choice into the next. The only state kept here is
 * whether the sheets for picking a card or gateway are open. Rows, card list, banknote field and
 * gift cards all follow from `choice` and `estimation`, so a new estimate can add or remove them
 * without a press.
 */
import { useState } from "react";
import { View } from "react-native";

import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PaymentProvider } from "@/core/api/payments";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { AllParams } from "@/core/navigation";
import type { DeliveryLocation } from "@/core/store/records";
import { AppUtils } from "@/core/utils/AppUtils";
import { formatPrice } from "@/core/utils/format";
import { pointOf } from "@/core/utils/LocationUtils";
import { type Id, sameId } from "@/core/utils/sameId";
import type { DefaultPayment } from "@/screens/payment/shared/ways/getDefaultPayment";
import { PaymentMethodContainer } from "@/screens/payment/shared/ways/PaymentMethodContainer";
import { WayToPaySheets } from "@/screens/payment/shared/ways/WayToPaySheets";
import type { PaymentOffer } from "@/screens/store/shared/estimation";

import { CashPaymentDetail } from "./CashPaymentDetail";
import { GiftCards } from "./GiftCards";
import { withFlags, withGateway, withGiftCard, withSaved } from "./paymentChoice";
import type { usePaymentChoice } from "./usePaymentChoice";
import { DefaultSwitch, WayRow } from "./WayRow";

interface Props {
  /**
   * Holds both the choice for this order and the remembered default; the two change independently.
   */
  payment: ReturnType<typeof usePaymentChoice>;
  estimation: PaymentOffer;
  /**
   * Only locks the gift cards; the other ways stay open to a press.
   */
  loading: boolean;
  /** The gateways to choose from. */
  providers: PaymentProvider[];
  /** Asks for the banknote, so that the driver brings change. */
  hasChange?: boolean;
  /** Saved cards stay listed beside cash and the wallet. */
  keepsCards?: boolean;
  /** Where and for what the order is, which decides on the banners among the methods. */
  address?: DeliveryLocation;
  serviceId?: Id;
  /** Where the person goes on with a card that was typed in here. */
  nextScreen: keyof AllParams;
  nextScreenParam?: object;
  /** There may be other methods now. */
  onMethodsChange(): void;
}

/** How an order can be paid, and how it will be. */
export function OrderPaymentSection({
  payment: { choice, setChoice, defaultPayment, setDefaultPayment },
  estimation,
  loading,
  providers,
  hasChange = true,
  keepsCards = false,
  address,
  serviceId,
  nextScreen,
  nextScreenParam,
  onMethodsChange,
}: Props) {
  const translate = useTranslate();
  const { locale } = useLocale();
  // Not enough to show the sheets: they also need `hasOnline`, so they disappear if an estimate
  // leaves nothing to pick.
  const [isChoosing, setIsChoosing] = useState(false);

  const { flags, saved, gateway, giftCard, banknote } = choice;
  const { total, cards, prizes = [], wallet = 0, payment_option } = estimation;
  // Without a `payment_option` this is empty: the cash and wallet rows are gone, while cards are
  // still taken because `cof` is undefined and not false.
  const methods = payment_option?.payment_methods ?? {};
  // Parcels go by saved cards unless the server says otherwise.
  const takesCards = methods.cof !== false;
  // The plain `payment_note` is handed over as the last argument, beside the one looked up for the
  // locale; an empty result shows no note.
  const note = AppUtils.getLocaleField(
    payment_option,
    "payment_note",
    locale,
    payment_option?.payment_note,
  );
  // Only a total of exactly 0 counts. With a gift card and a total of 2 the rest must still be
  // paid, so online payment stays open; an undefined total covers nothing either.
  const isCovered = !!giftCard && total === 0;
  // Choosing the wallet sets `cash` as well, so the flag alone doesn't mean cash on delivery. With
  // wallet and cash both set, only the wallet row is marked.
  const isCash = !!flags.cash && !flags.wallet;
  // Once cash, the wallet or a gift card is flagged, the list of saved cards is folded away unless
  // the caller keeps it.
  const listsCards = keepsCards || (!flags.cash && !flags.wallet && !flags.gift_card);
  // Tells whether the container below the row has something to show. It decides on the padding
  // only, so that no empty gap is left under the row.
  const hasBox = !!saved || !!gateway || (listsCards && takesCards && cards.length > 0);
  // One source is enough. As `takesCards` is true by default, this turns false only if the server
  // sends `cof: false` and there are no providers, no cards and no gateway method.
  const hasOnline = !!providers.length || !!cards.length || takesCards || !!methods.gateway;

  const choose = () => setIsChoosing(true);
  // Takes the way to pay first and the switch's state later, so the result fits `onChange`
  // directly. Switching off clears the default altogether and doesn't bring back an earlier one.
  const remember = (data: DefaultPayment) => (isOn: boolean) =>
    void setDefaultPayment(isOn ? data : undefined);
  // A card is matched by id and a gateway by value, so a default that was stored earlier still
  // matches objects from a newer estimate.
  const isDefault =
    (defaultPayment?.type === "card" && sameId(defaultPayment.data.id, saved?.id)) ||
    (defaultPayment?.type === "online" && defaultPayment.data.value === gateway?.value);

  // What stands at the right of the online row: the default switch once a card or gateway is
  // chosen, a link to the sheets while one can still be chosen, otherwise nothing.
  const onlineEnd = () => {
    if (saved || gateway) {
      // A saved card goes before a gateway. The `!` holds because the outer condition leaves only
      // the gateway when `saved` is empty.
      const data: DefaultPayment = saved
        ? { type: "card", data: saved }
        : { type: "online", data: gateway! };
      return <DefaultSwitch isOn={isDefault} onChange={remember(data)} />;
    }
    // The same condition disables the row, so the link never offers what the row refuses.
    if (isCovered || !hasOnline) return null;
    return (
      <TextProximaSoft role="link" code="choose" className="py-3 text-info" onPress={choose} />
    );
  };

  // Changes are given as functions of the former choice, so a press builds on the latest state and
  // not on the one last drawn. Cash carries the `gift_card` flag along, since a gift card may pay
  // part and cash the rest; the wallet doesn't, and its row is hidden while a gift card is chosen.
  // The container reports an empty card when the person wants another, which opens the sheets. The
  // banknote is asked for only if cash is marked and the total isn't 0.
  return (
    <View className="gap-4">
      <View className="gap-2">
        <TextProximaSoft role="heading" code="payment_method" fontSize={16} className="font-bold" />
        {!!note && <TextProximaSoft className="text-muted-foreground">{note}</TextProximaSoft>}
        <View role="radiogroup" className="rounded-xl border border-border">
          <WayRow
            icon="card-outline"
            title="online_payment"
            isChosen={!!flags.card}
            disabled={isCovered || !hasOnline}
            right={onlineEnd()}
            onPress={choose}
          />
          <View className={hasBox ? "px-3 pb-3" : undefined}>
            <PaymentMethodContainer
              cofEnabled={takesCards}
              cardPayment={saved}
              onlinePayment={gateway}
              cards={listsCards ? cards : []}
              handleSetCardPayment={(card) =>
                card ? setChoice((former) => withSaved(former, card)) : choose()
              }
              handleAddPaymentMethodPress={choose}
            />
          </View>
          {!!methods.cash && (
            <View className="border-t border-border">
              <WayRow
                icon="cash-outline"
                title="cash_on_delivery"
                isChosen={isCash}
                right={
                  isCash && (
                    <DefaultSwitch
                      isOn={defaultPayment?.type === "cash"}
                      onChange={remember({ type: "cash" })}
                    />
                  )
                }
                onPress={() =>
                  setChoice((former) =>
                    withFlags(former, { cash: true, gift_card: former.flags.gift_card }),
                  )
                }
              />
              {hasChange && isCash && total !== 0 && (
                <CashPaymentDetail
                  banknote={banknote}
                  exchangeRate={estimation.exchange_rate}
                  onChange={(text) => setChoice((former) => ({ ...former, banknote: text }))}
                />
              )}
            </View>
          )}
          {!!methods.wallet && wallet > 0 && !giftCard && (
            <View className="border-t border-border">
              <WayRow
                icon="wallet-outline"
                title="wallet"
                description={`${translate("balance")} $${formatPrice(wallet)}`}
                isChosen={!!flags.wallet}
                right={
                  flags.wallet && (
                    <Icon set="Ionicons" name="checkmark-circle" size={26} className="text-brand" />
                  )
                }
                onPress={() =>
                  setChoice((former) => withFlags(former, { wallet: true, cash: true }))
                }
              />
            </View>
          )}
        </View>
      </View>
      <GiftCards
        prizes={prizes}
        chosen={giftCard}
        loading={loading}
        onPress={(prize) => setChoice((former) => withGiftCard(former, prize))}
      />
      <WayToPaySheets
        visible={isChoosing && hasOnline}
        onVisible={setIsChoosing}
        cardValue={saved}
        cardOptions={cards}
        onlinePaymentOptions={providers}
        hideCardPayment={!takesCards}
        address={pointOf(address)}
        bannerServiceId={serviceId}
        nextScreen={nextScreen}
        nextScreenParam={nextScreenParam}
        onLinked={onMethodsChange}
        onCardPress={(card) => setChoice((former) => withSaved(former, card))}
        onOnlinePaymentPress={(provider) => setChoice((former) => withGateway(former, provider))}
      />
    </View>
  );
}
