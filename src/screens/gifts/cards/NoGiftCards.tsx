/*
 * Shared empty state of the gift card lists; the text tells owning none from none being on offer.
 */
import { EmptyState } from "@/components/lists/EmptyState";
import { Icon } from "@/components/pictures/Icon";

export const NoGiftCards = ({ text }: { text: "no_gift_card_data" | "no_gift_card_available" }) => (
  <EmptyState
    text={text}
    picture={
      <Icon set="Ionicons" name="gift" size={70} className="text-muted-foreground opacity-50" />
    }
  />
);
