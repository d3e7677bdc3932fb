/*
 * Lists the frequently asked questions and unfolds the answer to one of them at a time. The query
 * turns a missing list into an empty one, so the screen has three outcomes: questions, a note that
 * they will be available soon, or the error handling of `QueryView`. Which question is open is a
 * single index, so opening one closes the other without further work.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView } from "react-native";
import Animated, { LinearTransition } from "react-native-reanimated";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import { HomeContentApi } from "@/core/api/HomeContentApi";
import { parseErrorSync } from "@/core/utils/ErrorUtils";

const faqQuery = queryOptions({
  queryKey: ["faq", ""],
  async queryFn({ signal }) {
    try {
      // The `await` is needed: returning the bare promise would let its rejection get past the
      // `catch` below.
      return await HomeContentApi.getFaq(undefined, signal);
    } catch (error) {
      // Nobody has written any yet.
      if (parseErrorSync(error).status === 404) return [];
      // Other failures must still reach React Query, or a lost connection would look like an empty
      // list.
      throw error;
    }
  },
  refetchOnWindowFocus: false,
});

/** Questions about points, one of which is open. */
export default function RewardFAQScreen() {
  // Starts undefined, which equals no index, so all the questions are closed at first.
  const [openIndex, setOpenIndex] = useState<number>();
  const faq = useQuery(faqQuery);
  return (
    <ScrollView className="bg-background" contentContainerClassName="grow px-4 pb-8">
      <TextProximaSoft role="heading" fontSize={22} className="pb-4 font-bold">
        Frequently Asked Questions
      </TextProximaSoft>
      <QueryView query={faq}>
        {(entries) =>
          entries.length ? (
            entries.map(({ title, answer }, index) => {
              const isOpen = index === openIndex;
              // An open question can't be pressed, so it closes only when another one is opened.
              // The title is the key and has to be unique within the list. The layout transition
              // lets the questions below slide to their new place in 300 ms when an answer appears
              // or goes.
              return (
                <Animated.View key={title} layout={LinearTransition.duration(300)}>
                  <TouchableOpacity
                    role="button"
                    aria-expanded={isOpen}
                    disabled={isOpen}
                    className="gap-2 border-t border-border py-4"
                    onPress={() => setOpenIndex(index)}
                  >
                    <TextProximaSoft fontSize={16} className="pr-8 font-bold">
                      {title}
                    </TextProximaSoft>
                    <Icon
                      set="Ionicons"
                      name={isOpen ? "chevron-down" : "chevron-forward"}
                      size={20}
                      style={{ position: "absolute", right: 0, top: 16 }}
                    />
                    {isOpen && <TextSmartBold text={answer} fontSize={16} />}
                  </TouchableOpacity>
                </Animated.View>
              );
            })
          ) : (
            <EmptyState text="available_soon" />
          )
        }
      </QueryView>
    </ScrollView>
  );
}
