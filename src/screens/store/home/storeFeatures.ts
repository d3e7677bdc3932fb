import type { DeliveryMethod } from "@/core/store/CartActions";

import type { StoreFeature } from "./useStoreFeatured";

/** The groups of stores on a service's home. */
export const storeFeatures = (
  deliveryMethod: DeliveryMethod,
  translate: (code: "new_on_zorvik") => string,
): StoreFeature[] => [
  {
    key: "special-offer",
    code: "special_offer",
    title: "SPECIAL OFFERS",
    filterName: { specialOffer: true },
  },
  {
    key: "new",
    code: "new_on_zorvik",
    title: "NEW ON ZORVIK",
    filterName: { sort: { field: "-newest", title: translate("new_on_zorvik") } },
  },
  ...(deliveryMethod === "delivery"
    ? [
        {
          key: "delivery-fee",
          code: "free_delivery",
          title: "FREE DELIVERY",
          filterName: { freeDelivery: true },
        },
      ]
    : []),
];
