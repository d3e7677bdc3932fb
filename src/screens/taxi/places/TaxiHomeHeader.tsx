/*
 * Floats over the top of the taxi map: a row of buttons and, below it, a card with both addresses
 * of the ride. The card shows while `isReady` holds and `hasWay` doesn't, so the addresses aren't
 * shown twice once the ends have their own cards beside the pins. Going back and opening the
 * history are done here through navigation, while feedback and the choice of either end are left
 * to the parent's callbacks. Nothing is kept in state, so what the card shows follows the props
 * alone.
 */
import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { DashedLine } from "@/components/layout/DashedLine";
import { CircleBackButton } from "@/components/map/CircleBackButton";
import { DropIcon, PickupIcon } from "@/components/map/pins";
import { Icon } from "@/components/pictures/Icon";
import { FitText } from "@/components/text/FitText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { Analytics } from "@/core/analytics/Analytics";
import { TaxiStatus } from "@/core/AppConstants";

import { SelectedAddress } from "../parts/SelectedAddress";

interface Props {
  /**
   * Both addresses reach their rows unchanged, null and undefined included, so the row decides how
   * an empty end looks.
   */
  pickUpAddress?: string | null;
  dropOffAddress?: string | null;
  /**
   * Marks the drop-off row as `required`; the pickup row gets no such mark.
   */
  isNeedSetDropOff: boolean;
  /** The ends stand beside their pins then. */
  hasWay: boolean;
  /** The first pickup has been looked for. */
  isReady: boolean;
  handleSelectPickUpFromMap(): void;
  handleSelectDropOffFromMap(): void;
  onOpenFeedback(): void;
}

/** Over the map: the ways out, and the ends of the ride. */
export function TaxiHomeHeader({
  pickUpAddress,
  dropOffAddress,
  isNeedSetDropOff,
  hasWay,
  isReady,
  handleSelectPickUpFromMap,
  handleSelectDropOffFromMap,
  onOpenFeedback,
}: Props) {
  const navigation = useNavigation();
  // The header is positioned absolutely, so the inset has to be added by hand: with a `top` of 47
  // it starts at 55.
  const { top } = useSafeAreaInsets();

  const openHistory = () => {
    const { TAXI_ACTIVE, TAXI_COMPLETED, TAXI_ON_GOING_TRIP } = TaxiStatus;
    // The history route takes absent statuses as all of them, so this list is what narrows the
    // screen to these three.
    navigation.navigate("TaxiHistoryScreen", {
      filterStatuses: [TAXI_ACTIVE, TAXI_COMPLETED, TAXI_ON_GOING_TRIP],
    });
    // Logged for the press itself, after the navigation was asked for and without waiting for the
    // screen.
    Analytics.logTaxiRecentTripPress();
  };

  // The wrapper and the button row are `box-none` and the spacer is `none`, so touches between the
  // buttons reach the map below. Without that, a strip across the whole width would swallow drags.
  // The fade belongs to the card's mounting, so it plays again when a way is given up and the card
  // returns.
  return (
    <View
      className="absolute inset-x-0 mx-auto w-full max-w-2xl gap-3 px-4"
      style={{ top: top + 8 }}
      pointerEvents="box-none"
    >
      <View className="flex-row items-center gap-1.5" pointerEvents="box-none">
        <CircleBackButton onPress={() => navigation.goBack()} />
        <View className="grow" pointerEvents="none" />
        <TouchableOpacity
          role="button"
          className="h-9 shrink-0 justify-center rounded-full bg-background px-2.5"
          style={StyleHelper.shadow(3)}
          hitSlop={4}
          onPress={onOpenFeedback}
        >
          <TextProximaSoft code="give_feedback" fontSize={12} className="text-info underline" />
        </TouchableOpacity>
        <TouchableOpacity
          role="button"
          className="h-9 shrink flex-row items-center gap-1 rounded-full bg-background px-2.5"
          style={StyleHelper.shadow(3)}
          hitSlop={4}
          onPress={openHistory}
        >
          <Icon set="MaterialIcons" name="history" size={18} className="text-brand" />
          <FitText code="taxi_history" fontSize={12} className="shrink font-bold" />
        </TouchableOpacity>
      </View>
      {isReady && !hasWay && (
        <Animated.View entering={FadeIn}>
          <View
            className="flex-row items-center gap-1 rounded-xl bg-background py-1.5 pr-2 pl-3"
            style={StyleHelper.shadow(5)}
          >
            <View className="items-center justify-center gap-0.5">
              <PickupIcon />
              <DashedLine
                axis="vertical"
                dashLength={2}
                dashThickness={1}
                dashGap={1}
                dashColor={BaseTheme.colors.grey}
                style={{ height: 18 }}
              />
              <DropIcon />
            </View>
            <View className="min-w-0 flex-1">
              <TextProximaSoft
                code="pick_up"
                fontSize="small"
                numberOfLines={1}
                className="pl-2 font-bold text-muted-foreground"
              />
              <SelectedAddress
                pickup
                showArrow
                height={36}
                address={pickUpAddress}
                onChangePress={handleSelectPickUpFromMap}
              />
              <View className="mr-2 ml-2 h-px bg-border" />
              <SelectedAddress
                showArrow
                isHideDeleteButton
                height={44}
                address={dropOffAddress}
                required={isNeedSetDropOff}
                onChangePress={handleSelectDropOffFromMap}
              />
            </View>
          </View>
        </Animated.View>
      )}
    </View>
  );
}
