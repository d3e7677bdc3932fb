import { type ReactElement, useEffect, useEffectEvent, useRef, useState } from "react";
import { FlatList, Platform, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";

import type { TripChatMessage } from "../shared/DriverChatApi";
import type { useConversation } from "./useConversation";

interface Props {
  conversation: ReturnType<typeof useConversation>;
  /** Newest first, with those that aren't stored yet. */
  messages: TripChatMessage[];
  /** The `tmp_id` of what the person has sent last: they want to see it. */
  lastSent?: number;
  renderItem(row: { item: TripChatMessage }): ReactElement;
}

/** From here on the newest messages are out of sight. */
const nearby = 100;

/** A chat from below: the newest message stands at the bottom, and older ones come as one scrolls up. */
export function MessageList({ conversation, messages, lastSent, renderItem }: Props) {
  const list = useRef<FlatList>(null);
  const [isAway, setIsAway] = useState(false);
  const { isLoading, error, isLoadingOlder, olderError, fetchOlder, fetchNewMessage } =
    conversation;

  const showNewest = () => list.current?.scrollToOffset({ offset: 0, animated: true });
  const showSent = useEffectEvent(showNewest);
  useEffect(() => showSent(), [lastSent]);
  const newest = messages[0]?.id;
  const follow = useEffectEvent(() => {
    if (!isAway) showNewest();
  });
  useEffect(() => follow(), [newest]);

  // In a browser it would turn the rows upside down. New messages come by themselves anyway.
  const pullToRefresh = Platform.OS !== "web" && {
    refreshing: false,
    onRefresh: () => void fetchNewMessage(),
  };

  if (!messages.length)
    return error ? (
      <LoadError error={error} onRetry={() => void fetchNewMessage()} />
    ) : (
      <View className="flex-1 justify-center">{isLoading && <Spinner />}</View>
    );

  return (
    <View className="flex-1">
      <FlatList
        ref={list}
        inverted
        data={messages}
        keyExtractor={({ id, created_at, created_by }) => [id, created_at, created_by].join("-")}
        renderItem={renderItem}
        {...pullToRefresh}
        onEndReached={olderError ? undefined : fetchOlder}
        // Whoever reads older messages goes on reading. Browsers see to it by themselves.
        maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
        onScroll={({ nativeEvent }) => setIsAway(nativeEvent.contentOffset.y > nearby)}
        scrollEventThrottle={100}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingVertical: 8 }}
        ListFooterComponent={
          isLoadingOlder ? (
            <Spinner className="h-14" />
          ) : olderError ? (
            <LoadError isInline error={olderError} onRetry={fetchOlder} />
          ) : null
        }
      />
      {isAway && (
        <IconButton
          set="Ionicons"
          icon="arrow-down"
          label="latest_messages"
          look="overlay"
          className="absolute right-3 bottom-3"
          onPress={showNewest}
        />
      )}
    </View>
  );
}
