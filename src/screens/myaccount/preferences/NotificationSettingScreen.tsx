/*
 * Lists the notification options with a switch each, and saves them in one request. The saved
 * state lives in the query cache, while flips that aren't saved yet are kept apart in changed and
 * laid over it for display. A successful save moves the new statuses into the cache and empties
 * changed. A failed one leaves the flips in place for another try.
 */
import { queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Toggle } from "@/components/fields/Toggle";
import { BottomBar } from "@/components/layout/BottomBar";
import { EmptyState } from "@/components/lists/EmptyState";
import { ListRow } from "@/components/lists/ListRow";
import { QueryView } from "@/components/lists/QueryView";
import { inform } from "@/components/overlays/feedback";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { useSubmit } from "@/core/hooks/useSubmit";
import { NotificationApi, type NotificationOption } from "@/core/push/NotificationApi";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { isSet } from "@/core/utils/flags";

const optionsQuery = queryOptions({
  queryKey: ["notification-options"],
  // Brings each status to 1 or 0, because the switches compare with 1 exactly: a status of "1"
  // would otherwise be shown as off.
  queryFn: async () =>
    (await NotificationApi.getNotificationOptionList()).data.map((option) => ({
      ...option,
      status: isSet(option.status) ? 1 : 0,
    })),
  // What is being edited must not change under the finger.
  refetchOnWindowFocus: false,
});

/**
 * From the key of an option to 1 or 0.
 */
type Statuses = Record<string, number>;

/** What the person wants to be told of. All switches are saved together. */
export default function NotificationSettingScreen() {
  const cache = useQueryClient();
  const { submit, isBusy } = useSubmit();
  // Holds only the switches that were touched since the last save.
  const [changed, setChanged] = useState<Statuses>({});
  const options = useQuery(optionsQuery);

  // A flip to 0 must count, hence ?? and not ||: with 1 saved and 0 in changed, || would show 1
  // again.
  const shown = ({ key, status: saved }: NotificationOption) => changed[key] ?? saved;
  // Compares the values and doesn't count the flips. A switch turned on and off again still has an
  // entry in changed, but equals what is saved, so the update button goes away.
  const isChanged = !!options.data?.some((option) => shown(option) !== option.status);

  const save = (list: NotificationOption[]) =>
    submit(async () => {
      // Covers the whole list, untouched options included, and serves twice: as the request and as
      // what the cache holds afterwards.
      const statuses = Object.fromEntries(list.map((option) => [option.key, shown(option)]));
      try {
        await NotificationApi.notificationUpdateStatus(statuses);
      } catch (failure) {
        // Leaves before the cache and the flips are touched. The failure has been reported here,
        // so it isn't passed on to submit.
        return void inform({ title: firstMessage(failure) });
      }
      // A list that is still on its way is older.
      await cache.cancelQueries(optionsQuery);
      // Has to come with the clearing below: with changed emptied and the cache still old, the
      // switches would fall back.
      cache.setQueryData(
        optionsQuery.queryKey,
        list.map((option) => ({ ...option, status: statuses[option.key]! })),
      );
      setChanged({});
    });

  return (
    <View className="flex-1 bg-background">
      <QueryView query={options}>
        {(list) => (
          <>
            <ScrollView contentContainerClassName="grow">
              {!list.length && <EmptyState text="no_data" />}
              {list.map((option) => (
                <ListRow
                  key={option.key}
                  className="border-b border-border"
                  title={option.title}
                  description={option.description}
                  right={
                    <Toggle
                      label={option.title}
                      isOn={shown(option) === 1}
                      onChange={(isOn) => setChanged({ ...changed, [option.key]: isOn ? 1 : 0 })}
                    />
                  }
                />
              ))}
            </ScrollView>
            {isChanged && (
              <BottomBar>
                <Button
                  title="update"
                  tone="brand"
                  labelClassName="uppercase"
                  onPress={() => void save(list)}
                />
              </BottomBar>
            )}
          </>
        )}
      </QueryView>
      <LoadingModal visible={isBusy} />
    </View>
  );
}
