/*
 * Shows an item in a sheet with its picture, name and description, and a button that leads guests
 * on to sign in. The parent owns the item, and by setting or clearing it opens or closes the
 * sheet.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Sheet } from "@/components/overlays/Sheet";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import type { ItemRecord } from "@/core/store/records";
import { AppUtils } from "@/core/utils/AppUtils";

interface Props {
  /** The sheet is open while there is one. */
  item?: ItemRecord;
  onRequestClose(): void;
  onLearnMorePress(): void;
}

/** An item as guests see it, who must sign in to order. */
export function StoreItemPreviewModal({ item, onRequestClose, onLearnMorePress }: Props) {
  const { locale } = useLocale();
  const width = useContentWidth();
  // Falls back to the English field, so "name" uses name_en. It also runs for the sheet's label
  // while no item is set, hence the optional access.
  const textOf = (field: "name" | "description") =>
    AppUtils.getLocaleField(item, field, locale, item?.[`${field}_en`]);
  // The picture is as high as it is wide up to 400: a width of 360 gives 360, and 700 gives 400.
  // Until it has loaded, a version 200 wide stands in, the same width the item grid asks for.
  return (
    <Sheet open={!!item} label={textOf("name")} onClose={onRequestClose}>
      {item && (
        <View className="self-center" style={{ width }}>
          <NetworkFastImage
            source={{ uri: item.image, width }}
            loadingSource={{ uri: item.image, width: 200 }}
            contentFit="cover"
            style={{ width, height: Math.min(width, 400) }}
          />
          <View className="gap-[15px] p-5">
            <TextProximaSoft role="heading" fontSize={18} className="font-medium">
              {textOf("name")}
            </TextProximaSoft>
            {!!textOf("description") && <TextProximaSoft>{textOf("description")}</TextProximaSoft>}
            <Button
              tone="brand"
              icon="arrow-forward"
              title="sign_in_to_order_now"
              labelStyle={{ textTransform: "uppercase" }}
              className="self-end px-6"
              onPress={() => {
                // Closing comes first, so the parent's item is cleared before it navigates;
                // otherwise the sheet would still be open on the way back.
                onRequestClose();
                onLearnMorePress();
              }}
            />
          </View>
        </View>
      )}
    </Sheet>
  );
}
