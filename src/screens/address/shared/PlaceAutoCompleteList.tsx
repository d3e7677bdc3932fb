/*
 * Searches for places as the text changes and hands the chosen one to onPress with its position.
 * The query is disabled, so it waits for an effect that refetches it after a pause in typing. A
 * tap, or a lone find whose position is known, goes through one mutation, which asks for details
 * only when the suggestion has no position. Failures of the search and of the details show in the
 * footer, each with its own retry.
 */
import { queryOptions, useMutation, useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import { FlatList, Keyboard, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { EmptyState } from "@/components/lists/EmptyState";
import { LoadError } from "@/components/lists/LoadError";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useUserInfo } from "@/core/user/useUserInfo";
import { minute } from "@/core/utils/durations";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";

import { PlaceApi, type PlaceSuggestion } from "./PlaceApi";

/** A place that was searched for, ready to become a delivery address. */
export interface SearchedPlace extends Coordinate {
  address: string;
  /** Its street or building, for the note to the driver. */
  landmark?: string;
  /** Its name. */
  address_type: string;
}

interface Props {
  searchValue: string;
  minLength?: number;
  /** Near which to search. */
  location?: Coordinate;
  onPress(place: SearchedPlace): void;
}

/**
 * The wait starts anew with each change of the text, so the service is asked once per pause and
 * not once per keystroke.
 */
const pauseMs = 800;

const suggestionsQuery = (input: string, near: Coordinate | undefined, isGuest: boolean) =>
  queryOptions({
    queryKey: ["queryPlaceAutoComplete", input, JSON.stringify(near)],
    // Passing the signal on lets the library cancel a request whose query is no longer in use.
    queryFn: ({ signal }) => PlaceApi.autoComplete({ input, location: near }, { signal, isGuest }),
    gcTime: minute,
  });

/** What the search field above it finds. A single find that needs no further question is taken at once. */
export function PlaceAutoCompleteList({ searchValue, minLength = 3, location, onPress }: Props) {
  const isGuest = !useUserInfo();
  // The text whose lone find was already taken without a tap. Once it equals searchValue the find
  // is listed as a normal row, so it can be tapped when the person comes back to the results.
  const [takenFor, setTakenFor] = useState<string>();
  // A map may move on under the list, whose places stay those near the point of the last keystroke.
  const [typed, setTyped] = useState({ searchValue, location });
  // React renders again at once when state is set here, before the list is drawn with the old
  // point. The comparison ends the loop, as both texts are equal the next time.
  if (typed.searchValue !== searchValue) setTyped({ searchValue, location });
  const suggestions = useQuery({
    ...suggestionsQuery(searchValue, typed.location, isGuest),
    enabled: false,
  });
  const detail = useMutation({
    mutationKey: ["mutatePlaceDetail"],
    mutationFn: (suggestion: PlaceSuggestion) => findPlace(suggestion, isGuest),
  });

  // Callbacks given to mutate run only for the latest call and while the list is mounted, so of
  // two quick taps just the second place is reported. The keyboard closes after a failure too.
  const pick = (suggestion: PlaceSuggestion) =>
    detail.mutate(suggestion, { onSuccess: onPress, onSettled: () => Keyboard.dismiss() });

  // An effect event reads the current props and query without being a dependency, so a render with
  // the same text doesn't restart the timer.
  const search = useEffectEvent(async (signal: AbortSignal) => {
    const { data = [] } = await suggestions.refetch();
    // Checked after the wait, because the text may have changed or the list may have gone while
    // the answer was on its way. An outdated find must not be taken.
    if (signal.aborted || !isLone(data)) return;
    setTakenFor(searchValue);
    pick(data[0]!);
  });

  useEffect(() => {
    if (!searchValue || searchValue.length < minLength) return;
    const typing = new AbortController();
    const timer = setTimeout(() => void search(typing.signal), pauseMs);
    return () => {
      clearTimeout(timer);
      typing.abort();
    };
  }, [searchValue, minLength]);

  const { data = [], error, isFetching, isPending } = suggestions;
  // Hides a lone find until it is marked as taken, so its row doesn't flash up just before
  // onPress. Two finds, or one without a position, are listed as soon as they arrive.
  const isAboutToBeTaken = isLone(data) && takenFor !== searchValue;

  return (
    <FlatList
      data={isAboutToBeTaken ? [] : data}
      keyExtractor={({ place_id }) => place_id}
      keyboardShouldPersistTaps="handled"
      // The keyboard would cover the last suggestions.
      keyboardDismissMode="on-drag"
      renderItem={({ item }) => <SuggestionRow suggestion={item} onPress={() => pick(item)} />}
      ItemSeparatorComponent={() => <View className="ml-[50px] h-px bg-border" />}
      ListEmptyComponent={suggestions.data?.length === 0 ? <EmptyState text="no_data" /> : null}
      ListFooterComponent={
        <>
          {(isPending || isFetching || detail.isPending) && <Spinner className="py-4" />}
          {error && !isFetching && (
            <LoadError error={error} onRetry={() => void suggestions.refetch()} />
          )}
          {detail.error && (
            <LoadError isInline error={detail.error} onRetry={() => pick(detail.variables)} />
          )}
        </>
      }
    />
  );
}

/**
 * Several finds need a choice, and one without a position needs another request, so both wait for
 * a tap.
 */
const isLone = (data: PlaceSuggestion[]) => data.length === 1 && Boolean(pointOf(data[0]));

async function findPlace(suggestion: PlaceSuggestion, isGuest: boolean): Promise<SearchedPlace> {
  const { place_id, name, address, description } = suggestion;
  const point = pointOf(suggestion);
  // A known position saves the request for details. The result then has no landmark, and a missing
  // name becomes "".
  if (point) return { ...point, address, address_type: name ?? "" };

  const place = await PlaceApi.getPalceDetail(place_id, { isGuest });
  // Only the first component counts. "12A" has three characters, so the description replaces it,
  // while "Street 278" has ten and stays. Without components the landmark is undefined.
  const part = place.address_components?.[0]?.short_name;
  return {
    address: place.formatted_address,
    // A bare house number tells a driver nothing.
    landmark: part && part.length < 5 ? description : part,
    ...place.point,
    address_type: place.name ?? "",
  };
}

/**
 * The description isn't drawn, as it serves only findPlace. The list binds the suggestion into
 * onPress, so the row passes nothing back.
 */
const SuggestionRow = ({
  suggestion: { name, address },
  onPress,
}: {
  suggestion: PlaceSuggestion;
  onPress(): void;
}) => (
  <TouchableOpacity role="button" className="flex-row items-center py-3 pr-4" onPress={onPress}>
    <View className="w-[50px] items-center">
      <Icon set="Entypo" name="location-pin" size={18} className="text-muted-foreground" />
    </View>
    <View className="min-w-0 flex-1">
      <TextProximaSoft fontSize="big">{name}</TextProximaSoft>
      <TextProximaSoft className="mt-0.5 text-muted-foreground">{address}</TextProximaSoft>
    </View>
  </TouchableOpacity>
);
