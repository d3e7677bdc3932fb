/*
 * Cycles through the vehicles on a timer that only counts up; the vehicle to show is derived from
 * that count, and its id as key makes each change a fade.
 */
import { useEffect, useState } from "react";
import Animated, { FadeIn, FadeOut } from "react-native-reanimated";

import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import type { TaxiVehicle } from "@/core/store/taxi";

import { Fare } from "./Fare";

interface Props {
  data: TaxiVehicle[];
  hasFare: boolean;
}

const period = 2000;

/** Shows one vehicle of a group after the other. */
export function TaxiHomeAutoPlayVehicle({ data, hasFare }: Props) {
  const [step, setStep] = useState(0);
  const count = data.length;
  useEffect(() => {
    // A single vehicle has nothing to change to, so no timer runs.
    if (count < 2) return;
    const timer = setInterval(() => setStep((last) => last + 1), period);
    return () => clearInterval(timer);
  }, [count]);

  // With three vehicles, step 5 gives index 2. For an empty list, 1 stands in for the count, as a
  // remainder by 0 is NaN.
  const vehicle = data[step % (count || 1)];
  if (!vehicle) return null;
  return (
    <Animated.View
      key={vehicle.id}
      entering={FadeIn.duration(350)}
      exiting={FadeOut.duration(350)}
      className="w-[90px] items-center"
    >
      <NetworkFastImage
        source={{ uri: vehicle.icon_gray, width: 90 }}
        contentFit="contain"
        style={{ width: 80, height: 45 }}
      />
      {hasFare && <Fare data={vehicle.price_data} />}
    </Animated.View>
  );
}
