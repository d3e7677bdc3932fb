/*
 * Shows a hand-and-heart icon and a translated line where there are no donations or donees to
 * list, with an optional action from the caller.
 */
import type { ComponentProps } from "react";

import { EmptyState } from "@/components/lists/EmptyState";
import { Icon } from "@/components/pictures/Icon";
import { useTranslate } from "@/core/i18n/useTranslate";

export function NoDonations(props: Pick<ComponentProps<typeof EmptyState>, "action">) {
  // Translated here because an exclamation mark is joined to the sentence.
  const translate = useTranslate();
  return (
    <EmptyState
      {...props}
      text={`${translate("no_charity_n_donation_data")}!`}
      picture={
        <Icon
          set="MaterialCommunityIcons"
          name="hand-heart"
          size={50}
          className="text-muted-foreground"
        />
      }
    />
  );
}
