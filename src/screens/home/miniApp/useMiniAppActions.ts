/*
 * Ties the names of the actions that a page can ask for to the code that carries them out. An
 * action gets the page's params and a request that tells whether the page is trusted; what it
 * returns or throws is its outcome. Screens and sheets that an action brings up go through `open`,
 * which is given that trust. Choices and payments first pass through a map of running tasks, which
 * lasts as long as the hook's component, so a repeated request joins the one under way.
 */
import { CommonActions } from "@react-navigation/native";
import { useState } from "react";

import { getAccessToken } from "@/core/api/ApiClient";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import type { AllParams, ScreenProps } from "@/core/navigation";
import { AppStore } from "@/core/store";
import type { DeliveryLocation } from "@/core/store/records";
import { cameraPermission } from "@/platform/cameraPermission";
import type { ScannedCode } from "@/platform/CodeScanner";
import type { Opener } from "@/platform/createOpener";
import { openLink } from "@/platform/openLink";
import { openSettings } from "@/platform/openSettings";
import { useVerifyPayment } from "@/screens/payment/shared/run/useVerifyPayment";
import { getDefaultPayment } from "@/screens/payment/shared/ways/getDefaultPayment";

import { ActionError, type MiniAppAction, toParams, toText } from "./MiniAppAction";
import { useMiniAppContext } from "./MiniAppContext";
import { payFromPage } from "./payFromPage";
import { shareFileFromPage, shareFromPage } from "./shareFromPage";

interface Options {
  navigation: ScreenProps<"AppPortalBrowser">["navigation"];
  open: Opener;
  close(): void;
  selectContact(): Promise<unknown>;
}

/**
 * Pages in general are told only the ungated names. The gated ones are listed just in the script
 * for trusted origins.
 */
const forAll = (name: string, run: MiniAppAction["run"]) => ({ name, run, isGated: false });
const forTrusted = (name: string, run: MiniAppAction["run"]) => ({ name, run, isGated: true });
/**
 * Lets a page ask for an action and get an answer, although nothing is done.
 */
const nothing = () => undefined;

/** Fields of the user's record that pages don't get. */
const keptBack = ["addresses", "emergency_contact", "additional"];

/** What a page asks for again while it happens, as after a double tap, happens once and answers both. */
function joinRunning() {
  const running = new Map<string, Promise<unknown>>();
  return (key: string, start: () => Promise<unknown>) => {
    // With two quick requests for "scan", the first stores its promise and the second gets that
    // same promise without a call of `start`. `finally` removes the key after a failure too, so a
    // failed task doesn't stand in the way of the next. It runs later than the `set` below even
    // for a task that settles at once, so no finished task stays in the map.
    const task = running.get(key) ?? start().finally(() => running.delete(key));
    running.set(key, task);
    return task;
  };
}

