/*
 * Shows the terms of the loyalty programme and, below them, a bar with which to agree. The query
 * finds the page, the web view reports that it has loaded, and that report, or the certainty that
 * there is no page, frees the button. Agreeing goes to the server first, and then the app's
 * settings are fetched again, as they tell the rest of the app about it.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { CheckBox } from "@/components/fields/CheckBox";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { HomeContentApi } from "@/core/api/HomeContentApi";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import { queryClient } from "@/core/queryClient";
import { AppUtils } from "@/core/utils/AppUtils";
import { WebPage } from "@/screens/myaccount/shared/WebPage";

import { useLoyaltyTerm } from "./useLoyaltyTerm";

/** What people agree to before their first reward. */
export function AgreeLoyaltyTerm() {
  // While the first load runs, or once it has failed, neither `isShown` nor `hasNone` is true, so
  // the button stays off.
  const term = useLoyaltyTerm("term");
  // Never goes back to false, so a later refetch doesn't lock the button again.
  const [isShown, setIsShown] = useState(false);
  // Whoever has written none must not keep everybody out.
  const hasNone = term.isSuccess && !term.data?.link;
  return (
    <View className="flex-1 bg-background">
      <QueryView query={term}>
        {(page) => (
          <>
            <TextProximaSoft role="heading" fontSize={20} className="px-4 py-2 font-bold">
              {AppUtils.getLocaleField(page, "title", null, page?.title)}
            </TextProximaSoft>
            {page?.link ? (
              <WebPage url={page.link} textZoom={200} onLoad={() => setIsShown(true)} />
            ) : (
              <EmptyState text="not_available" className="grow justify-center" />
            )}
          </>
        )}
      </QueryView>
      <Agreement isReadable={isShown || hasNone} />
    </View>
  );
}

/** Nobody can agree to what they couldn't read. */
function Agreement({ isReadable }: { isReadable: boolean }) {
  const { bottom } = useSafeAreaInsets();
  const [isChecked, setIsChecked] = useState(true);
  const { submit, ...status } = useSubmit();
  // Both steps form one submission. `throwOnError` lets a failed refetch fail it as well;
  // `refetchQueries` would otherwise swallow the error, and the submission would end well with old
  // settings.
  const agree = () =>
    submit(async () => {
      // Has to finish before the refetch, or the settings could come back without the agreement.
      // If it throws, the refetch doesn't run.
      await HomeContentApi.agreeLoyaltyTerms();
      // The hub opens as soon as the settings know of it.
      await queryClient.refetchQueries(
        { queryKey: useAppSettingApi.getQueryKeys() },
        { throwOnError: true },
      );
    });
  return (
    <View
      className="flex-row items-center gap-3 border-t border-border px-4 pt-3"
      style={{ paddingBottom: bottom || 16 }}
    >
      <View className="flex-1">
        <CheckBox
          checked={isChecked}
          onChange={setIsChecked}
          flex
          wrapperStyle={{ paddingBottom: 0 }}
          label={<TextProximaSoft code="i_read_agree" params={{ terms: "@terms_and_condition" }} />}
        />
      </View>
      <Button
        title="agree"
        tone="brand"
        size={44}
        disabled={!isChecked || !isReadable}
        className="px-6"
        onPress={() => void agree()}
      />
      <SubmitStatus {...status} />
    </View>
  );
}
