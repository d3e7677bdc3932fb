import { Images } from "@/components/pictures/Images";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { slugs } from "@/core/serviceMenu/services";

/** What the file server gives for records without a picture. */
const noIcon = "/upload/default/avatar.png";

export const toServiceIcon = ({ slug, icon }: ServiceMenuItem, width = 50) =>
  slug === slugs.express && icon?.split("?")[0]?.endsWith(noIcon)
    ? Images.ICON_EXPRESS
    : { uri: icon, width };
