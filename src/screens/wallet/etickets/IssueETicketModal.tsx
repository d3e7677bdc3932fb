/*
 * Shows one ticket large enough to scan: its number as a QR code, then the item, the shop and the
 * facts in rows. It keeps no state; the parent decides by `visible` and `ticket` what is shown and
 * clears them in `onRequestClose`. The modal is rendered even while no ticket is chosen, so its
 * contents have to cope with missing props.
 */
import { ScrollView, useWindowDimensions, View } from "react-native";
import { ZoomIn } from "react-native-reanimated";

import { Button } from "@/components/buttons/Button";
import { Image } from "@/components/layout/tinted";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { Images } from "@/components/pictures/Images";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { QrCode } from "@/components/pictures/QrCode";
import { LabelledRow } from "@/components/text/LabelledRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ETicket, OrderCompany, OrderDetailLine } from "@/screens/orders/shared/OrderDetail";

interface Props {
  visible: boolean;
  ticket?: ETicket;
  orderItem?: OrderDetailLine;
  /**
   * Without a company the picture is left out, and the name and location stay blank.
   */
  company?: OrderCompany | null;
  /**
   * Called by the Close button and by the modal's own way of closing, so the parent's work on
   * closing runs for both.
   */
  onRequestClose(): void;
}

/** One ticket, whose code the store scans. */
export function IssueETicketModal({
  visible,
  ticket = {},
  orderItem,
  company,
  onRequestClose,
}: Props) {
  const translate = useTranslate();
  // The QR code takes half the window's width, counted up to 500: a width of 390 gives 195, and
  // anything from 500 up gives 250.
  const { width } = useWindowDimensions();
  // The same text is scanned and printed in the first row, so staff can compare them. A missing
  // number becomes empty text, where String() alone would give "undefined"; a number 0 is kept.
  const number = String(ticket.ticket_no ?? "");
  // Each pair is a label code and its value, in the order of the rows. The label is also the row's
  // React key, so it must not occur twice.
  const facts = [
    ["ticket_no", number],
    ["valid_until", ticket.expired_date],
    ["item_price", `$ ${orderItem?.fSubTotal ?? ""}`],
  ] as const;
  return (
    <BackdropModal
      visible={visible}
      aria-label={translate("eticket")}
      entering={ZoomIn.duration(200)}
      className="p-5"
      onClose={onRequestClose}
    >
      {/* As bright as paper in every theme, for the scanner. */}
      <View className="max-h-full overflow-hidden rounded-2xl bg-white">
        <ScrollView bounces={false} contentContainerClassName="items-center gap-4 py-6">
          <QrCode
            value={number}
            size={Math.min(width, 500) / 2}
            logo={
              <View className="rounded-full bg-brand p-1.5">
                <Image source={Images.LOGO_SCOOTER} className="size-5" />
              </View>
            }
          />
          <TextProximaSoft fontSize={18} className="px-4 text-center font-bold text-black">
            {orderItem?.food_name}
          </TextProximaSoft>
          <View className="flex-row items-center gap-3 self-stretch bg-neutral-100 px-5 py-3">
            {!!company?.image && (
              <NetworkFastImage
                source={{ uri: company.image, width: 60 }}
                contentFit="contain"
                style={{ width: 60, height: 60 }}
              />
            )}
            <View className="flex-1">
              <TextProximaSoft className="font-bold text-black">{company?.name}</TextProximaSoft>
              <TextProximaSoft fontSize="small" className="text-neutral-500">
                {company?.location}
              </TextProximaSoft>
            </View>
          </View>
          <View className="gap-2 self-stretch px-5">
            {facts.map(([label, value]) => (
              <LabelledRow
                key={label}
                isStrong
                label={label}
                value={value}
                textClassName="text-black"
              />
            ))}
          </View>
          <Button
            title="close"
            tone="primary"
            className="min-w-40 bg-black"
            labelClassName="text-white"
            onPress={onRequestClose}
          />
        </ScrollView>
      </View>
    </BackdropModal>
  );
}
