/*
 * Lays a dimmed layer over the app with a card on it: the server's page on top, the answer buttons
 * below once a page has loaded, and a close button in the corner. State and requests live in
 * `useConsentTermsController`; this component only hands its values and callbacks on. Terminating
 * doesn't send anything at first but opens `TerminationDialog`, whose confirmation runs the same
 * `decline` as the plain button.
 */
import { useWindowDimensions, View } from "react-native";
import Animated, { LinearTransition } from "react-native-reanimated";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { useDisableAndroidBackButton } from "@/components/layout/useDisableAndroidBackButton";
import { Icon } from "@/components/pictures/Icon";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";

import { ConsentButtons } from "./ConsentButtons";
import { ConsentPage } from "./ConsentPage";
import { TerminationDialog } from "./TerminationDialog";
import { useConsentTermsController } from "./useConsentTermsController";

/**
 * Asks whether the person's data may go to the partner. The card is white in every theme, as the
 * server's page on it is made for that.
 */
export default function ConsentTermsScreen(props: ScreenProps<"ConsentTermsScreen">) {
  const translate = useTranslate();
  const { height } = useWindowDimensions();
  // Leaves 16 on either side: a content width of 400 gives a card of 368. The page gets the same
  // number, so both have to change together.
  const width = useContentWidth() - 32;
  const consent = useConsentTermsController(props);
  // While an answer is on its way, the card's buttons and the close button are locked, so that no
  // second answer follows from them.
  const { isSending } = consent;
  // The ways out of this screen are meant to send an answer, which the system's back button
  // wouldn't do.
  useDisableAndroidBackButton();
  return (
    <View className="flex-1 items-center justify-center bg-black/60">
      <Animated.View layout={LinearTransition.duration(300)}>
        <View
          className="overflow-hidden rounded-2xl bg-white"
          style={{ width, minHeight: 300, maxHeight: height * 0.85 }}
        >
          <ConsentPage
            // A new request loads its page anew, even if it is the same one.
            key={consent.agreement.deeplink}
            page={consent.page}
            width={width}
            isLoaded={consent.isPageLoaded}
            onLoad={consent.endLoading}
            mayNavigate={consent.mayNavigate}
          />
          {consent.hasButtons && (
            <View className="gap-1 border-t border-neutral-200 p-4">
              <ConsentButtons
                agreement={consent.agreement}
                disabled={isSending}
                onAccept={consent.accept}
                onDecline={consent.decline}
                onTerminate={() => consent.setIsConfirming(true)}
              />
            </View>
          )}
          <TouchableOpacity
            role="button"
            aria-label={translate("close")}
            disabled={isSending}
            className="absolute top-2 right-2 size-10 items-center justify-center rounded-full bg-white/80"
            onPress={consent.dismiss}
          >
            <Icon set="Ionicons" name="close" size={22} className="text-neutral-600" />
          </TouchableOpacity>
        </View>
      </Animated.View>
      <TerminationDialog
        visible={consent.isConfirming}
        onClose={() => consent.setIsConfirming(false)}
        onConfirm={consent.decline}
      />
    </View>
  );
}
