/*
 * Draws the account tab: the person's card, shortcuts, menu rows and the app's version. The app's
 * settings yield isFull, which decides whether the shortcuts show and the card can be pressed, and
 * which useAccountMenu also takes to make up the menu. A new picture runs through useAvatar: the
 * picked photo is held in local state during the upload, the server's answer goes to saveUser, and
 * then the local copy is dropped.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { HeaderButton } from "@/components/buttons/HeaderButton";
import { ThemeSwitcher } from "@/components/choices/ThemeSwitcher";
import { ListRow } from "@/components/lists/ListRow";
import { showFailure, showToast } from "@/components/overlays/feedback";
import { LabelledText } from "@/components/text/LabelledText";
import { RelvoVerisonLabel } from "@/components/text/RelvoVerisonLabel";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { ProfileApi } from "@/core/api/ProfileApi";
import { useAppSettingApi } from "@/core/api/useAppSettingApi";
import { useSubmit } from "@/core/hooks/useSubmit";
import { currentUserId } from "@/core/user/isStillHere";
import { useUserInfo } from "@/core/user/useUserInfo";
import { deviceInfo } from "@/platform/deviceInfo";
import { pickPhotoData } from "@/platform/photos";

import { ProfileCard } from "./ProfileCard";
import { saveUser } from "./shared/saveUser";
import { useQueryUserProfile } from "./shared/useQueryUserProfile";
import { useAccountMenu } from "./useAccountMenu";

/** The tab of everything that belongs to the person. While the app moves to its partner, it shrinks. */
export default function MyAccountScreen() {
  const { top } = useSafeAreaInsets();
  const user = useUserInfo();
  const { data: settings } = useAppSettingApi();
  // False as long as there are no settings, so the tab starts in its smaller form and grows,
  // rather than offering shortcuts that might have to vanish.
  const isFull = !!settings && !settings.discontinuing_app;
  const { shortcuts, rows, openProfile } = useAccountMenu({ isFull, settings });
  const { avatar, change } = useAvatar();
  // Just the loading state is used from here; the person's data comes from useUserInfo.
  const { isLoading } = useQueryUserProfile();

  return (
    <ScrollView
      className="flex-1 bg-background"
      contentContainerClassName="pb-8"
      style={{ marginTop: top }}
    >
      <View className="h-14 flex-row items-center justify-between px-4">
        <TextProximaSoft
          role="heading"
          code="my_account"
          fontSize={18}
          textTransform="uppercase"
          className="font-bold text-brand"
        />
        <ThemeSwitcher />
      </View>
      {user && (
        <ProfileCard
          userInfo={user}
          avatar={avatar}
          isLoading={isLoading}
          disabled={!isFull}
          onPress={openProfile}
          onImagePress={() => void change()}
        />
      )}
      {isFull && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerClassName="gap-3 px-4 py-4"
        >
          {shortcuts.map(({ label, icon, onPress }) => (
            <HeaderButton
              key={label}
              label={label}
              icon={icon}
              iconSize={24}
              style={{ minWidth: 62, minHeight: 56 }}
              onPress={onPress}
            />
          ))}
        </ScrollView>
      )}
      <View className="pt-2">
        {rows.map(({ label, icon, onPress }) => (
          <ListRow key={label} icon={icon} title={label} onPress={onPress} />
        ))}
      </View>
      <View className="items-center gap-1 pt-6">
        <LabelledText
          label="app_version"
          value={`${deviceInfo.appVersion}.${deviceInfo.buildNumber}`}
          fontSize="small"
          className="text-muted-foreground"
        />
        <RelvoVerisonLabel />
      </View>
    </ScrollView>
  );
}

/** The person's picture. A new one shows at once, and goes again if the server refuses it (optimistic). */
function useAvatar() {
  // Holds a picture only while its upload runs; undefined means that there is none to show in
  // place of the stored one.
  const [avatar, setAvatar] = useState<string>();
  const { submit } = useSubmit();

  const change = () =>
    submit(async () => {
      // Read before the first await, so the answer is saved under the person who began the change
      // even if someone else has signed in by then.
      const userId = currentUserId();
      try {
        const picked = await pickPhotoData({ allowsEditing: true, aspect: [1, 1] });
        // Leaving the picker without a photo ends here, with no upload and no toast; this run
        // hasn't set a picture that would need clearing.
        if (!picked) return;
        setAvatar(picked);
        const { data, message } = await ProfileApi.updateAvatar(picked);
        // Comes before the local picture is cleared below, so that the new one is already stored
        // when the card falls back to it.
        saveUser(userId, data);
        // With || an empty message falls back to "success" too, which ?? would let through.
        showToast({ text: message || "success", type: "success" });
      } catch (failure) {
        showFailure(failure);
      }
      // Reached after success and failure alike, since the catch doesn't throw again. After a
      // failure nothing was saved, so clearing brings the former picture back.
      setAvatar(undefined);
    });

  return { avatar, change };
}
