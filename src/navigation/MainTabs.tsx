/*
 * Builds the bottom tab bar and mounts the signed-in services beside it. The tabs are made once,
 * outside the component, by `toTab`, which takes each screen's component and layout from its route
 * name. `MainTabs` then decides by the server's settings which of them the navigator gets.
 */
import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { Platform, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Icon } from "@/components/pictures/Icon";
import { FitText } from "@/components/text/FitText";
import { TextI18n } from "@/components/text/TextI18n";
import { useThemeVars } from "@/components/theme/ThemeProvider";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import type { AllParams, TabName } from "@/core/navigation";
import { TabBadge } from "@/screens/chat/shared/TabBadge";

import { routes } from "./routes";
import { tabColumnLayout, tabLayout } from "./screenLayout";
import { SignedInServices } from "./SignedInServices";
import { toComponent } from "./toComponent";

const Tab = createBottomTabNavigator<Pick<AllParams, TabName>>();

const withLabels = !(Platform.OS === "ios" && Platform.isPad);

/**
 * Returns an element and is called as a function, since a navigator takes only screens, groups and
 * fragments as children and rejects a wrapper component. The calls stand outside `MainTabs` so
 * that `toComponent` runs once for each tab: a new component at every draw would make the
 * navigator mount the screen anew.
 */
const toTab = (
  name: TabName,
  label: TranslationKey,
  icon: (props: { color: string; focused: boolean }) => React.ReactNode,
) => (
  <Tab.Screen
    key={name}
    name={name}
    component={toComponent(name)}
    layout={routes[name].isWide ? tabLayout : tabColumnLayout}
    options={{
      // A function, so that the label follows the active or inactive colour. `TextI18n` looks the
      // text up when it is drawn, not when the module loads.
      tabBarLabel: ({ color }) => (
        <FitText
          fontSize={10}
          fontWeight="bold"
          color={color}
          textAlign="center"
          textTransform="uppercase"
        >
          <TextI18n code={label} />
        </FitText>
      ),
      tabBarIcon: icon,
    }}
  />
);

const home = toTab("HomeTabScreen", "home", ({ color }) => (
  <Icon set="MaterialIcons" name="home" size={26} color={color} />
));
/**
 * The array can stand among the navigator's children because `toTab` gives each tab a key.
 */
const services = [
  toTab("GlobalSearchScreen", "search", ({ color }) => (
    <Icon set="MaterialIcons" name="search" size={26} color={color} />
  )),
  toTab("OrdersMainScreen", "track_orders", ({ color }) => (
    <Icon set="MaterialIcons" name="receipt" size={26} color={color} />
  )),
];
const inbox = toTab("InboxScreen", "inbox", ({ color, focused }) => (
  <View>
    <Icon set="MaterialCommunityIcons" name="inbox-arrow-down" size={24} color={color} />
    <TabBadge focused={focused} />
  </View>
));
const account = toTab("MyAccountScreen", "account", ({ color }) => (
  <Icon set="MaterialCommunityIcons" name="camera-account" size={24} color={color} />
));

/** The screen of `HomeScreen`. */
export default function MainTabs() {
  // While the settings load, the bar has an opacity of 0 but keeps its height, so nobody sees it
  // grow from three tabs to five and the screens do not shift.
  const { data: settings, isLoading } = useAppSettingApi();
  const vars = useThemeVars();
  // Added to the bar's 56 so that the tabs stay clear of the system's area at the bottom: an inset
  // of 34 gives a height of 90.
  const { bottom } = useSafeAreaInsets();
  // Without settings, or with `discontinuing_app` set, only home, inbox and account remain.
  // Otherwise search and orders come between home and inbox.
  const hasServices = settings && !settings.discontinuing_app;

  return (
    <>
      <Tab.Navigator
        initialRouteName="HomeTabScreen"
        backBehavior="initialRoute"
        screenOptions={{
          headerShown: false,
          tabBarShowLabel: withLabels,
          tabBarLabelPosition: "below-icon",
          tabBarHideOnKeyboard: true,
          tabBarActiveTintColor: `hsl(${vars?.["--brand"]})`,
          tabBarInactiveTintColor: `hsl(${vars?.["--foreground"]})`,
          // Khmer letters need more height than the bar usually has.
          tabBarStyle: { height: 56 + bottom, borderTopWidth: 1, opacity: isLoading ? 0 : 1 },
        }}
      >
        {home}
        {hasServices && services}
        {inbox}
        {account}
      </Tab.Navigator>
      <SignedInServices />
    </>
  );
}
