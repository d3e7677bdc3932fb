/*
 * Turns a full-screen map into a promise. `onOpen` stores a question together with the promise's
 * resolver, and `StopPicker` is shown until the question is answered by the confirm button, the
 * back button or the system's back press. Inside the picker, `useSnappingPin` turns drags and
 * pressed stops into `point`, whose address is looked up for display. The question lives both in a
 * ref, for answering at once, and in state, for rendering; `ask` is the one place that changes
 * them, and must stay so.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { type Ref, useImperativeHandle, useRef, useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { CircleBackButton } from "@/components/map/CircleBackButton";
import { useCustomMapStyle } from "@/components/map/useCustomMapStyle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";
import type { Coordinate } from "@/platform/location";
import type { MapHandle } from "@/platform/map/types";
import { useBackPress } from "@/platform/useBackPress";
import { CentrePinMap } from "@/screens/address/shared/CentrePinMap";
import { PlaceApi } from "@/screens/address/shared/PlaceApi";
import type { LocationType } from "@/screens/address/shared/taxiStops/TaxiStopApi";

import { ServiceArea } from "./ServiceArea";
import { useSnappingPin } from "./useSnappingPin";

export interface SuggestionHandle {
  /** Resolves with the confirmed point, or with nothing when the person goes back. */
  onOpen(end: LocationType, nearestLocation: Coordinate): Promise<Coordinate | undefined>;
}

interface Question {
  end: LocationType;
  start: Coordinate;
  /**
   * The promise's own resolver. Calls after the first have no effect, which `ask` relies on.
   */
  answer(point?: Coordinate): void;
}

/** Lets the person settle an end of the ride on one of the stops of its service area. */
export function TaxiHomeSuggestLocationModal({ ref }: { ref: Ref<SuggestionHandle> }) {
  const [question, setQuestion] = useState<Question>();
  // State would still hold the old question if `onOpen` came twice before a render; the ref
  // already has the new one.
  const current = useRef<Question>(undefined);

  // Answers the question before with nothing, so its caller isn't left waiting for ever. Without
  // an argument it closes the picker.
  const ask = (next?: Question) => {
    current.current?.answer();
    current.current = next;
    setQuestion(next);
  };
  useImperativeHandle(ref, () => ({
    onOpen: (end, start) => new Promise((answer) => ask({ end, start, answer })),
  }));

  useBackPress(Boolean(question), () => ask());
  if (!question) return null;
  return (
    <StopPicker
      key={question.end}
      {...question}
      answer={(point) => {
        // The point must come first: `ask` answers the same question again with nothing, and a
        // promise keeps its first answer. In the other order the choice would be lost.
        question.answer(point);
        ask();
      }}
    />
  );
}

const addressQuery = (point: Coordinate) =>
  queryOptions({
    queryKey: ["taxi-stop-address", point.latitude, point.longitude],
    // A query may not resolve with undefined, so a point without an address gives null. The signal
    // lets a lookup that is no longer needed be cancelled.
    queryFn: async ({ signal }) => (await PlaceApi.reverseGeoCoding(point, { signal })) ?? null,
  });

function StopPicker({ end, start, answer }: Question) {
  const { top, bottom } = useSafeAreaInsets();
  const customMapStyle = useCustomMapStyle();
  const map = useRef<MapHandle>(null);
  // Begins at the suggested stop, so it can be confirmed without touching the map. Later values
  // come from `onPlace`: the nearest stop where there is one, otherwise the point itself.
  const [point, setPoint] = useState(start);
  const pin = useSnappingPin(map, { locationType: end, onPlace: setPoint });
  // For reading only: the answer carries coordinates, so confirming doesn't wait for this text.
  const { data: address } = useQuery(addressQuery(point));

  // While the pin settles, `point` is still the former place. The card therefore shows the prompt
  // instead of that place's address, and the button shows its loading state.
  return (
    <View className="absolute inset-0 bg-background" aria-modal>
      <CentrePinMap
        ref={map}
        initialCamera={{ center: start, zoom: 17 }}
        customMapStyle={customMapStyle}
        {...pin.handlers}
      >
        <ServiceArea
          area={pin.area}
          onPressStop={(stop) => void pin.put(stop, { keepsZoom: true })}
        />
      </CentrePinMap>
      <View
        className="absolute inset-x-2.5 gap-2"
        style={{ top: top + 8 }}
        pointerEvents="box-none"
      >
        <CircleBackButton onPress={() => answer()} />
        <View
          className="rounded-lg border border-border bg-background/90 p-3"
          style={StyleHelper.shadow(3)}
        >
          <TextProximaSoft
            role="heading"
            code={end === "pickUp" ? "pick_up" : "drop_off_taxi"}
            className="font-bold"
          />
          {address && !pin.isSettling ? (
            <TextProximaSoft numberOfLines={4}>{address.formatted_address}</TextProximaSoft>
          ) : (
            <TextProximaSoft code="select_address" className="text-muted-foreground" />
          )}
        </View>
      </View>
      <Button
        title={end === "pickUp" ? "confirm_pickup" : "confirm_destination"}
        tone="brand"
        loading={pin.isSettling}
        className="absolute inset-x-2.5"
        style={{ bottom: bottom + 10 }}
        onPress={() => answer(point)}
      />
    </View>
  );
}
