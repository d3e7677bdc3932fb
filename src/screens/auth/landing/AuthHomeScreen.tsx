/*
 * Shows guests the services they can browse and the ways to sign in or register. Two requests feed
 * it: registration supplies the gate that says whether new accounts are accepted, and menu
 * supplies the services and modules. Registration by phone and the social sign-in of a new person
 * both pass the gate, and open a modal instead of the next screen when it is closed. An
 * invitation's code travels with either of them as referral_code. The location, the push token and
 * Apple's availability arrive in their own time, and the screen renders without waiting for them.
 */
import { useEffect, useState } from "react";
import { ScrollView, View } from "react-native";
import Animated, { LinearTransition } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { LoadError } from "@/components/lists/LoadError";
import { AppMaintenanceModeView } from "@/components/overlays/AppMaintenanceModeView";
import { confirm } from "@/components/overlays/feedback";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { RelvoVerisonLabel } from "@/components/text/RelvoVerisonLabel";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { useAppMaintenanceMode } from "@/core/ServiceMaintenance";
import { useServiceList } from "@/core/serviceMenu/explore/useServiceList";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { useSunsettingStateDispatcher } from "@/core/sunsetting/useSunsettingStateDispatcher";
import { AppUtils } from "@/core/utils/AppUtils";
import { getCurrentLocation } from "@/core/utils/LocationUtils";
import { deviceInfo } from "@/platform/deviceInfo";
import { identity } from "@/platform/identity";
import type { Coordinate } from "@/platform/location";
import { signInKits } from "@/platform/signInKits";

import { useFcmToken } from "../parts/useFcmToken";
import { useSocialLogin } from "../signIn/useSocialLogin";
import { BrandGlow, GuestHeader } from "./GuestHeader";
import { LegalNotice } from "./LegalNotice";
import { RegistrationClosedCard, RegistrationClosedModal } from "./RegistrationClosed";
import { ServiceMenu } from "./ServiceMenu";
import { SignInCard } from "./SignInCard";
import { useAppRegisterEnabled } from "./useAppRegisterEnabled";
import { useInvitation } from "./useInvitation";

