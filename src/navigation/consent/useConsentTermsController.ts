/*
 * Holds the state of the consent screen: the request it shows, how far its page has loaded, and
 * the answers sent to the server. Answers go through `send`, which turns a failure into a
 * notification, and then the screen closes or leads on.
 */
import { queryOptions, useMutation, useQuery } from "@tanstack/react-query";
import { useEffect, useState } from "react";

import { type Consent, ProfileApi } from "@/core/api/ProfileApi";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import type { ScreenProps } from "@/core/navigation";
import { useNotificationContext } from "@/core/push/InAppNotifications";
import { quickState } from "@/core/store/quickState";
import { firstMessage } from "@/core/utils/ErrorUtils";
import type { Id } from "@/core/utils/sameId";
import { openLink } from "@/platform/openLink";

type Action = Consent["action"];

/**
 * The key begins like that of the settings, so refetching by `["get-app-setting"]` matches this
 * query, too.
 */
const pageQuery = (page_id?: Id | null) =>
  queryOptions({
    queryKey: ["get-app-setting", page_id],
    queryFn: ({ signal }) => ProfileApi.getPageById(page_id!, signal),
    enabled: !!page_id,
  });

export function useConsentTermsController({ route }: ScreenProps<"ConsentTermsScreen">) {
  const { displayNotification } = useNotificationContext();
  const [{ data: agreement, utm_source }, setParams] = useState(route.params);
  const [isPageLoaded, setIsPageLoaded] = useState(false);
  // Unlike `isPageLoaded`, this never goes back to false, so the buttons stay while the page of a
  // new request loads.
  const [hasButtons, setHasButtons] = useState(false);
  const [isConfirming, setIsConfirming] = useState(false);
  // The deeplink seen last. It is compared while rendering, so React renders again with the new
  // request before it shows the old one; without `setLink` that would repeat endlessly.
  const [link, setLink] = useState(route.params.data.deeplink);

  // The open screen takes over what it is opened for anew.
  if (link !== route.params.data.deeplink) {
    setLink(route.params.data.deeplink);
    // Params without a deeplink are noted but not taken over.
    if (route.params.data.deeplink) {
      setParams(route.params);
      setIsPageLoaded(false);
    }
  }

  useEffect(() => quickState.setState({ back_from_consent: true }), []);

  const { page_id, redirect_url } = agreement;
  const page = useQuery(pageQuery(page_id));

  const answer = useMutation({ mutationFn: ProfileApi.agreeTerms });
  // Its promise resolves after a failure as well, so `accept` and `decline` carry on past their
  // `await` either way.
  const send = (action: Action) =>
    answer
      .mutateAsync({ action, utm_source, consent_type: agreement.consent_type ?? "" })
      .catch(
        (failure) => void displayNotification({ title: "", body: firstMessage(failure) ?? "" }),
      );

  const close = useCloseScreen();

  async function accept() {
    await send("accept");
    if (!redirect_url) return;
    void openLink(redirect_url);
    close();
  }

  async function decline() {
    setIsConfirming(false);
    await send("decline");
    close();
  }

  function dismiss() {
    // Not awaited: the screen closes at once, whatever the server says.
    void send("dismiss");
    close();
  }

  return {
    agreement,
    page,
    isPageLoaded,
    endLoading() {
      setIsPageLoaded(true);
      setHasButtons(true);
    },
    /** What the loaded page leads to opens outside the app. */
    mayNavigate(url: string) {
      // Until the page has loaded, true lets its redirects run inside the card. Afterwards false
      // keeps the page where it is.
      if (isPageLoaded) void openLink(url);
      return !isPageLoaded;
    },
    hasButtons,
    isSending: answer.isPending,
    isConfirming,
    setIsConfirming,
    accept,
    decline,
    dismiss,
  };
}
