/*
 * Takes a donation to one donee, from entering an amount to the thank-you modal. The outer screen
 * settles where the donee comes from, the route params or a query by id, and hands it to Donation,
 * which holds the form. There the typed text becomes a whole dollar amount, the chosen way to pay
 * becomes a gateway option, and usePayment runs the request. Once paid, a snapshot of donee and
 * amount feeds DonationSuccess, and closing that modal closes the screen too.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Input } from "@/components/fields/Input";
import { BottomBar } from "@/components/layout/BottomBar";
import { FormPage } from "@/components/layout/FormPage";
import { Spinner } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { LoadError } from "@/components/lists/LoadError";
import { QueryView } from "@/components/lists/QueryView";
import { showFailure } from "@/components/overlays/feedback";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { DonationApi } from "@/core/api/DonationApi";
import { SHARE_STORE_BASE_URL } from "@/core/AppConfig";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useDelay } from "@/core/hooks/useDelay";
import type { ScreenProps } from "@/core/navigation";
import type { Donee } from "@/core/store/records";
import { share } from "@/platform/share";
import { usePayment } from "@/screens/payment/shared/usePayment";
import { PaymentSection } from "@/screens/payment/shared/ways/PaymentSection";
import {
  paymentOptionOf,
  toPaymentMethod,
  type WayToPay,
} from "@/screens/payment/shared/ways/wayToPay";

import { useQueryDoneeDetail } from "../shared/useQueryDoneeDetail";
import { DonationSuccess } from "./DonationSuccess";
import { acceptDollars, readDollars } from "./wholeDollars";

/** Takes a donation. */
export default function DonationScreen({
  route: { params },
  navigation,
}: ScreenProps<"DonationScreen">) {
  // The params are a union, and the presence of the donee key tells its two forms apart. When it
  // is there, given is the params object itself, so it also carries the ways to pay if the opener
  // passed them.
  const given = "donee" in params ? params : undefined;
  // Hooks must run on each render, so this one is called in both cases and gets undefined when the
  // donee came with the params. Its result is read only when given is undefined.
  const detail = useQueryDoneeDetail("doneeId" in params ? params.doneeId : undefined);

  // The share button needs a link, and the link is built from the donee in the params. Opened with
  // doneeId alone, the screen has no link and headerRight renders nothing. Setting the options
  // again when given changes keeps the link in step with the donee shown.
  useEffect(() => {
    const link = given && `${SHARE_STORE_BASE_URL}/share/donation/${given.donee.id}`;
    navigation.setOptions({
      headerRight: () =>
        link && (
          <IconButton
            set="Ionicons"
            icon="share-social"
            label="share"
            look="overlay"
            onPress={() => void share({ message: link, url: link }).catch(showFailure)}
          />
        ),
    });
  }, [navigation, given]);

  return (
    <View className="flex-1 bg-background">
      {given ? (
        <Donation donee={given.donee} given={given} />
      ) : (
        <QueryView query={detail}>{(donee) => <Donation donee={donee} />}</QueryView>
      )}
    </View>
  );
}

interface DonationProps {
  donee: Donee;
  /** The ways to pay, where the opener knows them. */
  given?: Pick<
    Extract<ScreenProps<"DonationScreen">["route"]["params"], { donee: Donee }>,
    "payments" | "cards"
  >;
}

const paymentsQuery = queryOptions({
  queryKey: ["donation-payments"],
  // The donee list answer also carries the payment and card lists, and those are what select
  // keeps. One donee per page keeps the unused part of the answer small.
  queryFn: ({ signal }) => DonationApi.getDoneeList({ perPage: 1 }, signal),
  select: ({ payment_list, card_list }) => ({ payments: payment_list, cards: card_list }),
});

