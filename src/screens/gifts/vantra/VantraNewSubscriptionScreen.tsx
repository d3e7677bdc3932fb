/*
 * Shows the available plans and takes the person from a tapped plan to a paid subscription. A tap
 * checks the plan with the server and loads the payment providers; together they become the offer,
 * and a set offer is what opens the sheet. Choosing the wallet or a provider clears the offer and
 * hands one payment to `usePayment`, whose callbacks subscribe where needed and lead on to the
 * success screen. The check and the wallet's pause share one `submit`, so the same status overlay
 * serves both.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Image } from "@/components/layout/tinted";
import { QueryView } from "@/components/lists/QueryView";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { Sheet } from "@/components/overlays/Sheet";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { Images } from "@/components/pictures/Images";
import { LabelledText } from "@/components/text/LabelledText";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { listOf } from "@/core/api/answers";
import type { PaymentProvider } from "@/core/api/payments";
import { useDelay } from "@/core/hooks/useDelay";
import { useSubmit } from "@/core/hooks/useSubmit";
import { translateSync } from "@/core/i18n/I18n";
import { openAbove } from "@/core/navigation";
import type { ScreenProps } from "@/core/navigation";
import { isSet } from "@/core/utils/flags";
import { numberOrZero } from "@/core/utils/money";
import { PaymentApi } from "@/screens/payment/shared/PaymentApi";
import { usePayment } from "@/screens/payment/shared/usePayment";
import { ProviderTexts } from "@/screens/payment/shared/ways/MethodTexts";

import { NoPlans } from "./NoPlans";
import { PlanCard } from "./PlanCard";
import { VantraApi, type VantraPlan } from "./VantraApi";

/** A plan that may begin, with the ways to pay for it. */
interface Offer {
  plan: VantraPlan;
  providers: PaymentProvider[];
  /**
   * As the check returned it. Null or missing counts as zero when the sheet decides whether to
   * offer the wallet.
   */
  wallet: string | number | null | undefined;
}

/**
 * Kept outside the component, so that each render passes the same options object.
 */
const plansQuery = queryOptions({
  queryKey: ["vantra-plans"],
  queryFn: ({ signal }) => VantraApi.getAllSubscriptionPlans(signal),
});

/** The plans that the person can subscribe to. */
export default function VantraNewSubscriptionScreen({
  navigation,
}: ScreenProps<"VantraNewSubscriptionScreen">) {
  const delay = useDelay();
  const { submit, ...status } = useSubmit();
  const { pay, isPaying } = usePayment();
  const [offer, setOffer] = useState<Offer>();
  const plans = useQuery(plansQuery);

  // Locked until the sheet opens: another plan tapped meanwhile must not take this one's place.
  const handleSubscriptionPress = (plan: VantraPlan) =>
    submit(async () => {
      // The check comes first: when it fails, the providers aren't asked for and no sheet opens.
      const { wallet } = await VantraApi.checkForSubscription(plan.id);
      const { data } = await PaymentApi.getProviders();
      const providers = listOf<PaymentProvider>(data);
      // Throwing here leaves the offer unset, so the sheet never opens without a provider to list.
      if (!providers.length) throw new Error(translateSync("not_available"));
      await delay(1000);
      setOffer({ plan, providers, wallet });
    });

  // Pays by the given provider, or by wallet when there is none. The offer comes as an argument,
  // so clearing the state at the start doesn't lose the plan.
  async function subscribe({ plan }: Offer, provider?: PaymentProvider) {
    // Clearing the offer closes the sheet. The wallet's way then pauses for a second, and the
    // `true` at its end lets the payment go on; a falsy result from `submit` stops it before
    // anything is paid.
    setOffer(undefined);
    // Blocks the page while the sheet closes, so that no other plan is tapped.
    if (!provider && !(await submit(() => delay(1000).then(() => true)))) return;
    // One description serves both ways to pay: with a provider the method is online and carries
    // it, without one it is direct.
    await pay({
      form: "vantra",
      name: plan.name ?? "VANTRA",
      price: plan.price,
      draft: plan.id,
      method: provider ? { type: "online", provider } : { type: "direct" },
      // By wallet the subscription itself pays. A gateway is paid for the plan.
      async create({ key }) {
        // The payment's own key goes along with the wallet's request, so that a repeat under the
        // same key can be known as the same attempt. With a provider nothing is sent from here,
        // and the plan is just returned with that provider as its payment.
        if (!provider) await VantraApi.subscribeWithWalletBalance(plan.id, key);
        return { plan, payment: provider ?? {} };
      },
      // The result holds a plan and a payment but no id of a subscription, so there is none to
      // give.
      idOf: () => undefined,
      vantraId: plan.id,
      isPaid: null,
      // The success screen reads `plan` from these params, so what `create` returns has to carry
      // it.
      onPaid: (made) => navigation.navigate("VantraNewSubscriptionSuccessScreen", made),
      showRecords: () => openAbove("VantraHistoryScreen"),
    });
  }

  return (
    <View className="flex-1 bg-background">
      <QueryView query={plans}>
        {(found) => {
          // Plans that aren't available are left out here and not by the server call. When none
          // remains, the empty note takes the place of the cards.
          const open = found.filter(({ available }) => isSet(available));
          return (
            <ScrollView contentContainerClassName="grow gap-4 p-4">
              {!open.length && <NoPlans text="msg_no_vantra_available" />}
              {open.map((plan) => (
                <PlanCard
                  key={plan.id}
                  plan={plan}
                  onPress={() => void handleSubscriptionPress(plan)}
                />
              ))}
            </ScrollView>
          );
        }}
      </QueryView>
      <Sheet open={!!offer} label="Select Payment Provider" onClose={() => setOffer(undefined)}>
        {offer && (
          <Providers offer={offer} onChoose={(provider) => void subscribe(offer, provider)} />
        )}
      </Sheet>
      <LoadingModal visible={isPaying} />
      <SubmitStatus {...status} />
    </View>
  );
}

interface ProvidersProps {
  offer: Offer;
  /** Without a provider the wallet pays. */
  onChoose(provider?: PaymentProvider): void;
}

/**
 * Puts the wallet first, if it can pay, then the providers in the order they came. Disabled
 * providers stay visible but can't be pressed.
 */
function Providers({ offer: { plan, providers, wallet }, onChoose }: ProvidersProps) {
  // The wallet is offered if its balance is above zero and covers the whole price: 20 against a
  // price of 15 shows the row, 10 hides it. A balance of 0 hides it even where the price is 0 too.
  const balance = numberOrZero(wallet);
  return (
    <>
      <SheetTitle title={"Select Payment Provider" as string} />
      {balance > 0 && balance >= numberOrZero(plan.price) && (
        <TouchableOpacity
          role="button"
          className="min-h-14 flex-row items-center gap-3 px-4 py-2"
          onPress={() => onChoose()}
        >
          <Image source={Images.ICON_WALLET} style={{ width: 40, height: 40 }} />
          <View>
            <TextProximaSoft fontSize={15}>WALLET</TextProximaSoft>
            <LabelledText
              label="balance"
              value={`$${wallet}`}
              fontSize={12}
              className="text-muted-foreground"
            />
          </View>
        </TouchableOpacity>
      )}
      {providers.map((provider) => (
        <TouchableOpacity
          key={provider.value}
          role="button"
          disabled={isSet(provider.disabled)}
          className="min-h-14 justify-center border-t border-border px-4 py-2"
          onPress={() => onChoose(provider)}
        >
          <ProviderTexts provider={provider} />
        </TouchableOpacity>
      ))}
    </>
  );
}
