/*
 * Runs the two-tab form that creates an ad or, when the route brings one, edits it. The values of
 * both tabs live here, so they survive switching although only one tab is mounted at a time.
 * Saving goes through `save`: check the fields, upload the media, send the request, then `finish`
 * tells the person and leaves the screen. All of that runs inside `submit`, which is also given a
 * way to find out whether the ad was already stored.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Segments } from "@/components/choices/Segments";
import { SwipeArea } from "@/components/choices/SwipeArea";
import { FormPage } from "@/components/layout/FormPage";
import { inform } from "@/components/overlays/feedback";
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { translateSync } from "@/core/i18n/I18n";
import type { ScreenProps } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";
import { delay } from "@/core/utils/CoreUtils";
import { useAddressBook } from "@/screens/address/shared/useAddressBook";

import { FloatingButton } from "../parts/FloatingButton";
import { MarketApi } from "../parts/MarketApi";
import { useRefreshAd } from "../parts/useRefreshAd";
import { type AdContactValue, type AdInfoValue, incompleteTab, infoOf, toInput } from "./AdForm";
import { ContactTab } from "./ContactTab";
import { InfoTab } from "./InfoTab";
import { isSaved as isAdSaved } from "./isSaved";
import { savedPlace, startContact } from "./startContact";
import { useAdMedia } from "./useAdMedia";

const tabs = [
  { value: "info", label: "Info" },
  { value: "contact", label: "Contact" },
] as const;
/**
 * Derived from `tabs`, so it is "info" or "contact" and follows the list when that changes.
 */
type Tab = (typeof tabs)[number]["value"];

/** Puts up an ad, or changes one. */
export default function CreateProductScreen({ route }: ScreenProps<"CreateProductScreen">) {
  // Undefined for a new ad; every choice between creating and editing below rests on this.
  const ad = route.params;
  const user = useUserInfo();
  const { addresses } = useAddressBook();
  const [tab, setTab] = useState<Tab>("info");
  const [isIncomplete, setIsIncomplete] = useState(false);
  const [info, setInfo] = useState<AdInfoValue>(() => infoOf(ad));
  // State without a setter, to compute it once: later changes to `user` leave the starting contact
  // as it was.
  const [ownContact] = useState(() => startContact(ad, user));
  // Only what the person changed. It is merged last, so if the address book arrives after a phone
  // number was typed, the place fills in and the typed number stays.
  const [newContact, setNewContact] = useState<Partial<AdContactValue>>({});
  // The address book may come after the screen.
  const contact = {
    ...ownContact,
    ...(ad || ownContact.address ? undefined : savedPlace(addresses)),
    ...newContact,
  };
  const media = useAdMedia(ad?.galleries ?? []);
  const refreshAd = useRefreshAd();
  const screen = useOwnScreen();
  const { submit, ...status } = useSubmit();
  // Hides the busy sign during the pause and the message in `finish`, while `submit` is still
  // running.
  const [isSaved, setIsSaved] = useState(false);

  // For switches made by the person, which also remove the red line. `save` calls `setTab`
  // directly, because it sets that line itself.
  const open = (next: Tab) => {
    setTab(next);
    setIsIncomplete(false);
  };

  // Runs after a create or an edit, and also when `find` discovers that the ad is stored. Leaving
  // comes last, after the message has been awaited.
  async function finish(message?: string) {
    refreshAd(ad?.id);
    setIsSaved(true);
    // Also told on another screen: whoever hears nothing puts the ad up again.
    await delay(1000);
    await inform({ title: "Success", text: ad ? "Update your ads success." : message });
    if (ad) screen.close();
    else screen.returnTo("MyproductScreen");
    return true;
  }

  async function save() {
    const missing = incompleteTab(info, contact);
    if (missing) setTab(missing);
    setIsIncomplete(!!missing);
    // Missing fields are thrown in here and not before `submit`, so they reach it the same way as
    // a refused request.
    const send = async () => {
      if (missing) throw new Error("Please fill all require filed.");
      // Media must be ready first, as the request contains the gallery. A failure brings up the
      // info tab, where the media are chosen, and replaces the error with a translated one.
      const gallery = await media.toGallery().catch(() => {
        setTab("info");
        throw new Error(translateSync("msg_video_upload_failed"));
      });
      // No gallery without an error means stop quietly: nothing is sent and `finish` doesn't run.
      if (!gallery) return undefined;
      const input = toInput(info, contact, gallery);
      if (!ad) return finish((await MarketApi.createAds(input)).message);
      await MarketApi.editAds({ ...input, item_id: ad.id });
      return finish();
    };
    // Gathered before sending, so the comparison uses the `info` and `contact` of this attempt and
    // not what is typed later.
    const wanted = { info, contact, count: media.entries.length, added: media.added };
    // Locked until the person has read how it went: another press would put the ad up twice.
    await submit(send, {
      find: async () => ((await isAdSaved(wanted, ad)) ? finish() : undefined),
    });
  }

  return (
    <View className="flex-1 bg-background">
      <Segments
        options={tabs}
        value={tab}
        onChange={open}
        look="underline"
        fontSize={17}
        className={isIncomplete ? "border-b-2 border-destructive" : undefined}
      />
      <SwipeArea onSwipe={(step) => open(step === 1 ? "contact" : "info")}>
        <FormPage contentContainerClassName="p-4 pb-28">
          {tab === "info" ? (
            <InfoTab
              value={info}
              onChange={(changes) => setInfo((current) => ({ ...current, ...changes }))}
              media={media}
              isEditing={!!ad}
            />
          ) : (
            <ContactTab
              value={contact}
              onChange={(changes) => setNewContact((current) => ({ ...current, ...changes }))}
            />
          )}
        </FormPage>
      </SwipeArea>
      <FloatingButton icon={ad ? "pencil" : "checkmark"} label="save" onPress={() => void save()} />
      <SubmitStatus
        {...status}
        isBusy={status.isBusy && !isSaved && !media.isAwaited}
        position="BOTTOM"
        duration={7000}
      />
      <LoadingModal visible={media.isAwaited}>
        <View className="m-4 max-w-sm gap-4 rounded-[15px] border border-border bg-popover p-4">
          <TextProximaSoft code="msg_video_on_its_way" className="text-center" />
          <Button title="cancel" tone="secondary" onPress={media.stopWaiting} />
        </View>
      </LoadingModal>
    </View>
  );
}