function Donation({ donee, given }: DonationProps) {
  const close = useCloseScreen();
  const width = useContentWidth();
  const delay = useDelay();
  const { pay, isPaying } = usePayment();
  // The request is made when either list is missing. An empty array is truthy and counts as known,
  // so an opener that passes two empty lists causes no request here.
  const loaded = useQuery({ ...paymentsQuery, enabled: !given?.payments || !given.cards });
  // Both lists come from the same source: if the opener gave payments but no cards, both are taken
  // from the loaded answer.
  const ways = given?.payments && given.cards ? given : loaded.data;
  // Holds the text as typed, cut down to digits, points and commas. On blur it is rewritten from
  // the amount: "1.50" becomes "1", and a text worth 0 becomes empty so that the placeholder shows
  // again.
  const [text, setText] = useState("");
  const [way, setWay] = useState<WayToPay>();
  /** What has been paid: the form may have changed since. */
  const [donated, setDonated] = useState<{ donee: Donee; amount: number }>();
  const [isThanking, setIsThanking] = useState(false);
  // Derived on each render and not kept as state, so it cannot drift from the text. "1,000" gives
  // 1000, while an empty text gives 0, which disables the continue button.
  const amount = readDollars(text);

  // Starts the payment for the amount and donee of this render. The button calls it only with a
  // nonzero amount and a chosen way, so neither is checked again here.
  function donate(paidBy: WayToPay) {
    // This part describes the donation apart from how it is paid. It serves as the draft, and the
    // body sent to the server adds the gateway to it.
    const wanted = { amount: String(amount), donee_id: donee.id };
    const body = { ...wanted, payment_gateway: paymentOptionOf(paidBy) };
    void pay({
      form: "donation",
      name: donee.name || "donation",
      price: amount,
      draft: wanted,
      method: toPaymentMethod(paidBy),
      // Donee and amount are added to the answer so that onPaid receives what was paid for. They
      // are spread last and so win over fields of the same name in the answer.
      create: async ({ key }) => ({ ...(await DonationApi.donate(body, key)), donee, amount }),
      idOf: ({ id }) => id,
      purpose: "donation",
      amount: body.amount,
      // The history names the donee, and not the donation.
      isPaid: null,
      // Both updates belong together: the modal takes its donee and amount from donated, and would
      // fall back to the current form without it.
      onPaid(made) {
        setDonated(made);
        setIsThanking(true);
      },
    });
  }

  return (
    <>
      <View style={{ height: width / 2 }} className="max-h-[40%] bg-accent">
        {donee.image && (
          <NetworkFastImage
            source={{ uri: donee.image, width }}
            contentFit="cover"
            style={{ width: "100%", height: "100%" }}
          />
        )}
      </View>
      {/* The picture stays: the buttons above it could not be read over a text. */}
      <View className="mx-[5px] -mt-[30px] flex-1 overflow-hidden rounded-t-3xl bg-background">
        <FormPage contentContainerClassName="gap-4 p-5">
          <TextProximaSoft role="heading" fontSize={20} className="font-bold">
            {donee.name}
          </TextProximaSoft>
          {donee.description && (
            <TextProximaSoft className="leading-relaxed">{donee.description}</TextProximaSoft>
          )}
          <Contact icon="call-outline" text={donee.phone} />
          <Contact icon="mail-outline" text={donee.email} />
          <TextProximaSoft role="heading" fontSize={16} className="font-bold">
            Your Donation
          </TextProximaSoft>
          <Input
            value={text}
            onChangeText={(next) => setText(acceptDollars(next))}
            // What will be sent is what stands there.
            onBlur={() => setText(amount ? String(amount) : "")}
            placeholder="0.00"
            wrapperStyle={{ margin: 0 }}
            showClearButton={false}
            iconRight={<TextProximaSoft className="text-muted-foreground">USD</TextProximaSoft>}
            inputProps={{ keyboardType: "number-pad", "aria-label": "Your Donation" }}
          />
          {ways ? (
            <PaymentSection
              value={way}
              onChange={setWay}
              providers={ways.payments}
              cards={ways.cards}
              hideAddPaymentMethod
              service="donation"
            />
          ) : loaded.error ? (
            <LoadError isInline error={loaded.error} onRetry={() => void loaded.refetch()} />
          ) : (
            <Spinner className="p-8" />
          )}
        </FormPage>
      </View>
      <BottomBar>
        <Button
          title="continue"
          tone="brand"
          disabled={!amount || !way}
          onPress={() => way && donate(way)}
        />
      </BottomBar>
      <LoadingModal visible={isPaying} />
      <DonationSuccess
        visible={isThanking}
        donee={donated?.donee ?? donee}
        amount={donated?.amount ?? amount}
        onClose={async () => {
          // The modal is hidden first and the screen closes half a second later. The modal is
          // rendered by this screen, so closing at once would take it away before it had time to
          // disappear.
          setIsThanking(false);
          await delay(500);
          close();
        }}
      />
    </>
  );
}

/**
 * Renders nothing for a null, missing or empty text, so a donee without a phone or email leaves no
 * lone icon behind.
 */
const Contact = ({ icon, text }: { icon: IconName<"Ionicons">; text?: string | null }) =>
  text ? (
    <View className="flex-row items-center gap-2">
      <Icon set="Ionicons" name={icon} size={18} className="text-brand" />
      <TextProximaSoft>{text}</TextProximaSoft>
    </View>
  ) : null;
