/*
 * Lays out the vehicles of one group, with tabs above them when groups are booked. A group marked
 * random gets its description, a rotating picture and a link to the full list, since no single
 * vehicle is picked there; other groups get a row of tiles to choose from. Choices go up through
 * the callbacks and come back as props, so the only state kept here is whether the list is open.
 */
import { useRef, useState } from "react";
import { ScrollView, View } from "react-native";

import { SegmentTab } from "@/components/choices/SegmentTab";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { TaxiVehicle, TaxiVehicleGroup } from "@/core/store/taxi";
import { sameId } from "@/core/utils/sameId";

import { TaxiHomeAutoPlayVehicle } from "./TaxiHomeAutoPlayVehicle";
import { VehicleListModal } from "./VehicleListModal";
import { VehicleTile } from "./VehicleTile";

interface Props {
  vehicleGroup?: TaxiVehicleGroup[];
  selectedVehicleGroup?: TaxiVehicleGroup;
  selectedVehicle?: TaxiVehicle;
  onSelectedVehicleGroup(group: TaxiVehicleGroup): void;
  onSelectVehicle(vehicle: TaxiVehicle): void;
  showDetail(vehicle: TaxiVehicle): void;
  /** Groups are booked, so they have tabs. */
  isJustGoLayout: boolean;
  hasDropOff: boolean;
  isOutdated: boolean;
}

/** All tiles, if they fit; else part of the next one shows that there are more. */
function tileWidth(window: number, count: number) {
  // At a width of 390, three tiles get about 119 each.
  if (count === 3) return (window - 32) / 3;
  // Below 100 a tile doesn't shrink: at 390 a quarter would be 89.5, so four tiles take 400 and
  // the row scrolls.
  if (count === 4) return Math.max((window - 32) / 4, 100);
  // At 390 this gives about 104, which leaves a fourth tile partly in view. One or two tiles get
  // this width as well.
  return (window - 16) / 3.6;
}

export function TaxiHomeVehicles({
  vehicleGroup = [],
  selectedVehicleGroup: selected,
  selectedVehicle,
  onSelectedVehicleGroup,
  onSelectVehicle,
  showDetail,
  isJustGoLayout,
  hasDropOff,
  isOutdated,
}: Props) {
  const window = useContentWidth();
  const scroller = useRef<ScrollView>(null);
  const [isListed, setIsListed] = useState(false);
  // With tabs, a selection that isn't among the groups shows no vehicles; without tabs, the first
  // group shows whatever is selected.
  const shown = isJustGoLayout
    ? vehicleGroup.find(({ id }) => sameId(id, selected?.id))
    : vehicleGroup[0];
  const vehicles = shown?.vehicles ?? [];
  const width = tileWidth(window, vehicles.length);

  return (
    <View>
      {isJustGoLayout && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          className="grow-0 border-b border-border"
          contentContainerClassName="px-2"
          role="tablist"
        >
          {vehicleGroup.map((group) => (
            <SegmentTab
              key={group.id}
              label={group.title ?? ""}
              isActive={sameId(group.id, selected?.id)}
              className="px-3"
              onPress={() => onSelectedVehicleGroup(group)}
            />
          ))}
        </ScrollView>
      )}
      <View className="min-h-24 justify-center py-1.5">
        {selected?.random ? (
          <View className="flex-row items-center gap-3 px-4">
            <View className="min-w-0 flex-1 gap-1">
              <TextProximaSoft numberOfLines={2}>{selected.description}</TextProximaSoft>
              <TextProximaSoft
                role="button"
                code="see_vehicles"
                className="self-start py-1 font-bold text-info"
                onPress={() => setIsListed(true)}
              />
            </View>
            <TaxiHomeAutoPlayVehicle data={vehicles} hasFare={hasDropOff} />
          </View>
        ) : (
          <ScrollView
            ref={scroller}
            horizontal
            showsHorizontalScrollIndicator={false}
            role="radiogroup"
            contentContainerClassName="px-2"
          >
            {vehicles.map((vehicle, index) => (
              <VehicleTile
                key={vehicle.id}
                vehicle={vehicle}
                width={width}
                isSelected={sameId(vehicle.id, selectedVehicle?.id)}
                hasFare={hasDropOff}
                isOutdated={isOutdated}
                onDetail={() => showDetail(vehicle)}
                onPress={() => {
                  onSelectVehicle(vehicle);
                  // Brings the pressed tile to the middle, where 8 allows for the padding at the
                  // start of the row. At a width of 390 with five tiles, index 2 scrolls to about
                  // 73.
                  const middle = (index + 0.5) * width + 8 - window / 2;
                  // The first tiles would give a negative offset, so they stay at the start.
                  scroller.current?.scrollTo({ x: Math.max(0, middle), animated: true });
                }}
              />
            ))}
          </ScrollView>
        )}
      </View>
      <VehicleListModal
        visible={isListed}
        vehicle={vehicles}
        title={selected?.title}
        description={selected?.description}
        hasFare={hasDropOff}
        onRequestClose={() => setIsListed(false)}
      />
    </View>
  );
}
