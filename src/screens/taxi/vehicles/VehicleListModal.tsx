/*
 * Lists vehicles in a sheet to look at, not to choose from: the rows take no press, and the only
 * action is to close. Whether the sheet is open belongs to the parent, which passes it in and is
 * told when the person wants to leave. Each row joins picture, translated name and, where known,
 * the number of seats with an optional fare.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { ListRow } from "@/components/lists/ListRow";
import { Sheet } from "@/components/overlays/Sheet";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextTranslator } from "@/components/text/TextTranslator";
import type { TaxiVehicle } from "@/core/store/taxi";

import { Fare } from "./Fare";

interface Props {
  visible: boolean;
  /**
   * Ids must differ within the list, as they are the keys of the rows. An empty list leaves the
   * sheet with its heading and button.
   */
  vehicle: TaxiVehicle[];
  /**
   * Without it the heading is left out.
   */
  title?: string;
  description?: string;
  /**
   * When false, the right side of the rows stays empty, even if the vehicles carry price data.
   */
  hasFare: boolean;
  /**
   * Called by the sheet itself and by the button; the parent has to turn visible off in answer.
   */
  onRequestClose(): void;
}

/** The vehicles of a group of which any may come. */
export const VehicleListModal = ({
  visible,
  vehicle,
  title = "",
  description,
  hasFare,
  onRequestClose,
}: Props) => (
  <Sheet open={visible} label={title} onClose={onRequestClose}>
    {!!title && <SheetTitle title={title} />}
    {!!description && (
      <TextProximaSoft className="px-4 pb-2 text-muted-foreground">{description}</TextProximaSoft>
    )}
    {vehicle.map((one) => (
      <ListRow
        key={one.id}
        title={
          <View className="flex-row items-center gap-3">
            <NetworkFastImage
              source={{ uri: one.icon_gray, width: 45 }}
              contentFit="contain"
              style={{ width: 45, height: 45 }}
            />
            <View>
              <TextTranslator item={one} prefix="name" defaultValue={one.name_en} />
              {!!one.detail?.max_passengers && (
                <View className="flex-row items-center gap-1">
                  <Icon
                    set="MaterialCommunityIcons"
                    name="seat-passenger"
                    size={14}
                    className="text-muted-foreground"
                  />
                  <TextProximaSoft
                    fontSize="small"
                    className="text-muted-foreground"
                  >{` x${one.detail.max_passengers}`}</TextProximaSoft>
                </View>
              )}
            </View>
          </View>
        }
        right={hasFare ? <Fare data={one.price_data} className="items-end" /> : undefined}
      />
    ))}
    <Button
      title="close"
      tone="secondary"
      size={48}
      className="mx-4 mt-2"
      onPress={onRequestClose}
    />
  </Sheet>
);
