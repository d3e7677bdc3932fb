/*
 * Takes in what a person wants to top up and how they will pay, then hands it to
 * TopUpConfirmScreen, where the purchase is made. useMobileTopUpForm owns the values, the
 * catalogue and the checks, while the form component itself keeps just the name of the open option
 * sheet. Choices from the fields, the sheets and PaymentSection go back through the hook's
 * setters, and the next render shows what the hook derives from them. The bottom button runs
 * goOn(), which checks the form and passes the operator, the way to pay and the order on as route
 * params.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { OptionSheet } from "@/components/choices/OptionSheet";
import { Segments } from "@/components/choices/Segments";
import { CambodianPhoneField } from "@/components/fields/CambodianPhoneField";
import { FormField } from "@/components/fields/FormField";
import { MoneyField } from "@/components/fields/MoneyField";
import { BottomBar } from "@/components/layout/BottomBar";
import { FormPage } from "@/components/layout/FormPage";
import { Image, Spinner } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { LoadError } from "@/components/lists/LoadError";
import { headerHeight } from "@/components/overlays/useHeaderRoom";
import { Icon } from "@/components/pictures/Icon";
import { Images } from "@/components/pictures/Images";
import { RoundPicture } from "@/components/pictures/RoundPicture";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";
import { toAmount } from "@/core/utils/money";
import { PaymentSection } from "@/screens/payment/shared/ways/PaymentSection";
import { cardOf, paymentOptionOf, providerOf } from "@/screens/payment/shared/ways/wayToPay";

import type { PhoneOperator } from "./PhoneTopUpApi";
import { useMobileTopUpForm } from "./useMobileTopUpForm";

/**
 * The values are the two strings of TopUpMode. `as const` keeps them as literals, so that the
 * chosen one can go straight into form.setMode.
 */
const modes = [
  { value: "pinless", label: "Pinless" },
  { value: "pin", label: "Pin" },
] as const;

/** Each purchase comes back with a new `resetForm`, and then begins an empty form. */
export default function MobileTopUpScreen(props: ScreenProps<"MobileTopUpScreen">) {
  // React throws the old form away when its key changes, and with it the phone, amount, operator
  // and payment choices held in hooks below. TopUpConfirmScreen sends the current time as
  // `resetForm`, so each return from a purchase gives another key. Without the param the key stays
  // "first", and the form keeps what was typed.
  return <MobileTopUpForm key={props.route.params?.resetForm || "first"} {...props} />;
}

