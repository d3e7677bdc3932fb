/*
 * Draws the scooter picture in white at a fixed size.
 */
import { Image } from "@/components/layout/tinted";
import { Images } from "@/components/pictures/Images";

export const ScooterIcon = () => (
  <Image source={Images.ICON_SCOOTER_BW} className="size-5 text-white" />
);
