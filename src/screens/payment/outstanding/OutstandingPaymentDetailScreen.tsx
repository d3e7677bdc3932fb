/*
 * Shows one outstanding ride and lets the person pay it with a card or an online provider. The
 * route's item gives the id and the first paid state, while the detail query supplies the
 * displayed record and the ways to pay. A choice made in WayToPaySheets is kept in method, and
 * handlePayPress turns it into a payment plan for usePayment. Once the ride is settled, the
 * chooser and the pay button give way to PaidWith.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import { QueryView } from "@/components/lists/QueryView";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { Icon } from "@/components/pictures/Icon";
import { BillRow } from "@/components/text/BillRow";
import { LabelledRow } from "@/components/text/LabelledRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";

import {
  OutstandingApis,
  type OutstandingDetail,
  type OutstandingRecord,
} from "../shared/outstanding/OutstandingApis";
import { PayNowButton } from "../shared/outstanding/PayNowButton";
import {
  markOutstanding,
  outstandingQuery,
  useOutstandingHistoryDetail,
} from "../shared/outstanding/useCheckOutstanding";
import type { PaymentMethod } from "../shared/run/PaymentPlan";
import { usePayment } from "../shared/usePayment";
import { PaymentBox } from "../shared/ways/PaymentBox";
import { WayToPaySheets } from "../shared/ways/WayToPaySheets";

/**
 * Direct payment is left out, because the sheets here set only a card or an online provider.
 */
type Chosen = Exclude<PaymentMethod, { type: "direct" }>;

/**
 * A missing, null or empty status is not taken as paid, and neither is "Unpaid"; other text is.
 */
const isPaid = ({ status }: OutstandingRecord) => !!status && status !== "Unpaid";

/** One ride that wasn't paid in full. */
export default function OutstandingPaymentDetailScreen({
  route: {
    params: { item },
  },
  navigation,
}: ScreenProps<"OutstandingPaymentDetailScreen">) {
  const cache = useQueryClient();
  const detail = useOutstandingHistoryDetail(item.id);
  const [method, setMethod] = useState<Chosen>();
  const [isChoosing, setIsChoosing] = useState(false);
  // Starts from the route's record and is only ever raised to true, so a later read that still
  // says "Unpaid" can't bring the pay button back after a payment.
  const [hasPaid, setHasPaid] = useState(isPaid(item));
  const { pay, isPaying } = usePayment();
  const record = detail.data?.data;
  // Another device, or the driver, may have settled it meanwhile.
  const isSettled = hasPaid || (!!record && isPaid(record));

  function handlePayPress({ amount }: OutstandingRecord) {
    if (!method) return;
    const card = method.type === "card" ? method.card : undefined;
    // A card's card_type comes first, and an online provider gives its value. For a card with an
    // empty card_type the result is undefined, since the second test fails for it.
    const payment_type =
      card?.card_type || (method.type === "online" ? method.provider.value : undefined);
    const body = { card_id: card?.id, payment_type };
    void pay({
      form: `outstanding:${item.id}`,
      name: "outstanding_payment",
      price: amount,
      draft: item.id,
      isDebt: true,
      method,
      create: ({ key }) => OutstandingApis.payOutstanding(item.id, body, key),
      idOf: ({ payment_id }) => payment_id,
      purpose: "outstanding",
      amount,
      cardFields: { card_id: card?.id, amount },
      retriesCheck: true,
      // Reads the record from the server again instead of using the loaded one. handOff falls back
      // on a plan's isPaid when it has no transaction id or the answer was lost, and takes a
      // failed read as no knowledge, not as unpaid.
      isPaid: async () => isPaid((await OutstandingApis.getOutstandingHistoryDetail(item.id)).data),
      onSettled() {
        void markOutstanding(false);
        void cache.invalidateQueries(outstandingQuery);
      },
      // Switches the view at once, without waiting for another read of the detail.
      onPaid: () => setHasPaid(true),
    });
  }

  // QueryView gets this as its child and supplies the loaded detail, so the amount, cards and
  // providers come from one answer. Linking a new method refetches that answer to bring the
  // options up to date.
  const show = ({ data, payment, cards }: OutstandingDetail) => (
    <View className="flex-1">
      <ScrollView contentContainerClassName="gap-3 p-4">
        <LabelledRow
          isStrong
          label="trip_detail"
          value={data.service_no && `#${data.service_no}`}
        />
        <LabelledRow isStrong label="date" value={data.service_date} />
        <TextProximaSoft
          role="link"
          code="view_detail"
          className="self-end py-2 underline"
          onPress={() =>
            navigation.navigate("TaxiHistoryDetailScreen", {
              data: { trip_id: data.trip_id ?? undefined, start_date: data.service_date },
            })
          }
        />
        <BillRow label="total" amount={data.amount} />
        <BillRow isStrong label="outstanding_payment" amount={data.amount} fontSize={18} />
        {!!data.description && (
          <TextProximaSoft>
            <TextProximaSoft code="reason" />
            {`: ${data.description}`}
          </TextProximaSoft>
        )}
        <View className="gap-3 border-t border-border pt-4">
          <TextProximaSoft
            role="heading"
            code="payment_method"
            fontSize={16}
            className="font-bold"
          />
          {isSettled ? (
            <PaidWith record={data} />
          ) : (
            <PaymentBox
              card={method?.type === "card" ? method.card : undefined}
              provider={method?.type === "online" ? method.provider : undefined}
              placeholder="msg_select_payment_opt"
              right={
                <Icon
                  set="Ionicons"
                  name="chevron-forward"
                  size={18}
                  className="text-muted-foreground"
                />
              }
              onPress={() => setIsChoosing(true)}
            />
          )}
        </View>
      </ScrollView>
      {!isSettled && (
        <BottomBar>
          <Button
            title="pay_now"
            tone="brand"
            disabled={!method}
            loading={isPaying}
            onPress={() => handlePayPress(data)}
          />
        </BottomBar>
      )}
      <WayToPaySheets
        service="taxi"
        nextScreen="TaxiHomeScreen"
        visible={isChoosing}
        onVisible={setIsChoosing}
        cardOptions={cards}
        cardValue={method?.type === "card" ? method.card : undefined}
        onlinePaymentOptions={payment}
        onCardPress={(card) => setMethod({ type: "card", card })}
        onOnlinePaymentPress={(provider) => setMethod({ type: "online", provider })}
        onLinked={() => void detail.refetch()}
      />
    </View>
  );

  return (
    <View className="flex-1 bg-background">
      <QueryView query={detail}>{show}</QueryView>
      <LoadingModal visible={isPaying} />
    </View>
  );
}

/**
 * Shows how a settled ride was paid; there is no onPress, so nothing can be chosen. A provider
 * that has a value wins over the card, and the value doubles as its label, since the record
 * carries none. The card in the record has no id, so 0 fills that field for display.
 */
const PaidWith = ({
  record: { paid_by_card: card, paid_by_provider: provider },
}: {
  record: OutstandingRecord;
}) => (
  <PaymentBox
    {...(provider?.value
      ? { provider: { ...provider, label: provider.value } }
      : { card: card && { ...card, id: 0 } })}
    placeholder="online_payment"
    right={<PayNowButton isPaid className="self-center" />}
  />
);
