/*
 * Lists the ways to pay in one sheet: cash, saved cards with a row to add another, banners,
 * gateways and the wallet. The outer component handles only visibility and closing, while the
 * content inside receives the lists, flags and callbacks from the opener. No choice is stored
 * here: a press is reported through a callback, and the chosen card comes back as cardValue. Only
 * the wallet row asks for data of its own, the balance.
 */
import { type ReactElement } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { CheckBox } from "@/components/fields/CheckBox";
import { ListRow } from "@/components/lists/ListRow";
import { LoadError } from "@/components/lists/LoadError";
import { Sheet } from "@/components/overlays/Sheet";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { Payments } from "@/core/AppConstants";
import { useTranslate } from "@/core/i18n/useTranslate";
import { isSet } from "@/core/utils/flags";
import { type Id, sameId } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import { useQueryCurrentBalance } from "../walletBalance";
import { CheckoutBanners } from "./CheckoutBanners";
import { CardTexts, ProviderTexts } from "./MethodTexts";

interface Props {
  visible: boolean;
  cardOptions?: PaymentCard[];
  /** The saved method that is chosen now. */
  cardValue?: PaymentCard | null;
  onlinePaymentOptions?: PaymentProvider[];
  /**
   * The two hide flags show their sections when left out, while the two isSupport flags hide
   * theirs. Hiding cards also takes away the row that adds one.
   */
  hideCardPayment?: boolean;
  hideOnlinePayment?: boolean;
  isSupportCash?: boolean;
  isSupportWallet?: boolean;
  /** Why the saved methods and the gateways are missing. */
  error?: Error | null;
  onRetry?(): void;
  /** Where and for which service banners are asked for. */
  address?: Coordinate;
  bannerServiceId?: Id;
  onRequestClose?(): void;
  onCardPress?(card: PaymentCard): void;
  onOnlinePaymentPress?(provider: PaymentProvider): void;
  onSelectedCash?(): void;
  onApplyWalletPress?(): void;
  /**
   * Runs in the same press as onRequestClose, right after it. An opener that shows another sheet
   * next has to do the waiting itself, as WayToPaySheets does with its pause.
   */
  onAddCardPress?(): void;
  /** The card terms, which the sheet leaves to its opener. */
  termNavigation?(): void;
}

/** The sheet in which a way to pay is chosen. Each choice closes it first. */
export function SelectOnlinePaymentOption({ visible, onRequestClose, ...props }: Props) {
  const translate = useTranslate();
  const close = () => onRequestClose?.();
  return (
    <Sheet open={visible} label={translate("payment_method")} onClose={close}>
      <Choices {...props} close={close} />
    </Sheet>
  );
}

/**
 * A callback that the opener may have left out. A press then still closes the sheet and reports
 * nothing.
 */
type Report = (() => void) | undefined;

/**
 * The empty-array defaults let the sheet open before the lists are there. They replace undefined
 * only, so a null list would fail at filter or map.
 */
function Choices({
  close,
  cardOptions = [],
  cardValue,
  onlinePaymentOptions = [],
  hideCardPayment,
  hideOnlinePayment,
  isSupportCash,
  isSupportWallet,
  error,
  onRetry,
  address,
  bannerServiceId,
  onCardPress,
  onOnlinePaymentPress,
  onSelectedCash,
  onApplyWalletPress,
  onAddCardPress,
  termNavigation,
}: Omit<Props, "visible" | "onRequestClose"> & { close(): void }) {
  // Builds a press handler at render time: choose(onSelectedCash) does nothing until the row is
  // pressed, then calls close and onSelectedCash in that order. Reversed, a callback that makes
  // the sheet visible again would be undone by the close that follows.
  const choose = (report: Report) => () => {
    close();
    report?.();
  };
  // The gateway whose value equals Payments.WechatPayValue gets no row. The others keep the order
  // in which they were given.
  const providers = onlinePaymentOptions.filter(({ value }) => value !== Payments.WechatPayValue);

  return (
    <View className="pb-10">
      <TextProximaSoft
        role="heading"
        code="payment_method"
        fontSize={20}
        className="px-4 pb-2 font-bold"
      />
      {isSupportCash && (
        <ListRow icon="cash-outline" title="cash" onPress={choose(onSelectedCash)} />
      )}
      {error && <LoadError isInline error={error} onRetry={() => onRetry?.()} />}
      {!hideCardPayment && (
        <>
          {cardOptions.map((card) => (
            <Choice
              key={card.id}
              isDisabled={isSet(card.disabled)}
              isChosen={sameId(card.id, cardValue?.id)}
              onPress={choose(() => onCardPress?.(card))}
            >
              <CardTexts
                card={card}
                right={
                  sameId(card.id, cardValue?.id) && (
                    <CheckBox round checked wrapperStyle={{ paddingBottom: 0 }} />
                  )
                }
              />
            </Choice>
          ))}
          <ListRow icon="add" title="add_bank_or_card" onPress={choose(onAddCardPress)} />
          {!cardOptions.length && <CardTerms onPress={termNavigation} />}
        </>
      )}
      <CheckoutBanners address={address} serviceId={bannerServiceId} onPress={close} />
      {!hideOnlinePayment && onlinePaymentOptions.length > 0 && (
        <>
          <TextProximaSoft
            role="heading"
            code="online_payment"
            fontSize={16}
            className="px-4 pt-4 pb-1 font-bold"
          />
          {providers.map((provider) => (
            <Choice
              key={provider.value}
              isDisabled={isSet(provider.disabled)}
              onPress={choose(() => onOnlinePaymentPress?.(provider))}
            >
              <ProviderTexts provider={provider} />
            </Choice>
          ))}
        </>
      )}
      {isSupportWallet && <WalletRow onPress={choose(onApplyWalletPress)} />}
    </View>
  );
}

/**
 * The pressable row around a card or a gateway. Gateways pass no isChosen, so aria-selected stays
 * undefined for them. A disabled row takes no press, so it neither closes the sheet nor reports
 * anything.
 */
const Choice = ({
  isDisabled,
  isChosen,
  onPress,
  children,
}: {
  isDisabled: boolean;
  isChosen?: boolean;
  onPress(): void;
  children: ReactElement;
}) => (
  <TouchableOpacity
    role="button"
    aria-selected={isChosen}
    disabled={isDisabled}
    className="min-h-14 justify-center px-4 py-2"
    onPress={onPress}
  >
    {children}
  </TouchableOpacity>
);

/**
 * Its onPress is not wrapped in choose, so the link alone does not close the sheet. The opener's
 * callback has to, as showTerms in WayToPaySheets does with onVisible(false).
 */
const CardTerms = ({ onPress }: { onPress: Report }) => (
  <TextProximaSoft fontSize="small" className="px-4 py-2 leading-relaxed text-muted-foreground">
    <TextProximaSoft code="msg_term_condition" />{" "}
    <TextProximaSoft
      role="link"
      code="terms_and_condition"
      className="text-info"
      onPress={onPress}
    />
  </TextProximaSoft>
);

function WalletRow({ onPress }: { onPress(): void }) {
  const translate = useTranslate();
  // The query lives in this row so that it is used only where the wallet is supported. Until a
  // balance has arrived the description shows 0.
  const { data } = useQueryCurrentBalance();
  return (
    <View className="mt-2 border-t border-border">
      <ListRow
        icon="wallet-outline"
        title="wallet"
        description={`${translate("balance")}: ${data?.balance ?? "0"}`}
        onPress={onPress}
      />
    </View>
  );
}
