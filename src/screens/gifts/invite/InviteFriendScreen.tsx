/*
 * Explains the referral programme and offers two ways to pass on the user's link: the share sheet
 * and a QR code for a friend to scan. One query loads the picture, the steps, the message and the
 * link together. Steps shows the explanation and Ways the buttons, while a header button opens the
 * list of friends already invited.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { useEffect } from "react";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { BottomBar } from "@/components/layout/BottomBar";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { QueryView } from "@/components/lists/QueryView";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { share } from "@/platform/share";

import { type ReferralProgramme, ReferralApi } from "./ReferralApi";

/**
 * Kept outside the component because nothing in it depends on props or state. The key has no
 * variable part, so one cached answer serves whoever uses this query.
 */
const programmeQuery = queryOptions({
  queryKey: ["referral-programme"],
  queryFn: ({ signal }) => ReferralApi.GetInviteFriendListInstruction(signal),
});

const useGetInviteFriendListInstruction = () => useQuery(programmeQuery);

/** How inviting works, and the person's own link to do it with. */
export default function InviteFriendScreen({ navigation }: ScreenProps<"InviteFriendScreen">) {
  const programme = useGetInviteFriendListInstruction();

  // The button needs the navigation object, so it is set from inside the screen and not in the
  // route table.
  useEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <IconButton
          set="Ionicons"
          icon="list"
          label="invited_friends"
          onPress={() => navigation.navigate("InviteFiendsListScreen")}
        />
      ),
    });
  }, [navigation]);

  // The buttons appear only when the programme has a link, since both need one. That check is also
  // what makes the non-null assertion in onScan hold, as TypeScript does not carry the narrowing
  // into the callback.
  return (
    <View className="flex-1 bg-background">
      <QueryView query={programme}>
        {(found) => (
          <>
            <Steps programme={found} />
            {found.deeplink && (
              <Ways
                link={found.deeplink}
                message={found.referal_message}
                onScan={() =>
                  navigation.navigate("InviteFiendScanQrCodeScreen", { deplink: found.deeplink! })
                }
              />
            )}
          </>
        )}
      </QueryView>
    </View>
  );
}

/**
 * Shows the picture, title and steps, and leaves out whichever of picture and steps is missing.
 * Step titles serve as React keys, so they need to be distinct within a programme.
 */
function Steps({ programme: { image, title, steps } }: { programme: ReferralProgramme }) {
  // Used for both sides of the picture, which makes it square: a content width of 390 gives 350 by
  // 350.
  const width = useContentWidth() - 40;
  return (
    <ScrollView contentContainerClassName="gap-4 p-5">
      {image && (
        <NetworkFastImage
          source={{ uri: image, width: 400 }}
          loadingSource={{ uri: image, width: 400, quality: 80 }}
          contentFit="cover"
          style={{ width, height: width, borderRadius: 20 }}
        />
      )}
      <TextProximaSoft role="heading" fontSize={24} className="font-bold">
        {title}
      </TextProximaSoft>
      {steps?.map((step) => (
        <View key={step.title} className="gap-1">
          <TextProximaSoft fontSize={18} className="font-bold">
            {step.title}
          </TextProximaSoft>
          <TextProximaSoft className="leading-relaxed">{step.description}</TextProximaSoft>
        </View>
      ))}
    </ScrollView>
  );
}

interface WaysProps {
  link: string;
  message?: string | null;
  /**
   * Left to the screen, which knows the navigation; sharing needs no other screen and is handled
   * in Ways itself.
   */
  onScan(): void;
}

function Ways({ link, message, onScan }: WaysProps) {
  const translate = useTranslate();
  const onShare = () => {
    // An empty message from the server falls back to the translated one as well, which ?? would
    // not do.
    const text = message || translate("invite_friend_message");
    // The link stands both inside the message and in url. With the message "Join me" the text
    // reads "Join me, AppLink :" followed by the link. A rejected share is dropped without a
    // notice, and the user stays on this screen.
    share({ title: "App link", message: `${text}, AppLink :${link}`, url: link }).catch(() => {});
  };
  return (
    <BottomBar className="flex-row">
      <Button title="share_link" tone="brand" className="flex-1" onPress={onShare} />
      <Button title="scan_qr_code" tone="outline" className="flex-1" onPress={onScan} />
    </BottomBar>
  );
}