/** All that the app does for mini-app pages, in the order in which they learn of it. */
export function useMiniAppActions({
  navigation,
  open,
  close,
  selectContact,
}: Options): MiniAppAction[] {
  const { getPin } = useMiniAppContext();
  const { mutateAsync: verify } = useVerifyPayment();
  // State keeps one map for all renders. A map made anew in each render would forget the tasks
  // that are still running.
  const [once] = useState(joinRunning);
  const ownScreen = useOwnScreen();
  const opening =
    (run: MiniAppAction["run"]): MiniAppAction["run"] =>
    (params, request) =>
      open(() => run(params, request), request.isTrusted);
  /** What the person chooses on a screen or sheet of the app's, if anything. */
  const choose = <Choice>(name: string, isTrusted: boolean, start: () => Promise<Choice>) =>
    once(name, () => open(start, isTrusted, Boolean));

  // The key of a payment is its params as JSON: the same payment asked for twice runs once, and
  // one with another amount is a task of its own. The address action spreads the page's options
  // first and sets `onSelect` and `onBack` after them, so the page's values can't take the place
  // of the callback that ends the wait.
  return [
    forAll("ping", () => "pong"),
    forTrusted(
      "app/navigate",
      opening(({ screen, params }) => {
        const name = toText(screen);
        if (name) navigation.dispatch(CommonActions.navigate(name, toParams(params)));
      }),
    ),
    forTrusted(
      "app/nav-open",
      opening((given) => {
        // Pages name the route's params as they do for other screens, or give them as they are.
        const { uri, params } = given.uri ? given : toParams(given.params);
        // `{ uri: "a", params: { id: 1 } }` and `{ params: { uri: "a", params: { id: 1 } } }` both
        // open "a" with `{ id: 1 }`.
        const address = toText(uri);
        if (address) navigation.push("AppPortalBrowser", { uri: address, params });
      }),
    ),
    forTrusted(
      "app/nav-replace",
      opening(({ screen, params }) =>
        // A route that doesn't exist changes nothing.
        ownScreen.replace(toText(screen) as keyof AllParams, toParams(params)),
      ),
    ),
    forAll("app/nav-back", close),
    forAll("app/close", close),
    forAll("app/scan-qr", (_params, { isTrusted }) =>
      choose(
        "scan",
        isTrusted,
        () =>
          new Promise<ScannedCode | undefined>((onCallback) =>
            navigation.push("QrCodeScanner", { onCallback }),
          ),
      ),
    ),
    forAll("app/share", opening(shareFromPage)),
    forAll(
      "app/share-file",
      opening((params) => {
        // The promise isn't returned, so the page has its answer before the sharing ends, and a
        // failure shows up only in the log.
        shareFileFromPage(params).catch((error) => console.warn("Could not share the file", error));
      }),
    ),
    forTrusted(
      "app/open-link",
      opening(async ({ url }) => {
        // A link that doesn't open reaches the page as an error with a code, not as `false`.
        if (await openLink(toText(url) ?? "")) return true;
        throw new ActionError("app/open-link:failed", "The link can't be opened");
      }),
    ),
    forAll(
      "app/open-settings",
      opening(() => openSettings()),
    ),
    forTrusted(
      "app/open-chat",
      opening(({ attributes, tags, identity, websiteToken, baseUrl }) =>
        navigation.navigate("ChatSupportScreen", {
          attributes,
          tags,
          configs: { identity, websiteToken, baseUrl },
        } as AllParams["ChatSupportScreen"]),
      ),
    ),
    forTrusted("request/user", async () => {
      // Without a user record this is an empty list, and the answer holds nothing but the access
      // token. The token is added last, so it wins over a field of the same name in the record.
      const user = Object.entries(AppStore.getState().user.info ?? {});
      const told = user.filter(([field]) => !keptBack.includes(field));
      return { ...Object.fromEntries(told), access_token: await getAccessToken() };
    }),
    forAll("request/pay-with-wallet", nothing),
    forAll("app/select-address", (options, { isTrusted }) =>
      choose(
        "address",
        isTrusted,
        () =>
          new Promise<DeliveryLocation | undefined>((onBack) =>
            navigation.push("SelectLocationScreen", { ...options, onSelect: undefined, onBack }),
          ),
      ),
    ),
    forAll("app/select-contact", (_params, { isTrusted }) =>
      choose("contact", isTrusted, selectContact),
    ),
    forTrusted(
      "payment/get-pin",
      opening(async () => (await getPin()).data),
    ),
    forAll("payment/default-card", async () => {
      // A card answers with `card_id` and an online way with `provider_id`. Any other kind, or no
      // default at all, answers undefined.
      const payment = await getDefaultPayment();
      if (payment?.type === "card") return { card_id: payment.data.id };
      return payment?.type === "online" ? { provider_id: payment.data.value } : undefined;
    }),
    forAll("consolelog", (_params, { raw }) => console.log(raw)),
    forTrusted("payment/pay", (params) =>
      once(JSON.stringify(params), () => open(() => payFromPage(params, { getPin, verify }), true)),
    ),
    forAll("app/camera-permission-check", cameraPermission.check),
    // The phone itself asks only once or twice.
    forAll("app/camera-permission-request", (_params, { isTrusted }) =>
      open(cameraPermission.request, isTrusted, () => true),
    ),
  ];
}
