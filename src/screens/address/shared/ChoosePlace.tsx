/*
 * Stands in for content that needs a delivery place, with a picture, a text and a button to the
 * location picker. The picker gets the setter of the delivery address as its `onSelect`, so a
 * choice goes straight there and this component has nothing to handle itself.
 */
import { useNavigation } from "@react-navigation/native";
import { Image } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { Images } from "@/components/pictures/Images";
import { TextI18n } from "@/components/text/TextI18n";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";

/** For whatever depends on where deliveries go, while nobody knows that. */
export function ChoosePlace({ title }: { title?: TranslationKey }) {
  const navigation = useNavigation();
  // Takes the name of the picker's param, so it can be passed on as it is.
  const { setDeliveryAddress: onSelect } = useDeliveryAddress();
  return (
    <EmptyState
      picture={<Image source={Images.MOBILE_LOCATION} className="size-36" resizeMode="contain" />}
      text={
        <>
          {title && (
            <>
              <TextI18n code={title} className="font-bold text-foreground" />
              {"\n"}
            </>
          )}
          <TextI18n code="please_select_location" />
        </>
      }
      action={{
        title: "select_location",
        onPress: () => navigation.navigate("SelectLocationScreen", { onSelect }),
      }}
    />
  );
}