/** Buys airtime, for a number or as a code. */
function MobileTopUpForm({ navigation }: ScreenProps<"MobileTopUpScreen">) {
  // The cover is half as high as this width, and the card's place is reckoned from the same
  // number, so the two have to change together.
  const width = useContentWidth();
  // The page starts below this room, so the room is taken off the padding again. With a width of
  // 400 and a room of 100, the cover ends at 200 and the padding is 200 - 16 - 100 = 84. The card
  // then starts at 184 and its round corners overlap the cover by 16. On a narrow width the sum
  // could fall below zero, which Math.max stops.
  const headerRoom = useSafeAreaInsets().top + headerHeight;
  const form = useMobileTopUpForm();
  // One state for both sheets, so they can't be open together. Undefined means that both are
  // closed.
  const [sheet, setSheet] = useState<"amount" | "operator">();
  // `mode` and `operator` are derived by the hook, not plain state: the mode falls back to
  // "pinless" when codes are not on offer, and without a code the operator follows from the phone
  // number.
  const { catalogue, mode, phone, operator, amount, way, errors } = form;
  // Until the catalogue is there, the empty lists let the sheets map over nothing, and the missing
  // `pin_enabled` hides the switch between the modes.
  const { operators = [], predefined_amount = [], pin_enabled } = catalogue.data ?? {};

  function goOn() {
    // The order matters: check() also turns on the phone field's error, so it runs last, once
    // there is an operator and a way to pay. The button is disabled without those two, and the
    // test here narrows their types for the calls below.
    if (!operator || !way || !form.check()) return;
    // The amount goes through toAmount, as it does in check(), so the next screen gets the value
    // that was tested and not the raw text. `phoneNumber` is left out for a code even if a number
    // was typed before the switch, because TopUpConfirmScreen picks the kind of purchase by
    // whether there is a number.
    navigation.navigate("TopUpConfirmScreen", {
      cardPayment: cardOf(way),
      onlinePayment: providerOf(way),
      phoneOperator: operator,
      param: {
        payment_gateway: paymentOptionOf(way),
        amount: String(toAmount(amount)),
        isPin: mode === "pin",
        phoneNumber: mode === "pin" ? undefined : phone,
      },
    });
  }

  // A load error takes the place of the spinner, and both go once there is data. The operator
  // sheet deals in titles, so the chosen title is looked up in the list again to get the whole
  // operator; of two with the same title the first would be taken.
  return (
    <View className="flex-1 bg-background">
      <View className="absolute inset-x-0 top-0" style={{ height: width / 2 }}>
        <Image source={Images.MOBILE_TOP_UP_COVER} contentFit="cover" className="size-full" />
      </View>
      {/* It ends below the way back, which would cover the heading. */}
      <FormPage
        style={{ marginTop: headerRoom }}
        contentContainerStyle={{ paddingTop: Math.max(0, width / 2 - 16 - headerRoom) }}
      >
        <View className="gap-4 rounded-t-2xl bg-background p-4">
          <View className="flex-row items-center justify-between">
            <TextProximaSoft
              role="heading"
              code="mobile_top_up"
              fontSize={18}
              className="font-bold"
            />
            <TouchableOpacity
              role="link"
              className="min-h-11 flex-row items-center gap-1.5"
              onPress={() => navigation.navigate("TransactionTopUpListingScreen")}
            >
              <Icon set="Ionicons" name="time-outline" size={18} className="text-info" />
              <TextProximaSoft code="history" className="text-info" />
            </TouchableOpacity>
          </View>
          {catalogue.error ? (
            <View className="-mx-4">
              <LoadError isInline error={catalogue.error} onRetry={() => void catalogue.reload()} />
            </View>
          ) : (
            !catalogue.data && <Spinner className="h-12" />
          )}
          {pin_enabled && (
            <Segments label="top_up" options={modes} value={mode} onChange={form.setMode} />
          )}
          {mode === "pin" ? (
            <FormField label="mobile_operator">
              <OperatorField operator={operator} onPress={() => setSheet("operator")} />
            </FormField>
          ) : (
            <FormField label="phone_number" error={errors.phone}>
              <CambodianPhoneField
                hasContacts
                value={phone}
                onChange={form.setPhone}
                iconLeft={
                  operator ? (
                    <RoundPicture image={operator.logo} size={28} />
                  ) : (
                    <Icon
                      set="Ionicons"
                      name="call-outline"
                      size={20}
                      className="text-muted-foreground"
                    />
                  )
                }
              />
            </FormField>
          )}
          <FormField label="amount" error={errors.amount}>
            <MoneyField
              value={amount}
              onChange={form.setAmount}
              right={
                <IconButton
                  set="Ionicons"
                  icon="chevron-down"
                  label="top_up_amount"
                  size={18}
                  className="-ml-3"
                  onPress={() => setSheet("amount")}
                />
              }
            />
          </FormField>
          <PaymentSection
            value={way}
            onChange={form.setWay}
            cards={catalogue.data?.cards}
            providers={catalogue.data?.payments}
            pause={300}
            onAddElsewhere={() =>
              navigation.navigate("PaymentMethodHomeScreen", { isAddNewCard: true })
            }
          />
        </View>
      </FormPage>
      <BottomBar>
        <Button title="top_up" tone="brand" disabled={!operator || !way} onPress={goOn} />
      </BottomBar>

      <OptionSheet
        open={sheet === "amount"}
        title="top_up_amount"
        options={predefined_amount.map((value) => ({ value, label: `$${value}` }))}
        value={String(toAmount(amount))}
        onSelect={form.setAmount}
        onClose={() => setSheet(undefined)}
      />
      <OptionSheet
        open={sheet === "operator"}
        title="select_operator"
        options={operators.map(({ title, logo }) => ({
          value: title,
          label: title,
          icon: <RoundPicture image={logo} size={28} />,
        }))}
        value={operator?.title}
        onSelect={(title) => form.setPinOperator(operators.find((one) => one.title === title))}
        onClose={() => setSheet(undefined)}
      />
    </View>
  );
}

/**
 * Looks like a field but only opens the operator sheet through `onPress`. It holds no choice of
 * its own: it shows the operator that it is given, or the prompt while there is none.
 */
const OperatorField = ({ operator, onPress }: { operator?: PhoneOperator; onPress(): void }) => (
  <TouchableOpacity
    role="button"
    className="h-[50px] flex-row items-center gap-3 rounded-md border border-border bg-input px-4"
    onPress={onPress}
  >
    {operator && <RoundPicture image={operator.logo} size={28} />}
    {operator ? (
      <TextProximaSoft className="flex-1 capitalize">{operator.title}</TextProximaSoft>
    ) : (
      <TextProximaSoft code="select_operator" className="flex-1 text-muted-foreground" />
    )}
    <Icon set="Ionicons" name="chevron-down" size={18} className="text-muted-foreground" />
  </TouchableOpacity>
);