/** The first screen of everyone who isn't signed in. */
export default function AuthHomeScreen({ navigation }: ScreenProps<"AuthHomeScreen">) {
  const translate = useTranslate();
  const { bottom } = useSafeAreaInsets();
  const { apiMaintenanceMode, retry } = useAppMaintenanceMode();
  useSunsettingStateDispatcher();
  const registration = useAppRegisterEnabled();
  // Undefined until the first answer. In that time neither the services nor the closed card is
  // drawn, and registering isn't offered.
  const gate = registration.data;
  const menu = useServiceList();
  const { fcmToken } = useFcmToken({ asks: false });
  const [location, setLocation] = useState<Coordinate>();
  // Starts as false, so the Apple button appears once the device has confirmed that it is
  // available.
  const [hasApple, setHasApple] = useState(false);
  const [isClosedModalOpen, setIsClosedModalOpen] = useState(false);
  // findCode looks up the code when it is needed, and busy covers the screen's wait for it through
  // SubmitStatus below.
  const { busy, findCode } = useInvitation();

  useEffect(() => {
    // Ends a provider session left from before, so a new attempt starts from nobody. These three
    // calls are independent, and a failure of one is swallowed because the landing works without
    // it.
    identity.signOut().catch(() => {});
    getCurrentLocation().then(setLocation, () => {});
    signInKits.isAppleAvailable().then(setHasApple, () => {});
  }, []);

  const social = useSocialLogin({
    fcmToken,
    location,
    // Runs for a person whom the platform doesn't know yet. A known account signs in without
    // coming here, so a closed registration doesn't lock it out.
    onPhoneRequired({ firebaseToken, profile }, referral_code) {
      if (gate?.disable) return setIsClosedModalOpen(true);
      // The empty object stands in for a location that is missing, as taking fields from undefined
      // would throw. Both coordinates are then undefined.
      const { latitude, longitude } = location ?? {};
      navigation.navigate("AuthSocialSetPhoneScreen", {
        ...profile,
        firebaseToken,
        referral_code,
        location: { latitude, longitude },
      });
    },
  });

  // Either error's retry asks for everything again, so when both requests failed one press is
  // enough.
  const reload = () => {
    retry();
    void registration.reload();
    void menu.reload();
  };

  const handleRegistation = async () => {
    if (gate?.disable) return setIsClosedModalOpen(true);
    // Without an invitation the code is an empty string, which is what the next screen gets as its
    // param.
    const referral_code = (await findCode()) ?? "";
    navigation.navigate("AuthRegisterVerifyPhoneScreen", { referral_code });
  };

  // Takes no notice of which module was pressed, because a guest can't open any of them from here.
  // Agreeing leads into the same registration as the Register button, gate included.
  const handlePressModule = async () => {
    const title = `${translate("msg_auth_to_proceed")}!`;
    if (await confirm({ title, action: "register" })) await handleRegistation();
  };

  // Services are open to guests, so this navigates at once, with no confirmation and no look at
  // the gate.
  const openService = (service: ServiceMenuItem) =>
    navigation.navigate("GetStartStoreListingByServiceScreen", {
      service,
      title: AppUtils.getLocaleField(service, "name", null, service.name),
    });

  // The middle depends on the gate: closed shows the card, open shows the services or their error,
  // and a failed gate request shows its own error. The sign-in card stays in each case, so people
  // with an account can always get in. The maintenance view has its retry button only while
  // neither request has failed, since LoadError already brings one.
  return (
    <View className="flex-1 bg-background">
      <BrandGlow />
      <GuestHeader />
      <AppMaintenanceModeView>
        {!registration.error && !menu.error && (
          <Button
            title="retry"
            size={44}
            tone="outline"
            className="mx-4 mt-3 px-8 self-center"
            onPress={retry}
          />
        )}
      </AppMaintenanceModeView>
      <ScrollView
        contentContainerClassName="mx-auto w-full max-w-2xl gap-4 px-4 pt-2"
        contentContainerStyle={{ paddingBottom: bottom + 16 }}
      >
        {registration.error && <LoadError error={registration.error} onRetry={reload} />}
        {gate?.disable && <RegistrationClosedCard gate={gate} />}
        {gate && !gate.disable && (
          <>
            <TextProximaSoft
              code="explore_our_services"
              role="heading"
              fontSize={22}
              fontWeight="bold"
            />
            {menu.error ? (
              <LoadError error={menu.error} onRetry={reload} />
            ) : (
              <ServiceMenu
                services={menu.services}
                modules={menu.modules}
                disabled={apiMaintenanceMode}
                onPress={openService}
                onPressModule={() => void handlePressModule()}
              />
            )}
          </>
        )}
        {/* The services push it down as they come: at once, a finger would meet the wrong button. */}
        <Animated.View layout={LinearTransition.duration(300)} style={{ gap: 16 }}>
          <SignInCard
            title={gate?.disable ? "login" : "join_us"}
            canRegister={!!gate && !gate.disable}
            onLogin={() => navigation.navigate("AuthLoginScreen")}
            onRegister={handleRegistation}
            onFacebook={social.loginWithFacebook}
            onGoogle={social.loginWithGmail}
            onApple={hasApple && social.loginWithAppleId}
          />
          <LegalNotice />
          <View className="gap-1">
            <TextProximaSoft fontSize="small" textAlign="center" className="text-muted-foreground">
              <TextI18n code="app_version" />: {deviceInfo.appVersion}
            </TextProximaSoft>
            <RelvoVerisonLabel />
          </View>
        </Animated.View>
      </ScrollView>
      <SubmitStatus
        isBusy={social.busy || busy}
        error={social.error}
        clearError={social.clearError}
      />
      {gate && (
        <RegistrationClosedModal
          gate={gate}
          visible={isClosedModalOpen}
          onClose={() => setIsClosedModalOpen(false)}
        />
      )}
    </View>
  );
}
