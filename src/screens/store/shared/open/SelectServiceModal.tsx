import { View } from "react-native";

import { Sheet } from "@/components/overlays/Sheet";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { StoreRecord, StoreService } from "@/core/store/records";

import { StoreListItemWithCover } from "../card/StoreListItemWithCover";
import type { Favorites } from "../favorites/useFavorites";
import { ServiceRow } from "./ServiceRow";

interface Props {
  /** The sheet is open while there is one. */
  data?: StoreRecord;
  /** Of the list that the store is in. */
  favorites: Favorites;
  /** Also called before `onPress`. */
  onRequestClose(): void;
  onPress(store: StoreRecord, service: StoreService): void;
}

/** Asks under which of its services a store shall open. */
export function SelectServiceModal({ data, favorites, onRequestClose, onPress }: Props) {
  const translate = useTranslate();
  return (
    <Sheet open={!!data} label={translate("service")} onClose={onRequestClose}>
      {data && (
        <View className="gap-2 pt-9">
          <StoreListItemWithCover data={data} favorites={favorites} />
          {data.services?.map((service) => (
            <ServiceRow
              key={service.id}
              service={service}
              onPress={() => {
                onRequestClose();
                onPress(data, service);
              }}
            />
          ))}
        </View>
      )}
    </Sheet>
  );
}
