/*
 * Passes the caller's props on to the banner strip, but fixes the position itself and takes the
 * location from the customer's address, or leaves it undefined when that has no latitude.
 */
import type { ComponentProps } from "react";

import { BannerStrip } from "@/components/banners/BannerStrip";

import { type OrderDetail, placeOfAddress } from "../shared/OrderDetail";

type Props = Omit<ComponentProps<typeof BannerStrip>, "position" | "location"> & {
  order: OrderDetail;
};

/** What is advertised at the place where the order goes. */
export const TrackingBanners = ({ order: { customerAddress: address }, ...props }: Props) => (
  <BannerStrip
    {...props}
    position="order-tracking"
    location={address?.vLatitude ? placeOfAddress(address) : undefined}
  />
);
