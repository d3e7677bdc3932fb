/*
 * Shows an offer with its stock and price in a sheet, and under it the companies to choose from.
 * It keeps no state: useStoreChoice supplies visible, onClose and onSelected, and a press merely
 * reports the company. Closing the sheet and opening the next screen are up to that hook.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetHeader } from "@/components/overlays/SheetHeader";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { CouponReward, RedeemCompany } from "@/core/api/rewards";
import { useTranslate } from "@/core/i18n/useTranslate";

import { PointsPill } from "../parts/PointsPill";

interface Props {
  visible: boolean;
  onClose(): void;
  /**
   * Becomes the text of the tag and changes nothing else in the sheet.
   */
  kind: "coupon" | "items";
  /**
   * Just the fields that the header draws, so a coupon fits as it is and an item only needs its
   * price added as point.
   */
  data: Pick<CouponReward, "name" | "description" | "image" | "point" | "current_stock">;
  /**
   * Listed in the given order with company_id as the key, so no id may occur twice.
   */
  companies: RedeemCompany[];
  /**
   * Gets the whole company, because the detail screen takes it as a parameter.
   */
  onSelected(company: RedeemCompany): void;
}

/** Asks at which company an offer is to be collected. */
export function SelectRedeemStoreModal({
  visible,
  onClose,
  kind,
  data: { name, description, image, point, current_stock },
  companies,
  onSelected,
}: Props) {
  // The sheet's label takes a finished text, so it is translated here; the heading below looks up
  // the same key by itself.
  const translate = useTranslate();
  return (
    <Sheet open={visible} onClose={onClose} label={translate("redeem_from")}>
      <SheetHeader className="items-start gap-3">
        <View className="flex-1 gap-2">
          <TextProximaSoft role="heading" fontSize={18} className="font-bold">
            {name}
          </TextProximaSoft>
          {description && (
            <TextProximaSoft className="text-muted-foreground">{description}</TextProximaSoft>
          )}
          <View className="flex-row flex-wrap items-center gap-2">
            <Tag text={kind} />
            <Stock count={current_stock} />
            <PointsPill point={point} />
          </View>
        </View>
        <NetworkFastImage
          source={{ uri: image, width: 80 }}
          contentFit="cover"
          style={{ width: 80, height: 80, borderRadius: 12 }}
        />
      </SheetHeader>
      <View className="gap-4 px-4 pt-4">
        <TextProximaSoft role="heading" code="redeem_from" fontSize={16} className="font-bold" />
        {companies.map((company) => {
          // The stock may come as text, so it is made a number first: "0" disables and dims the
          // row, "3" leaves it open to a press.
          const isSoldOut = Number(company.current_stock) <= 0;
          return (
            <TouchableOpacity
              key={company.company_id}
              role="button"
              disabled={isSoldOut}
              className="flex-row items-center gap-3 rounded-xl border border-border p-3"
              style={isSoldOut && { opacity: 0.45 }}
              onPress={() => onSelected(company)}
            >
              <View className="flex-1 gap-1">
                <TextProximaSoft className="font-bold">{company.company_name}</TextProximaSoft>
                <TextProximaSoft fontSize={13} className="text-muted-foreground">
                  {company.address}
                </TextProximaSoft>
                <Stock count={company.current_stock} />
              </View>
              <NetworkFastImage
                source={{ uri: company.logo, width: 48 }}
                contentFit="cover"
                style={{ width: 48, height: 48, borderRadius: 24 }}
              />
            </TouchableOpacity>
          );
        })}
      </View>
    </Sheet>
  );
}

/**
 * Serves the offer as a whole and each company; a missing count reads as 0.
 */
const Stock = ({ count }: { count?: number | string | null }) => (
  <TextProximaSoft fontSize={13}>
    {count ?? 0} <TextProximaSoft code="in_stock" />
  </TextProximaSoft>
);
