/*
 * Lists the people who registered through the user's link, loaded page by page from ReferralApi.
 * The query hook feeds PagedList, which renders a Friend row for each person, or an empty state
 * whose button leads to the invitation screen.
 */
import { View } from "react-native";

import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { useLocale } from "@/core/i18n/useLocale";
import type { ScreenProps } from "@/core/navigation";
import { AppUtils } from "@/core/utils/AppUtils";

import { type Referee, ReferralApi } from "./ReferralApi";

const useGetInviteFriendList = () =>
  usePagedQuery({
    queryKey: ["referees"],
    // The first page is asked for without a page number, as GetInviteFriendList expects: page 1
    // becomes undefined, while page 2 is sent as 2. The signal is passed on so that an abandoned
    // request can be aborted.
    fetchPage: ({ number }, signal) =>
      ReferralApi.GetInviteFriendList(number > 1 ? number : undefined, signal),
    // Names each person by id, the same key that PagedList uses below. The two should stay alike,
    // so that the query and the list agree on which entries are the same person.
    idOf: ({ id }) => id,
  });

/** Who has come through the person's link. */
export default function InviteFiendsListScreen({
  navigation,
}: ScreenProps<"InviteFiendsListScreen">) {
  const list = useGetInviteFriendList();
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={({ id }) => id}
        empty={
          <EmptyState
            text="msg_no_data"
            action={{
              title: "invite_friends",
              // An empty list offers the way to fill it.
              onPress: () => navigation.navigate("InviteFriendScreen"),
            }}
            picture={
              <Icon
                set="Ionicons"
                name="share-social"
                size={70}
                className="text-muted-foreground opacity-50"
              />
            }
          />
        }
        renderItem={({ item }) => <Friend friend={item} />}
      />
    </View>
  );
}

/**
 * One row of the list. The tinted circle is drawn even without an image, which keeps the names
 * aligned, and a missing registration date leaves out its text. The image is requested a little
 * wider, at 40, than the 30 it is drawn at.
 */
function Friend({ friend: { image, fullname, phone, register_date_raw } }: { friend: Referee }) {
  // The month is written as a short name, so the date depends on the language: 5 January 2027
  // reads 05-Jan-2027 in English.
  const { locale } = useLocale();
  return (
    <View className="mx-4 min-h-16 flex-row items-center gap-3 border-b border-border py-2">
      <View className="size-[30px] overflow-hidden rounded-full bg-accent">
        {image && (
          <NetworkFastImage source={{ uri: image, width: 40 }} style={{ width: 30, height: 30 }} />
        )}
      </View>
      <View className="flex-1">
        <TextProximaSoft fontSize={16} className="font-bold">
          {fullname}
        </TextProximaSoft>
        <TextProximaSoft className="text-muted-foreground">{phone}</TextProximaSoft>
      </View>
      {register_date_raw && (
        <TextProximaSoft fontSize="small" className="text-muted-foreground">
          {AppUtils.formatDateWithLocale(register_date_raw, "DD-MMM-YYYY", { locale })}
        </TextProximaSoft>
      )}
    </View>
  );
}
