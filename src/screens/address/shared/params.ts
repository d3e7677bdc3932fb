import type { DeliveryAddress, DeliveryLocation } from "@/core/store/records";
import type { LoosePoint } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import type { LocationType } from "@/screens/address/shared/taxiStops/TaxiStopApi";

import type { FoundAddress } from "./PlaceApi";

export interface LocationPickerParams {
  onSelect?(location: DeliveryLocation): void;
  /** Called when the picker has closed, with nothing when the person left without a choice. */
  onBack?(location?: DeliveryLocation): void;
  /** Where maps open. */
  initialAddress?: LoosePoint;
  allowsAddingNew?: boolean;
  allowsSearching?: boolean;
  allowsSelectingCurrentLocation?: boolean;
  allowsSelectingOnMap?: boolean;
  isShowTaxiStands?: boolean;
  /** "taxi" shows where taxis pick people up. */
  service?: string;
  /** The kind of taxi point that the map is for. */
  selectFor?: LocationType;
}

interface MapOptions extends Pick<
  LocationPickerParams,
  "isShowTaxiStands" | "service" | "selectFor"
> {
  /** Where the map opens. */
  coordinates?: LoosePoint;
  title?: string;
}

interface PinnedAnswer {
  coordinates?: Coordinate;
  reversedAddress: FoundAddress;
}

type EditorMode =
  | {
      type: "add_new";
      address?: undefined;
      onCallback?(answer: { address: DeliveryAddress }): void;
    }
  | {
      type: "edit";
      address: DeliveryAddress;
      onCallback?(answer: PinnedAnswer & { address: DeliveryAddress }): void;
    }
  | { type: "select"; address?: DeliveryLocation; onCallback?(answer: PinnedAnswer): void };

export type AddressEditorParams = MapOptions & EditorMode;

export type ParamsOf<Type extends EditorMode["type"]> = Extract<
  AddressEditorParams,
  { type: Type }
>;

export interface MapPickerParams {
  coordinates?: LoosePoint;
  onSelect?(answer: { coordinates?: Coordinate; address: FoundAddress }): void;
}
