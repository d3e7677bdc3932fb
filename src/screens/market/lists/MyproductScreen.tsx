/*
 * Shows the person's own ads with a menu on each for editing or deleting it. Choosing "delete"
 * closes the sheet, asks for confirmation, deletes the ad, then hides it at once and reloads the
 * list. Editing and creating share one screen, which gets the ad only when editing.
 */
import { useState } from "react";
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { OptionSheet } from "@/components/choices/OptionSheet";
import { confirm } from "@/components/overlays/feedback";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { useDelay } from "@/core/hooks/useDelay";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { ScreenProps } from "@/core/navigation";
import { type Id, sameId } from "@/core/utils/sameId";

import { FloatingButton } from "../parts/FloatingButton";
import { MarketApi } from "../parts/MarketApi";
import type { MarketPost } from "../parts/MarketPost";
import { useRefreshAd } from "../parts/useRefreshAd";
import { AdList } from "./AdList";
import { useAds } from "./useAds";

/** The person's own ads, whatever has become of them. */
export default function MyproductScreen({ navigation }: ScreenProps<"MyproductScreen">) {
  const ads = useAds({ name: "own", fetchAds: MarketApi.getUserAdsList });
  // Coming back from editing or creating an ad refreshes the list; on the first visit there is no
  // page yet, and the query loads by itself.
  useOnFocus(() => void (ads.list.first && ads.reload()));
  const [chosen, setChosen] = useState<MarketPost>();
  /** Deleted ads, which an older list may still hold. */
  const [gone, setGone] = useState<readonly Id[]>([]);
  // With ads 7, 8 and 9 loaded, deleting 8 leaves 7 and 9 here even while an older page still
  // holds 8. AdList also counts these entries, so the empty state appears once the last one is
  // deleted.
  const entries = ads.list.entries.filter(({ id }) => !gone.some((other) => sameId(other, id)));
  const { submit, ...status } = useSubmit();
  const refreshAd = useRefreshAd();
  const delay = useDelay();
  const edit = (ad: MarketPost) => navigation.navigate("CreateProductScreen", ad);

  // Takes the ad as an argument because the chosen state is cleared when the sheet closes, well
  // before the wait and the question are over. Its status is renamed to state, as status already
  // names the submit state here.
  async function remove({ id, status: state }: MarketPost) {
    // The sheet needs this long to leave.
    await delay(1000);
    const answer = await confirm({
      title: "Message",
      text: "delete_ads",
      action: "ok",
      refusal: "No",
      isDestructive: true,
    });
    if (!answer) return;
    // Shared by both ways of learning that the ad is gone. The reload isn't awaited, so the
    // submission doesn't wait for it; setGone hides the ad meanwhile. The functional update keeps
    // ids added by other deletions since this render.
    const finish = () => {
      refreshAd(id);
      setGone((current) => [...current, id]);
      void ads.reload();
      return true;
    };
    // The find option gives a second way to finish: for a published ad, adsDetail returning
    // nothing counts as deleted. Any other case gives undefined, so no deletion is claimed.
    await submit(
      async () => {
        await MarketApi.deletePost(id);
        return finish();
      },
      {
        // A draft may only be hidden there.
        find: async () =>
          state === "published" && !(await MarketApi.adsDetail(id)) ? finish() : undefined,
      },
    );
  }

  // AdList gets copies of ads and its list with only the entries replaced, so paging, search and
  // reload still work on the original. As menuOf is given, the cards show the menu instead of
  // hearts.
  return (
    <View className="flex-1">
      <AdList
        ads={{ ...ads, list: { ...ads.list, entries } }}
        empty={{
          text: "msg_empty_ads",
          action: {
            title: "create_an_ad",
            // No ad is passed, unlike in edit, so the screen starts with a new one.
            onPress: () => navigation.navigate("CreateProductScreen"),
          },
        }}
        searchHint="e.g. iPhone 16"
        filter="status"
        menuOf={(ad) => (
          <IconButton
            set="Ionicons"
            icon="ellipsis-horizontal"
            label={`${ad.title}: …`}
            onPress={() => setChosen(ad)}
          />
        )}
        onOpenUnpublished={edit}
      />
      <FloatingButton
        icon="add"
        label="create_an_ad"
        onPress={() => navigation.navigate("CreateProductScreen")}
      />
      <OptionSheet
        open={!!chosen}
        title={chosen?.title ?? ""}
        options={[
          { value: "edit", label: "edit", icon: "create-outline" },
          { value: "delete", label: "delete", icon: "trash-outline" },
        ]}
        onSelect={(action) => {
          if (chosen) void (action === "edit" ? edit(chosen) : remove(chosen));
        }}
        onClose={() => setChosen(undefined)}
      />
      <SubmitStatus {...status} position="BOTTOM" duration={7000} />
    </View>
  );
}
