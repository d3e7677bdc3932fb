import { Image } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { Images } from "@/components/pictures/Images";

/** What a checkout shows when nothing is left in the cart. */
export const CartEmpty = ({ onOrderNowPress }: { onOrderNowPress?(): void }) => (
  <EmptyState
    className="grow justify-center"
    picture={<Image source={Images.ICON_FOOD_2} style={{ width: 80, height: 80 }} />}
    text="All your items will be save here. Now you are ready to make order!"
    action={{ title: "start_order_now", onPress: () => onOrderNowPress?.() }}
  />
);
