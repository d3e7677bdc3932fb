/*
 * Narrows the fetched content pages to those the route's params mark with false, and shows them as
 * tabs over a web view with a checkbox and a button to agree. The outer screen owns the query and
 * the filter. The inner component owns the chosen tab, the tick and the request. Agreeing runs in
 * a fixed order: the request, the check mark, a pause, then HomeScreen. A failed request ends that
 * chain with a message, and the button can be pressed again.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Segments } from "@/components/choices/Segments";
import { BottomBar } from "@/components/layout/BottomBar";
import { useDisableAndroidBackButton } from "@/components/layout/useDisableAndroidBackButton";
import { QueryView } from "@/components/lists/QueryView";
import { inform } from "@/components/overlays/feedback";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { type Page, ProfileApi } from "@/core/api/ProfileApi";
import { useDelay } from "@/core/hooks/useDelay";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { AllParams, ScreenProps } from "@/core/navigation";
import { PageName, pagesQuery } from "@/core/pages/pages";
import { AppUtils } from "@/core/utils/AppUtils";
import { firstMessage } from "@/core/utils/ErrorUtils";

import { WebPage } from "../shared/WebPage";

/** Shows updated terms until the person has agreed to them. */
export default function AgreeTermsScreen({
  route: { params },
  navigation,
}: ScreenProps<"AgreeTermsScreen">) {
  const { top } = useSafeAreaInsets();
  const translate = useTranslate();
  const pages = useQuery(pagesQuery);
  // Called in the screen itself and not in Agreement, so it applies while the pages are still
  // loading too.
  useDisableAndroidBackButton();

  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top + 10 }}>
      <TextProximaSoft
        role="heading"
        code="terms_updates_title"
        fontSize={20}
        className="px-4 pb-3 font-bold"
      />
      <QueryView query={pages}>
        {(found) => (
          <Agreement
            pages={found.filter((page) => isAsked(page, params, translate("privacy_policy")))}
            onAgreed={() => navigation.navigate("HomeScreen")}
          />
        )}
      </QueryView>
    </View>
  );
}

/**
 * Only an explicit false asks for a page. With { privacy_policy: false } the privacy page passes
 * under its translated or its English name, and without params no page does.
 */
function isAsked(
  { page_name }: Page,
  params: AllParams["AgreeTermsScreen"],
  privacyPolicy: string,
) {
  // The server names the page in English, whatever the person speaks.
  if (params?.privacy_policy === false && page_name)
    if ([privacyPolicy, PageName.privacy].includes(page_name)) return true;
  // Also reached when the privacy policy is asked for but this page is another one, so both pages
  // can be asked for at once.
  return params?.term_and_condition === false && page_name === PageName.terms;
}

function Agreement({ pages, onAgreed }: { pages: Page[]; onAgreed(): void }) {
  const translate = useTranslate();
  const { locale } = useLocale();
  const delay = useDelay();
  const { submit, isBusy } = useSubmit();
  // An index into pages, and so into titles, not a page's id.
  const [selected, setSelected] = useState(0);
  const [isTicked, setIsTicked] = useState(true);
  // Is not set back, so the button stays disabled during the pause and a second press can't send
  // the agreement again.
  const [hasAgreed, setHasAgreed] = useState(false);
  // Undefined for an empty list, which leaves the web area blank. It is the web view's key too, so
  // a tab with another link mounts a new one.
  const link = pages[selected]?.link;

  // The empty string keeps a page without a title in the list, so that titles and pages share
  // their indexes.
  const titles = pages.map(
    (page) => AppUtils.getLocaleField(page, "title", locale, page.title) ?? "",
  );
  // Titles A, B and C end as "A,B, and C", two as "A, and B", and one as just "A". No titles give
  // an empty string.
  const last = titles.length > 1 ? ` ${translate("and")} ${titles.at(-1)}` : titles.at(-1);
  const terms = [...titles.slice(0, -1), last].join(",");

  async function agree() {
    // The rejection is handled inside the callback: success yields true, while a failure shows its
    // message and yields undefined, which stops agree below.
    const isDone = await submit(() =>
      ProfileApi.agreeTerms().then(
        () => true,
        (failure) => void inform({ title: "Error", text: firstMessage(failure) }),
      ),
    );
    if (!isDone) return;
    setHasAgreed(true);
    // Leaves the check mark in view for 1.5 seconds before the screen is left.
    await delay(1500);
    onAgreed();
  }

  return (
    <>
      {titles.length > 0 && (
        <Segments
          look="underline"
          options={titles.map((label, value) => ({ label, value }))}
          value={selected}
          onChange={setSelected}
        />
      )}
      <View className="flex-1">
        {link && <WebPage key={link} url={link} headers={{ "Accept-Language": locale ?? "km" }} />}
      </View>
      <BottomBar>
        <TouchableOpacity
          role="checkbox"
          aria-checked={isTicked}
          className="min-h-11 flex-row items-center gap-3"
          onPress={() => setIsTicked(!isTicked)}
        >
          <Icon
            set="Ionicons"
            name={isTicked ? "checkbox" : "square-outline"}
            size={24}
            className={isTicked ? "text-brand" : "text-muted-foreground"}
          />
          <TextProximaSoft code="i_read_agree" params={{ terms }} className="flex-1" />
        </TouchableOpacity>
        <Button
          title="agree"
          tone="brand"
          icon={
            hasAgreed ? (
              <Icon set="Ionicons" name="checkmark" size={20} className="text-white" />
            ) : undefined
          }
          disabled={!isTicked || hasAgreed}
          loading={isBusy}
          onPress={() => void agree()}
        />
      </BottomBar>
    </>
  );
}
