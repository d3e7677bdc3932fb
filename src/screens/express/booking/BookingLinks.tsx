/*
 * Offers two links on the booking screen: to earlier deliveries that can be ordered again, and to
 * the terms of the express service. The first depends on a small query for finished deliveries,
 * the second is always shown.
 */
import { useNavigation } from "@react-navigation/native";
import { queryOptions, useQuery } from "@tanstack/react-query";
import Animated, { FadeIn } from "react-native-reanimated";

import { Button } from "@/components/buttons/Button";
import { EXPRESS_SERVICE_TERM_LINK } from "@/core/AppConfig";
import { useTranslate } from "@/core/i18n/useTranslate";

import { expressKeys } from "../parts/keys";
import { ExpressApi } from "../shared/ExpressApi";

/**
 * The key starts with the history's own key, so invalidating the history by that prefix also
 * renews this answer.
 */
const anyFinishedQuery = queryOptions({
  queryKey: [...expressKeys.history, "any-finished"],
  // Only whether there is anything at all is kept, not the deliveries themselves.
  queryFn: async ({ signal }) =>
    (await ExpressApi.getExpressHistory(["Finished"], 1, undefined, signal)).data.length > 0,
});

/** Leads to what was sent before, once there is something. */
export function ExpressReOrderPanel() {
  const navigation = useNavigation();
  // Undefined while loading and after a failed first request, so the button stays hidden in both
  // cases and fades in once a finished delivery is known.
  const { data: hasFinished } = useQuery(anyFinishedQuery);
  if (!hasFinished) return null;
  return (
    <Animated.View entering={FadeIn}>
      <Button
        title="reorder"
        icon="copy-outline"
        tone="outline"
        size={44}
        onPress={() => navigation.navigate("ExpressHistoryScreen", { type: "ONLY_FINISH" })}
      />
    </Animated.View>
  );
}

export function ExpressTermOfService() {
  const navigation = useNavigation();
  const translate = useTranslate();
  // The page's name is translated at the moment of the press and travels along as a parameter.
  const openTerms = () =>
    navigation.navigate("PageScreen", {
      pages: { link: EXPRESS_SERVICE_TERM_LINK, page_name: translate("express_service_terms") },
    });
  return (
    <Animated.View entering={FadeIn}>
      <Button
        title="terms_of_use"
        icon="document-text-outline"
        tone="outline"
        size={44}
        onPress={openTerms}
      />
    </Animated.View>
  );
}
