/*
 * Shows the ways to be refunded as switches of which one is on, and saves the one that is picked.
 * A pick waits in choice until Update is pressed, and while there is none, the selected flags from
 * the server decide what is on. Saving marks the pick in the cache if it succeeded, drops it from
 * choice and then fetches the list again in either case.
 */
import { queryOptions, useQuery, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Toggle } from "@/components/fields/Toggle";
import { BottomBar } from "@/components/layout/BottomBar";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { HomeContentApi } from "@/core/api/HomeContentApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import { isSet } from "@/core/utils/flags";

const preferencesQuery = queryOptions({
  queryKey: ["refund-preferences"],
  // The query's signal goes along, so that the request can be aborted when the query is cancelled.
  queryFn: async ({ signal }) => (await HomeContentApi.getRefundPreferences(signal)).data,
  refetchOnWindowFocus: false,
});

/** How the person gets money back. One way is chosen. */
export default function RefundPreferenceScreen() {
  const cache = useQueryClient();
  const { submit, ...status } = useSubmit();
  // Undefined means that nothing waits to be saved, and hides the update button.
  const [choice, setChoice] = useState<string>();
  const preferences = useQuery(preferencesQuery);

  async function save(preference: string) {
    // The answer of the update isn't used. Returning true is what lets the next step tell a
    // success from a submit that came to nothing.
    const isSaved = await submit(async () => {
      await HomeContentApi.updateRefundPreference({ preference });
      return true;
    });
    // Exactly one entry ends up selected, so the switches stay put when choice is cleared, before
    // the new list is there.
    if (isSaved)
      cache.setQueryData(preferencesQuery.queryKey, (list) =>
        list?.map((one) => ({ ...one, selected: one.type === preference })),
      );
    // Cleared after a failure too, which puts the switches back to the saved way.
    setChoice(undefined);
    // Whatever came of it, the switches show what the server holds.
    void preferences.refetch();
  }

  return (
    <View className="flex-1 bg-background">
      <QueryView query={preferences}>
        {(list) => (
          <ScrollView contentContainerClassName="grow gap-3 p-4">
            {!list.length && <EmptyState text="no_data" />}
            {list.map(({ type, title, description, selected }) => {
              // Say bank is saved and wallet is tapped: choice becomes wallet, so wallet is on and
              // bank off. Tapping bank again sets choice to undefined, as nothing differs from
              // what is saved. The switch that is on is disabled, so a person can only move the
              // choice and never leave it empty.
              const isOn = choice === undefined ? isSet(selected) : choice === type;
              return (
                <View key={type} className="gap-1 rounded-2xl border border-border bg-card p-4">
                  <View className="flex-row items-center justify-between gap-3">
                    <TextProximaSoft fontSize={18} className="flex-1 font-bold">
                      {title}
                    </TextProximaSoft>
                    <Toggle
                      label={title}
                      isOn={isOn}
                      disabled={isOn}
                      onChange={() => setChoice(isSet(selected) ? undefined : type)}
                    />
                  </View>
                  <TextProximaSoft className="leading-relaxed text-muted-foreground">
                    {description}
                  </TextProximaSoft>
                </View>
              );
            })}
          </ScrollView>
        )}
      </QueryView>
      {choice !== undefined && (
        <BottomBar>
          <Button title="update" tone="brand" onPress={() => void save(choice)} />
        </BottomBar>
      )}
      <SubmitStatus {...status} />
    </View>
  );
}
