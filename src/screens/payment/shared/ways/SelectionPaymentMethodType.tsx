/*
 * Offers the kinds of card or account that can be added and hands the pressed one to the matching
 * callback. The kinds come from the options prop or, without it, from the settings in the card
 * list's answer; both go through the same show function. A press closes the sheet first and
 * reaches the opener's handler after a pause.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { Sheet } from "@/components/overlays/Sheet";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PaymentCardList, PaymentMethodTypeOption } from "@/core/api/payments";
import { useDelay } from "@/core/hooks/useDelay";
import { useTranslate } from "@/core/i18n/useTranslate";
import { isSet } from "@/core/utils/flags";

import { type CardService, useCardListApi } from "./useCardListApi";

type Settings = PaymentCardList["settings"];

interface Props {
  visible: boolean;
  /** A translation key. */
  title?: string;
  /** What may be added, where the opener knows it already. */
  options?: Settings;
  service?: CardService;
  onClose?(): void;
  onAddAMKPress?(): void;
  onAddMpgsCardPress?(): void;
  onAddABAAccountPress?(): void;
  onAddABACoFPress?(): void;
  onAddCybersourceCardPress?(): void;
}

/** The sheet in which the person chooses what kind of card or account to add. */
export function SelectionPaymentMethodType({
  visible,
  title = "payment_methods",
  options,
  service,
  onClose,
  ...handlers
}: Props) {
  const translate = useTranslate();
  const delay = useDelay();
  // Maps the keys of the settings to the opener's handlers. A new kind needs an entry here,
  // because show leaves out any key that this table lacks.
  const byKind: Record<string, (() => void) | undefined> = {
    amk: handlers.onAddAMKPress,
    mpgs: handlers.onAddMpgsCardPress,
    aof: handlers.onAddABAAccountPress,
    cof: handlers.onAddABACoFPress,
    cybersource: handlers.onAddCybersourceCardPress,
  };

  // For "amk" this calls onClose, waits 700 milliseconds and then calls onAddAMKPress. The wait
  // leaves the closing sheet time to go before the handler opens something else.
  const handleOptionPress = async (kind: string) => {
    onClose?.();
    await delay(700);
    byKind[kind]?.();
  };
  // Keeps the order of the settings object. An entry is drawn only if it exists, its status is set
  // and byKind knows its key; undefined settings give an empty list.
  const show = (settings: Settings) =>
    Object.entries(settings ?? {}).map(
      ([kind, option]) =>
        option &&
        isSet(option.status) &&
        kind in byKind && (
          <Kind key={kind} option={option} onPress={() => void handleOptionPress(kind)} />
        ),
    );

  return (
    <Sheet open={visible} label={translate(title)} onClose={() => onClose?.()}>
      <SheetTitle title={title} />
      {options ? show(options) : <Fetched service={service} show={show} />}
    </Sheet>
  );
}

/**
 * A component of its own so that the card list is asked for only when the opener gave no options.
 * A hook in the parent would run in both cases.
 */
function Fetched({
  service,
  show,
}: {
  service?: CardService;
  show(settings: Settings): React.ReactNode;
}) {
  const { data, error, refetch } = useCardListApi({ service });
  // Data is checked before the error, so kinds that were loaded once stay on show when a later
  // refetch fails.
  if (data) return show(data.settings);
  return error ? (
    <LoadError error={error} onRetry={() => void refetch()} />
  ) : (
    <Spinner className="m-6" />
  );
}

const Kind = ({ option, onPress }: { option: PaymentMethodTypeOption; onPress(): void }) => (
  <TouchableOpacity
    role="button"
    className="min-h-16 flex-row items-center gap-3 px-4 py-2"
    onPress={onPress}
  >
    <View className="min-w-0 flex-1">
      <TextProximaSoft fontSize="big" className="font-bold">
        {option.label}
      </TextProximaSoft>
      {option.description && (
        <TextProximaSoft fontSize="small" className="text-muted-foreground">
          {option.description}
        </TextProximaSoft>
      )}
    </View>
    {option.icon && (
      <NetworkFastImage
        source={{ uri: option.icon, width: 50 }}
        contentFit="contain"
        style={{ width: 50, height: 36 }}
      />
    )}
  </TouchableOpacity>
);
