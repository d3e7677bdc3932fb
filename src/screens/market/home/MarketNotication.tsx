/*
 * Lists the market's notifications and opens the ad that a pressed one is about. The list comes
 * from inboxQuery, the same query the home screen reads its unread count from, so a refresh here
 * updates that count too. It is refreshed on focus and by pulling down, and useOpenAd supplies
 * both the opening and the status shown at the bottom.
 */
import { useQuery } from "@tanstack/react-query";
import { FlatList, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { showFailure } from "@/components/overlays/feedback";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useOnFocus } from "@/core/hooks/useOnFocus";

import { AdMedia } from "../cards/AdMedia";
import { useOpenAd } from "../lists/useOpenAd";
import { inboxQuery } from "../parts/marketLists";
import type { MarketInboxItem } from "../parts/MarketPost";

/** What the person is told about ads. */
export default function MarketNotication() {
  const inbox = useQuery(inboxQuery);
  const { openAd, status } = useOpenAd();
  // Shared by focus and pulling. refetch doesn't throw by default but resolves with the query's
  // result, so the failure is read from there and not caught.
  const refresh = async () => {
    // With cancelRefetch false, a request that is already running is joined instead of being
    // cancelled and sent again, for instance the one that useQuery starts on mount.
    const { data, error } = await inbox.refetch({ cancelRefetch: false });
    // Without a list, the failure stands in its place.
    if (data && error) showFailure(error);
  };
  useOnFocus(() => void refresh());
  // Several notices can be about the same ad, so the key joins post_id with the index: two about
  // ad 5 at the top become "5-0" and "5-1". With post_id alone their keys would clash.
  return (
    <View className="flex-1 bg-background">
      <QueryView query={inbox}>
        {({ data }) => (
          <FlatList
            data={data}
            keyExtractor={({ post_id }, index) => `${post_id}-${index}`}
            renderItem={({ item }) => (
              <Notice notice={item} onPress={() => void openAd(item.post_id)} />
            )}
            ListEmptyComponent={
              <EmptyState
                picture={
                  <Icon
                    set="Ionicons"
                    name="clipboard-outline"
                    size={48}
                    className="text-muted-foreground"
                  />
                }
                text="msg_no_notification"
              />
            }
            refreshControl={
              <RefreshControl refreshing={inbox.isRefetching} onRefresh={() => void refresh()} />
            }
          />
        )}
      </QueryView>
      <SubmitStatus {...status} />
    </View>
  );
}

/**
 * The body comes either as plain text or as an object whose vTitle is shown; a missing body leaves
 * that line empty. The picture is handed to AdMedia as an entry with the ad's id, or as null when
 * the notice has none.
 */
function Notice({ notice, onPress }: { notice: MarketInboxItem; onPress(): void }) {
  const { body, title, date, image, post_id, read } = notice;
  // Applied to all three lines of text, so an unread notice is bold as a whole.
  const weight = read ? "font-normal" : "font-bold";
  return (
    <TouchableOpacity
      role="button"
      className="flex-row items-center gap-3 border-b border-border px-4 py-3"
      onPress={onPress}
    >
      <View className="min-w-0 flex-1 gap-0.5">
        <TextProximaSoft fontSize={17} className={weight}>
          {typeof body === "string" ? body : body?.vTitle}
        </TextProximaSoft>
        <TextProximaSoft className={weight}>{title}</TextProximaSoft>
        <TextProximaSoft fontSize={12} className={weight}>
          {date}
        </TextProximaSoft>
      </View>
      <View className="overflow-hidden rounded-lg">
        <AdMedia entry={image ? { id: post_id, image } : null} width={60} height={60} />
      </View>
    </TouchableOpacity>
  );
}
