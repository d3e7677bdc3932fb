/*
 * Shows the inbox one type at a time, and lets its messages be opened or deleted. The chosen type
 * goes to useInboxApis, which gives back the paged list and the actions on it, while the dots on
 * the chips come from the unread counts in the store. A press on a row first ends editing, if that
 * is on. Otherwise it shows the message in the modal and marks it as read, but a message about
 * consent has the settings fetched first to decide between the modal and the consent screen.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { IconButton } from "@/components/buttons/IconButton";
import { Chips } from "@/components/choices/Chips";
import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { showFailure } from "@/components/overlays/feedback";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import SettingsApi from "@/core/api/SettingsApi";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { ScreenProps } from "@/core/navigation";
import { openAbove } from "@/core/navigation";
import { useTypedSelector } from "@/core/store";

import type { InboxItem, InboxType } from "../shared/InboxApi";
import { InboxDetailModal } from "../shared/InboxDetailModal";
import { InboxRow } from "./InboxRow";
import { useInboxApis } from "./useInboxApis";

/** What the platform has written to the person. */
export default function InboxScreen({ navigation }: ScreenProps<"InboxScreen">) {
  const { top } = useSafeAreaInsets();
  // Part of the list's query key, so changing it switches to another list. It also decides which
  // unread count goes down when a message is read.
  const [type, setType] = useState<InboxType>("personal");
  const [isEditing, setIsEditing] = useState(false);
  // Only covers fetching the settings for a consent message; the loading modal shows meanwhile.
  const asking = useSubmit();
  // Keeps the item as it was when pressed. Marking it as read puts a new object into the list and
  // leaves this one alone.
  const [opened, setOpened] = useState<InboxItem>();
  const { list, deleting, markAsRead, deleteInbox } = useInboxApis(type);
  // A count that the store doesn't have yet is taken as 0, which shows no dot.
  const { personal_unread = 0, promotion_unread = 0 } = useTypedSelector(({ inbox }) => inbox);

  // Fetches again on coming back, as the messages may have changed while another screen was in
  // front.
  useOnFocus(list.reload);

  function show(item: InboxItem) {
    setOpened(item);
    // Not awaited, so the message opens at once. A failed request is caught in markAsRead and
    // needs no handling here.
    void markAsRead(item);
  }

  /** Whoever has yet to consent is asked by another screen, and the message stays new. */
  async function openConsent(item: InboxItem) {
    try {
      const { agreement } = await SettingsApi.getSettings();
      // The person may have left while the settings were loading, and then nothing should open
      // over the screen they went to.
      if (!navigation.isFocused()) return;
      // Only an explicit false leads to the consent screen. With true, or without an agreement,
      // the message opens like any other.
      if (agreement?.consent === false)
        openAbove("ConsentTermsScreen", { data: agreement, utm_source: "inbox" });
      else show(item);
    } catch (error) {
      // The message is neither opened nor marked as read, so it can be pressed again.
      showFailure(error);
    }
  }

  function open(item: InboxItem) {
    // Comes first, so that while editing even a consent message only ends it and sends no request.
    if (isEditing) setIsEditing(false);
    else if (item.is_consent) void asking.submit(() => openConsent(item));
    else show(item);
  }

  const hasEntries = list.entries.length > 0;
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <View className="min-h-14 flex-row items-center justify-between pr-2 pl-4">
        <TextProximaSoft
          role="heading"
          code="inbox"
          fontSize={18}
          textTransform="uppercase"
          className="font-bold text-brand"
        />
        {hasEntries && (
          <IconButton
            set="MaterialCommunityIcons"
            icon={isEditing ? "check-circle" : "pencil"}
            label={isEditing ? "done" : "edit"}
            iconClassName="text-brand"
            onPress={() => setIsEditing(!isEditing)}
          />
        )}
      </View>
      <Chips
        label="inbox"
        options={[
          { value: "personal", label: "personal", icon: toDot(personal_unread) },
          { value: "promotion", label: "Promotion", icon: toDot(promotion_unread) },
        ]}
        selected={type}
        onSelect={(next) => {
          // React applies both changes in one render, so the other list never appears with delete
          // buttons.
          setType(next);
          setIsEditing(false);
        }}
        className="pb-2"
      />
      <PagedList
        list={list}
        idOf={({ id }) => id}
        renderItem={({ item }) => (
          <InboxRow
            item={item}
            onPress={() => open(item)}
            onDelete={isEditing ? () => deleteInbox(item) : undefined}
          />
        )}
        empty={
          <EmptyState
            picture={
              <Icon
                set="Ionicons"
                name="notifications"
                size={48}
                className="text-muted-foreground/50"
              />
            }
            text="msg_no_notification"
          />
        }
      />
      <InboxDetailModal
        visible={!!opened}
        data={opened}
        onRequestClose={() => setOpened(undefined)}
      />
      <LoadingModal visible={deleting || asking.isBusy} />
    </View>
  );
}

/** There is something to read. */
const toDot = (unread: number) =>
  unread > 0 ? <View className="size-2 rounded-full bg-destructive" /> : undefined;
