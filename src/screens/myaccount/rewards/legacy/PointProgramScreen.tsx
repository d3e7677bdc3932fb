/*
 * Lists the rules for earning points, each with its label, its points and, where there is one, a
 * description. The rules come from a single query whose waiting and failing are left to the query
 * view, and an answer without rules shows the empty state.
 */
import { ScrollView, View } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import { earnedLabel } from "../parts/pointsLabel";
import { useGetMyRewardList } from "../parts/queries";

/** What earns how many points. */
export default function PointProgramScreen() {
  // The query hook is called in the middle of the markup, which is allowed only because it runs on
  // every render; it must not move behind a condition. The word after the points is chosen by
  // their number.
  return (
    <ScrollView className="bg-background" contentContainerClassName="grow pb-8">
      <QueryView query={useGetMyRewardList()}>
        {(rules) =>
          !rules.length ? (
            <EmptyState text="no_data" />
          ) : (
            rules.map(({ key, label, point, description }) => (
              <View key={key} className="ml-5 gap-1 border-b border-accent py-4 pr-5">
                <View className="flex-row gap-2.5">
                  <TextProximaSoft fontSize={16} className="flex-1">
                    {label}
                  </TextProximaSoft>
                  <TextProximaSoft className="font-bold">
                    +{point} <TextProximaSoft code={earnedLabel(point)} />
                  </TextProximaSoft>
                </View>
                {description && (
                  <TextProximaSoft className="text-muted-foreground">{description}</TextProximaSoft>
                )}
              </View>
            ))
          )
        }
      </QueryView>
    </ScrollView>
  );
}
