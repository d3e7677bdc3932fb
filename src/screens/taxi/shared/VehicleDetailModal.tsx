/*
 * Shows a sheet with a vehicle's picture, its name and its prices, read from the `detail` that
 * comes with the vehicle. Prices per kilometre can take several lines under one term, while each
 * other fee has a term of its own and is left out when it has no value. Nothing is fetched or
 * calculated here, and whether the sheet is open is up to the parent.
 */
import { Fragment, type PropsWithChildren } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Sheet } from "@/components/overlays/Sheet";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextTranslator } from "@/components/text/TextTranslator";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { TaxiVehicle } from "@/core/store/taxi";

interface Props {
  visible: boolean;
  /**
   * May be missing, for instance while the sheet is closed; the name, picture and prices then stay
   * empty.
   */
  vehicle?: TaxiVehicle | null;
  onRequestClose?(): void;
}

/**
 * The rule in the middle grows to fill what the name and the value leave free. Several children
 * stack on the right, as the lines per kilometre do.
 */
const Term = ({ name, children }: PropsWithChildren<{ name: TranslationKey }>) => (
  <View className="flex-row items-start gap-3">
    <TextProximaSoft code={name} fontSize={13} />
    <View className="mt-2.5 h-px grow bg-border" />
    <View className="items-end">{children}</View>
  </View>
);

/**
 * Each entry is both a field of `detail` and the translation key of its label, so a new one has to
 * exist in both. Their order here is the order on the sheet.
 */
const fees = ["min_fare", "base_fare", "platform_fee"] as const;

/** What a kind of vehicle costs, in the server's own words. */
export function VehicleDetailModal({ visible, vehicle, onRequestClose }: Props) {
  const translate = useTranslate();
  // Shared by the sheet and its button. It drops whatever arguments they pass, and does nothing
  // when the parent gave no handler.
  const close = () => onRequestClose?.();
  const { icon_gray, name_en, detail } = vehicle ?? {};
  // Anything but an array counts as no lines, so that `map` can't fail on it; the term itself is
  // still shown.
  const lines = Array.isArray(detail?.price_per_km) ? detail.price_per_km : [];
  return (
    <Sheet open={visible} label={translate("price_per_km")} onClose={close}>
      <View className="gap-3 px-6">
        <View className="items-center">
          <NetworkFastImage
            source={{ uri: icon_gray, width: 150 }}
            contentFit="contain"
            style={{ width: 150, height: 100 }}
          />
          <TextTranslator
            item={vehicle}
            prefix="name"
            defaultValue={name_en}
            fontSize={24}
            className="font-bold"
          />
        </View>
        <Term name="price_per_km">
          {lines.map((line) => (
            <TextProximaSoft key={line} fontSize={13}>
              {line}
            </TextProximaSoft>
          ))}
        </Term>
        {fees.map((fee) => (
          <Fragment key={fee}>
            {!!detail?.[fee] && (
              <Term name={fee}>
                <TextProximaSoft fontSize={13}>{detail[fee]}</TextProximaSoft>
              </Term>
            )}
          </Fragment>
        ))}
        <Paragraph code="driver_note_price" fontSize={13} className="py-2 text-center text-info" />
        <Button title="close" tone="brand" onPress={close} />
      </View>
    </Sheet>
  );
}
