import { useQuery, useQueryClient } from "@tanstack/react-query";
import { type ReactNode, useState } from "react";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { BottomBar } from "@/components/layout/BottomBar";
import { QueryView } from "@/components/lists/QueryView";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { Icon } from "@/components/pictures/Icon";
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
  outstandingRideQuery,
} from "../shared/outstanding/useCheckOutstanding";
import type { PaymentMethod } from "../shared/run/PaymentPlan";
import { usePayment } from "../shared/usePayment";
import { CardTexts, ProviderTexts } from "../shared/ways/MethodTexts";
import { WayToPaySheets } from "../shared/ways/WayToPaySheets";

type Chosen = Exclude<PaymentMethod, { type: "direct" }>;

const isPaid = ({ status }: OutstandingRecord) => !!status && status !== "Unpaid";

/** One ride that wasn't paid in full. */
export default function OutstandingPaymentDetailScreen({
  route: {
    params: { item },
  },
  navigation,
}: ScreenProps<"OutstandingPaymentDetailScreen">) {
  const cache = useQueryClient();
  const detail = useQuery(outstandingRideQuery(item.id));
  const [method, setMethod] = useState<Chosen>();
  const [isChoosing, setIsChoosing] = useState(false);
  const [hasPaid, setHasPaid] = useState(isPaid(item));
  const { pay, isPaying } = usePayment();
  const record = detail.data?.data;
  // Another device, or the driver, may have settled it meanwhile.
  const isSettled = hasPaid || (!!record && isPaid(record));

  function handlePayPress({ amount }: OutstandingRecord) {
    if (!method) return;
    const card = method.type === "card" ? method.card : undefined;
    const payment_type =
      card?.card_type || (method.type === "online" ? method.provider.value : undefined);
    const body = { card_id: card?.id, payment_type };
    void pay({
      form: `outstanding:${item.id}`,
      name: "outstanding_payment",
      price: `$ ${amount}`,
      draft: item.id,
      isDebt: true,
      method,
      create: ({ key }) => OutstandingApis.payOutstanding(item.id, body, key),
      idOf: ({ payment_id }) => payment_id,
      purpose: "outstanding",
      amount,
      cardFields: { card_id: card?.id, amount },
      retriesCheck: true,
      isPaid: async () => isPaid((await OutstandingApis.getOutstandingHistoryDetail(item.id)).data),
      onSettled() {
        void markOutstanding(false);
        void cache.invalidateQueries(outstandingQuery);
      },
      onPaid: () => setHasPaid(true),
    });
  }

  const show = ({ data, payment, cards }: OutstandingDetail) => (
    <View className="flex-1">
      <ScrollView contentContainerClassName="gap-3 p-4">
        <Line name="trip_detail">{data.service_no && `#${data.service_no}`}</Line>
        <Line name="date">{data.service_date}</Line>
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
        <Line name="total">{`$ ${data.amount}`}</Line>
        <Line name="outstanding_payment" isLarge>{`$ ${data.amount}`}</Line>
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
            <MethodBox method={method} onPress={() => setIsChoosing(true)} />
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

interface LineProps {
  name: "trip_detail" | "date" | "total" | "outstanding_payment";
  isLarge?: boolean;
  children: ReactNode;
}

const Line = ({ name, isLarge = false, children }: LineProps) => (
  <View className="flex-row items-center justify-between gap-3">
    <TextProximaSoft
      code={name}
      fontSize={isLarge ? 18 : 14}
      className={isLarge ? "font-bold" : ""}
    />
    <TextProximaSoft fontSize={isLarge ? 18 : 14} className="font-bold">
      {children}
    </TextProximaSoft>
  </View>
);

const MethodBox = ({ method, onPress }: { method?: Chosen; onPress(): void }) => (
  <TouchableOpacity
    role="button"
    className="min-h-14 flex-row items-center gap-3 rounded-xl border border-border p-3"
    onPress={onPress}
  >
    <View className="flex-1">
      {method?.type === "online" ? (
        <ProviderTexts provider={method.provider} />
      ) : method ? (
        <CardTexts card={method.card} />
      ) : (
        <TextProximaSoft code="msg_select_payment_opt" className="text-muted-foreground" />
      )}
    </View>
    <Icon set="Ionicons" name="chevron-forward" size={18} className="text-muted-foreground" />
  </TouchableOpacity>
);

const PaidWith = ({
  record: { paid_by_card, paid_by_provider },
}: {
  record: OutstandingRecord;
}) => (
  <View className="flex-row items-center gap-3 rounded-xl border border-border p-3">
    <View className="flex-1">
      {paid_by_provider?.value ? (
        <ProviderTexts provider={{ ...paid_by_provider, label: paid_by_provider.value }} />
      ) : paid_by_card ? (
        <CardTexts card={{ ...paid_by_card, id: 0 }} />
      ) : (
        <TextProximaSoft code="online_payment" />
      )}
    </View>
    <PayNowButton isPaid />
  </View>
);
