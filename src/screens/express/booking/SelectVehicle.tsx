/*
 * Shows the vehicles in a sideways row of radio buttons and reports the pressed one through
 * onSelect. The chosen vehicle comes in as value and is not kept here, so a press shows only after
 * the caller passes it back. Depending on the query, an error with a retry, two placeholders or an
 * empty notice takes the place of the row.
 */
import type { useQuery } from "@tanstack/react-query";
import { ScrollView, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { EmptyState } from "@/components/lists/EmptyState";
import { LoadError } from "@/components/lists/LoadError";
import { Skeleton } from "@/components/lists/Skeleton";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextTranslator } from "@/components/text/TextTranslator";
import { cn } from "@/core/cn";
import type { ExpressVehicle } from "@/core/store/express";
import { sameId } from "@/core/utils/sameId";

import type { ExpressApi } from "../shared/ExpressApi";

type Vehicles = Awaited<ReturnType<typeof ExpressApi.getVerhicleType>>;

interface Props {
  query: Pick<ReturnType<typeof useQuery<Vehicles>>, "data" | "error" | "refetch">;
  value?: ExpressVehicle;
  onSelect(vehicle: ExpressVehicle): void;
}

/**
 * Placeholders and vehicles share this height, so the page below doesn't jump when the list
 * arrives.
 */
const height = 80;
const picture = { width: 50, height: 50 };

/** What the parcels are carried by. */
export function SelectVehicle({ query, value, onSelect }: Props) {
  // Up to two vehicles take half of this width each. From three on they are narrower: at a width
  // of 360 each takes 150, so two fill 300 and 60 of the third is in view.
  const width = useContentWidth();
  const { data, error, refetch } = query;
  // An error counts only while there is no list. If a later fetch fails, the vehicles already
  // loaded stay and can still be chosen.
  if (error && !data) return <LoadError isInline error={error} onRetry={() => void refetch()} />;
  const vehicles = data?.data ?? [];
  // Checks data first, as vehicles is also empty while the query is loading, when the placeholders
  // should show instead.
  if (data && !vehicles.length) return <EmptyState text="no_data" />;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} className="grow-0">
      <View role="radiogroup" className="flex-row">
        {!data &&
          [0, 1].map((index) => (
            <View
              key={index}
              className="items-center justify-center gap-2"
              style={{ width: width / 2, height }}
            >
              <Skeleton className="size-[50px]" />
              <Skeleton className="h-3 w-16" />
            </View>
          ))}
        {vehicles.map((vehicle) => {
          // Compares ids and not objects, since the vehicle in the draft need not be the one from
          // this list: a draft may hold just { id: 11 }.
          const isChosen = sameId(vehicle.id, value?.id);
          return (
            <TouchableOpacity
              key={vehicle.id}
              role="radio"
              aria-checked={isChosen}
              className={cn(
                "items-center justify-center border-b-2 px-2",
                isChosen ? "border-brand" : "border-transparent",
              )}
              // The next one shows that there are more.
              style={{ width: vehicles.length > 2 ? width / 2.4 : width / 2, height }}
              onPress={() => onSelect(vehicle)}
            >
              <View style={picture}>
                {/* Both load at once, so that a choice never waits for its picture. */}
                <NetworkFastImage
                  source={{ uri: vehicle.icon_gray, ...picture }}
                  contentFit="contain"
                  style={[picture, { opacity: isChosen ? 0 : 0.5 }]}
                />
                <NetworkFastImage
                  source={{ uri: vehicle.icon_orange, ...picture }}
                  contentFit="contain"
                  style={[picture, { position: "absolute", opacity: isChosen ? 1 : 0 }]}
                />
              </View>
              <TextTranslator
                item={vehicle}
                prefix="name"
                defaultValue={vehicle.name_en}
                className={isChosen ? "font-bold text-brand" : "text-muted-foreground"}
              />
            </TouchableOpacity>
          );
        })}
      </View>
    </ScrollView>
  );
}
