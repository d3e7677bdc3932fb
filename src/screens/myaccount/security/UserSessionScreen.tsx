/*
 * Lists the account's sign-ins page by page and lets the person end one after a confirmation.
 * Ended rows are remembered by id in `ended` and filtered out of what the list shows,
 * independently of what the server returns. After an ending, the list is also fetched again, so
 * that the two come together.
 */
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { useRowState } from "@/components/lists/useRowState";
import { confirm } from "@/components/overlays/feedback";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { usePagedQuery } from "@/core/api/usePagedQuery";

import { type UserSession, UserSessionApi } from "./UserSessionApi";

/**
 * The keys are in lower case, as `Session` lowers the device type before it looks here.
 */
const kinds: Record<string, { icon: IconName<"Ionicons">; label: string }> = {
  ios: { icon: "logo-apple", label: "iOS Device" },
  android: { icon: "logo-android", label: "Android Device" },
  web: { icon: "globe-outline", label: "Browser" },
};
/**
 * Stands in for a missing type and for one that `kinds` doesn't have.
 */
const unknown = { icon: "phone-portrait-outline", label: "Device" } as const;

/** Where the account is signed in. Any sign-in can be ended from here. */
export default function UserSessionScreen() {
  const list = usePagedQuery({
    queryKey: ["queryUserSessions"],
    // `link` comes from the page before. Without one, `getUserSession` falls back to its fixed
    // first address.
    fetchPage: ({ link }, signal) => UserSessionApi.getUserSession(link, signal),
    idOf: ({ id }) => id,
  });
  // The server may list it for a while yet.
  const ended = useRowState<true>();
  // Only `entries` is replaced, so paging and refreshing still act on the real query. The heading
  // below goes by the filtered entries and disappears with the last visible one.
  const shown = { ...list, entries: list.entries.filter(({ id }) => !ended.get(id)) };

  async function end({ id }: UserSession) {
    const question = {
      title: "delete_session",
      text: "delete_session_desc",
      action: "Confirm",
      isDestructive: true,
    };
    // Nothing is marked or sent before the person agrees.
    if (!(await confirm(question))) return;
    // The value `true` is what the filter above looks for. The endpoint takes a list of ids, hence
    // the array around a single one.
    await ended.change(id, true, () => UserSessionApi.terminateUserSession([id]));
    // Reached once the change has settled without throwing. It isn't awaited, as nothing here
    // depends on the fresh list.
    void list.refresh();
  }

  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={shown}
        idOf={({ id }) => id}
        header={
          shown.entries.length ? (
            <TextProximaSoft
              role="heading"
              code="active_sessions"
              fontSize={16}
              className="px-4 pt-4 pb-2 font-bold"
            />
          ) : undefined
        }
        empty={<EmptyState text="no_data" />}
        renderItem={({ item }) => (
          <Session session={item} isBusy={ended.isBusy(item.id)} onEnd={() => void end(item)} />
        )}
      />
    </View>
  );
}

interface SessionProps {
  session: UserSession;
  /**
   * Belongs to this row's id, so ending one session doesn't show the others as busy.
   */
  isBusy: boolean;
  onEnd(): void;
}

function Session({ session, isBusy, onEnd }: SessionProps) {
  // "iOS" becomes "ios" and finds the Apple entry. Null becomes "", which has no entry, and so
  // gets the `unknown` one. The label is shown only when the device has no name of its own.
  const { icon, label } = kinds[session.device_type?.toLowerCase() ?? ""] ?? unknown;
  return (
    <View className="min-h-16 flex-row items-center gap-3 border-b border-border px-4 py-2">
      <Icon set="Ionicons" name={icon} size={24} />
      <View className="min-w-0 flex-1">
        <TextProximaSoft fontSize="big">{session.device_name || label}</TextProximaSoft>
        {session.created_date && (
          <TextProximaSoft fontSize="small" className="text-muted-foreground">
            {session.created_date}
          </TextProximaSoft>
        )}
      </View>
      <IconButton
        set="Ionicons"
        icon="trash-outline"
        label="delete_session"
        isBusy={isBusy}
        iconClassName="text-destructive"
        onPress={onEnd}
      />
    </View>
  );
}
