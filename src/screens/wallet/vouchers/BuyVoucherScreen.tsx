/*
 * Lays out the purchase of one voucher, while the state, the price and the requests belong to
 * useBuyVoucher. Below the voucher and, for a direct one, its account fields, the person picks a
 * fixed value or types an amount, then chooses a way to pay. Buy calls `form.buy`. When the hook
 * sets `checked`, a dialog names the account, the payment and the amount, and confirming it passes
 * the order kept in there to `form.purchase`.
 */
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { MoneyField } from "@/components/fields/MoneyField";
import { BottomBar } from "@/components/layout/BottomBar";
import { FormPage } from "@/components/layout/FormPage";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { formatPrice } from "@/core/utils/format";
import { PaymentSection } from "@/screens/payment/shared/ways/PaymentSection";
import { cardOf, providerOf } from "@/screens/payment/shared/ways/wayToPay";

import { DirectTopupField } from "./DirectTopupField";
import { DirectTopupModal } from "./DirectTopupModal";
import { HeaderImageBlur } from "./HeaderImageBlur";
import { useBuyVoucher } from "./useBuyVoucher";
import type { AccountValues } from "./VoucherApi";
import { VoucherTags } from "./VoucherTags";
import { VoucherTypeItem } from "./VoucherTypeItem";

/** "1234 (5)" for a player with a zone; else whatever names the account. */
const nameAccount = ({ userId, zoneId, ...others }: AccountValues = {}) =>
  [userId, zoneId && `(${zoneId})`, ...Object.values(others)].filter(Boolean).join(" ");

/** Sells one voucher. */
export default function BuyVoucherScreen(props: ScreenProps<"BuyVoucherScreen">) {
  const translate = useTranslate();
  // The hook decides between two ways of choosing a value. With `isTyped` the person types an
  // amount, and the hint names `min` and, if there is one, `max`; else `values` become a row of
  // items, and the one whose slug equals that of `form.value` is marked. While there is no price,
  // the total shows 0. Whether Buy can be pressed depends on `canBuy` alone, so a new condition
  // belongs in the hook.
  const form = useBuyVoucher(props);
  const { voucher, values, checked } = form;
  // The dialog is filled from this order and not from the fields, which may change behind it. An
  // order for userId "123456" and zoneId "7" is shown as "123456 (7)", even if another id has been
  // typed since. The payment is named by the card's mask, else by the provider's label, else as
  // the wallet. While nothing is checked both values fall back and the dialog is hidden.
  const { order, nickname = "" } = checked ?? {};

  return (
    <View className="flex-1 bg-background">
      <FormPage contentContainerClassName="pb-6">
        <HeaderImageBlur image={voucher.image} />
        <View className="gap-3 p-4">
          <TextProximaSoft role="heading" fontSize={20} className="font-bold">
            {voucher.name}
          </TextProximaSoft>
          {!!voucher.description && (
            <Paragraph className="text-muted-foreground">{voucher.description}</Paragraph>
          )}
          {!!voucher.is_direct && (
            <DirectTopupField
              fields={form.fields}
              value={form.account}
              onChange={form.setAccount}
            />
          )}
          <VoucherTags texts={voucher.badges} />
          <TextProximaSoft role="heading" fontSize={16} className="mt-2 font-bold capitalize">
            {`${translate("select")} ${voucher.category ?? ""}`}
          </TextProximaSoft>
        </View>
        {form.isTyped ? (
          <View className="gap-2 px-4">
            <MoneyField value={form.typed} min={form.min} max={form.max} onChange={form.setTyped} />
            <TextProximaSoft fontSize="small">
              {`${translate("from")} $${form.min}`}
              {form.max && `  ${translate("until")} $${form.max}`}
            </TextProximaSoft>
          </View>
        ) : (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerClassName="gap-2.5 px-4"
          >
            {values.map((item) => (
              <VoucherTypeItem
                key={item.slug}
                item={item}
                isChosen={item.slug === form.value?.slug}
                onPress={() => form.setValue(item)}
              />
            ))}
          </ScrollView>
        )}
        <View className="gap-4 p-4">
          <View className="flex-row justify-between py-2.5">
            <TextProximaSoft code="total" fontSize={16} className="font-bold" />
            <TextProximaSoft fontSize={16} className="font-bold">
              {`$ ${formatPrice(form.price ?? 0)}`}
            </TextProximaSoft>
          </View>
          <PaymentSection service="voucher" nextScreen="HomeScreen" {...form.payment} />
        </View>
      </FormPage>
      <BottomBar>
        <Button title="buy" tone="brand" disabled={!form.canBuy} onPress={() => void form.buy()} />
      </BottomBar>
      <LoadingModal visible={form.isBusy} />
      <DirectTopupModal
        visible={!!checked}
        info={{
          id: nameAccount(order?.request.fields),
          nickname,
          payment: cardOf(order?.way)?.mask ?? providerOf(order?.way)?.label ?? translate("wallet"),
          amount: `USD${order?.request.amount}`,
        }}
        onClose={form.forgetChecked}
        onConfirm={() => {
          // Clearing `checked` hides the dialog before the purchase begins. `order` is still at
          // hand afterwards, because this handler holds the value from its own render.
          form.forgetChecked();
          if (order) form.purchase(order);
        }}
      />
    </View>
  );
}
