/*
 * Shows the person's reaction to an ad as a round button that opens a row of choices. The types
 * come from the store and the person's own reaction from the ad, so only the open state is kept
 * here. A choice closes the row, sends the request and then waits for the caller to renew the ad,
 * from which the new icon and the marked choice follow.
 */
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Image } from "@/components/layout/tinted";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { showFailure } from "@/components/overlays/feedback";
import { cn } from "@/core/cn";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useTypedSelector } from "@/core/store";
import { sameId } from "@/core/utils/sameId";

import { MarketApi } from "../parts/MarketApi";
import type { MarketPost, MarketReactionType } from "../parts/MarketPost";

const icon = { width: 20, height: 20 };

/**
 * The control never changes the ad itself and relies on its caller for a fresh one.
 */
interface Props {
  ad: MarketPost;
  /** The ad is to be asked for again, which the control waits for. */
  onReacted(): unknown;
}

/** What the person feels about the ad: the same one again takes it back. */
export function ReactionControl({ ad, onReacted }: Props) {
  const translate = useTranslate();
  const types = useTypedSelector(({ market }) => market.reaction);
  const [isOpen, setIsOpen] = useState(false);
  const { submit, isBusy } = useSubmit();
  const own = ad.reaction_owner?.reation_type;
  // Without an own reaction the first type is shown, or nothing if the list is empty. With one,
  // its type is looked up, provided that there are at least two. For types 1, 2, 3 an own 2 finds
  // type 2, while an own 9 finds none and hides the control.
  const shown = own ? types.length > 1 && types.find(({ id }) => sameId(id, own.id)) : types[0];
  // Must stay below the hooks above, because the types may arrive after the first render and the
  // number of hooks may not change.
  if (!shown) return null;

  const react = (type: MarketReactionType) => {
    setIsOpen(false);
    // Compared before the request, against the ad as it is now, since the renewed ad will carry
    // another reaction.
    const isSame = sameId(type.id, own?.id);
    void submit(async () => {
      try {
        // With an own reaction of 2, pressing 2 deletes it, and pressing 3 posts 3 without
        // deleting 2 first.
        await (isSame ? MarketApi.deleteReaction : MarketApi.postReaction)(ad.id, type.id);
        // Awaited inside the submitted task, so the task lasts until the renewal is over. If the
        // request fails, this step is skipped, the failure is shown and the ad stays as it was.
        await onReacted();
      } catch (failure) {
        showFailure(failure);
      }
    });
  };

  return (
    <>
      <TouchableOpacity
        role="button"
        aria-label={translate("reaction")}
        aria-expanded={isOpen}
        aria-busy={isBusy}
        disabled={isBusy}
        className={cn("size-11 items-center justify-center", isBusy && "opacity-50")}
        onPress={() => setIsOpen(true)}
      >
        <View className={cn("rounded-full p-2", own ? "bg-brand" : "bg-muted")}>
          <Image source={{ uri: own?.icon ?? shown.icon }} style={icon} />
        </View>
      </TouchableOpacity>
      <BackdropModal visible={isOpen} backdropOpacity={0.4} onClose={() => setIsOpen(false)}>
        <View className="flex-row gap-3 self-center rounded-full border border-border bg-popover p-2.5">
          {types.map((type) => (
            <TouchableOpacity
              key={type.id}
              role="radio"
              aria-checked={sameId(type.id, own?.id)}
              aria-label={String(type.id)}
              className={cn(
                "size-12 items-center justify-center rounded-full",
                sameId(type.id, own?.id) ? "bg-brand" : "bg-muted",
              )}
              onPress={() => react(type)}
            >
              <Image source={{ uri: type.icon }} style={{ width: 28, height: 28 }} />
            </TouchableOpacity>
          ))}
        </View>
      </BackdropModal>
    </>
  );
}
