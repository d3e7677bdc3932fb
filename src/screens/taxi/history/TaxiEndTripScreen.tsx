/*
 * Closes a ride with the driver, the price and a way to the details. The ride is fetched by the
 * requestId from the route, and QueryView hands the result to the function that draws it. Without
 * an id only the heading and the close button appear. Both buttons clear the stack before they
 * open the next screen.
 */
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { CloseButton } from "@/components/buttons/CloseButton";
import { PrimaryButton } from "@/components/buttons/PrimaryButton";
import { QueryView } from "@/components/lists/QueryView";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";

import { useQueryTaxHistoryDetail } from "../shared/useRideHistory";

/** The end of a ride in short. */
export default function TaxiEndTripScreen({
  route: { params },
  navigation,
}: ScreenProps<"TaxiEndTripScreen">) {
  const { top } = useSafeAreaInsets();
  // Called even without an id, since a hook can't stand behind a condition; the check for the id
  // comes in the view below.
  const query = useQueryTaxHistoryDetail(params?.requestId);

  // The old price is struck through only if it is there and differs: an original_total of 5 with a
  // total of 4 shows both, two equal values show one. A missing total leaves just the dollar sign.
  return (
    <ScrollView
      className="flex-1 bg-background"
      contentContainerClassName="items-center gap-5 p-4"
      contentContainerStyle={{ paddingTop: top + 8 }}
    >
      <CloseButton
        size={30}
        className="self-end"
        iconClassName="text-brand"
        onPress={() => {
          // Goes first so that this screen doesn't stay in the stack, where the way back would
          // lead to it again.
          navigation.popToTop();
          navigation.navigate("HomeScreen");
        }}
      />
      <TextProximaSoft role="heading" code="complete_trip" fontSize={21} className="font-bold" />
      {!!params?.requestId && (
        <QueryView query={query}>
          {({ driver, total, original_total, trip_id }) => (
            <>
              {driver && (
                <>
                  <NetworkFastImage
                    source={{ uri: driver.image, width: 120 }}
                    style={{ width: 120, height: 120, borderRadius: 60 }}
                  />
                  <TextProximaSoft fontSize={21}>{driver.fullname}</TextProximaSoft>
                </>
              )}
              <View className="mt-8 flex-row items-center gap-3">
                <TextProximaSoft code="total" className="text-muted-foreground" />
                {!!original_total && original_total !== total && (
                  <TextProximaSoft
                    fontSize="small"
                    className="text-muted-foreground line-through"
                  >{`$ ${original_total}`}</TextProximaSoft>
                )}
                <TextProximaSoft fontSize={21} className="font-bold">
                  {`$${total ?? ""}`}
                </TextProximaSoft>
              </View>
              <PrimaryButton
                label="view_detail"
                style={{ width: 200 }}
                onPress={() => {
                  // As with the close button, the stack is cleared first, so the way back from the
                  // details doesn't end here.
                  navigation.popToTop();
                  // The trip_id comes from the fetched ride, not from the route, which knows only
                  // the requestId.
                  navigation.navigate("TaxiHistoryDetailScreen", { data: { trip_id } });
                }}
              />
            </>
          )}
        </QueryView>
      )}
    </ScrollView>
  );
}
