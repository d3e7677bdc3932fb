/*
 * Gives `SystemBarRoom` a bottom inset of 48 and checks that it becomes a margin, while a page
 * inside reads 0 for it and the other insets unchanged. Were it still 48 inside, a page that pads
 * by it would leave the room twice.
 */
import { render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { SafeAreaInsetsContext, useSafeAreaInsets } from "react-native-safe-area-context";

import { SystemBarRoom } from "./SystemBarRoom";

test("the content ends above Android's navigation bar, and keeps clear of it only once", () => {
  const Page = () => <Text>{JSON.stringify(useSafeAreaInsets())}</Text>;
  render(
    <SafeAreaInsetsContext value={{ top: 32, right: 0, bottom: 48, left: 0 }}>
      <SystemBarRoom>
        <Page />
      </SystemBarRoom>
    </SafeAreaInsetsContext>,
  );
  expect(screen.root).toHaveStyle({ marginBottom: 48 });
  screen.getByText('{"top":32,"right":0,"bottom":0,"left":0}');
});
