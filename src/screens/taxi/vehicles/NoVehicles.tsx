/*
 * Fills the place of the vehicle list with an error that can be retried, a spinner or a hint,
 * checked in that order.
 */
import { View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { Paragraph } from "@/components/text/Paragraph";

import type { TaxiBooking } from "../booking/useTaxiBooking";

interface Props {
  price: TaxiBooking["price"];
  /** The person's position is still looked for. */
  isLocating: boolean;
}

/** Says why there are no vehicles to choose from. */
export function NoVehicles({ price, isLocating }: Props) {
  // An empty list is known too: it leads to the text about the service area, while a missing one
  // asks for a location.
  const isKnown = Boolean(price.data.vehicleGroup);
  if (price.vehicleError)
    return <LoadError isInline error={price.vehicleError} onRetry={price.reloadVehicles} />;
  if (!isKnown && (isLocating || price.isVehicleLoading))
    return <Spinner className="h-[155px] text-brand" />;
  return (
    <View className="h-36 justify-center px-6">
      <Paragraph
        code={isKnown ? "out_of_service_area" : "please_allow_location_or_select_location"}
        className="text-center text-muted-foreground"
      />
    </View>
  );
}
