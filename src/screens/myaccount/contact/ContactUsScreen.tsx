/*
 * Lists the support phone lines and floats a chat button above them. The lines come from a query,
 * and QueryView hands them to the function inside it once they are there. The chat has a hook of
 * its own and doesn't wait for the lines.
 */
import { ScrollView, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { ContactRow } from "@/screens/chat/shared/ContactRow";
import { useContactSupport } from "@/screens/chat/shared/SupportApi";
import { useChatSupport } from "@/screens/chat/shared/useChatSupport";

/** Support, by phone and by chat. */
export default function ContactUsScreen() {
  // Called without a team, unlike on the enquiry page, which asks for the lines of hr or sale.
  const lines = useContactSupport();
  const { open } = useChatSupport();
  // The chat button lies outside QueryView, so it stays within reach while the lines load, when
  // they fail and when there are none. An empty list counts as a result and gets its own picture
  // and text.
  return (
    <View className="flex-1 bg-background">
      <QueryView query={lines}>
        {(found) =>
          found.length ? (
            <ScrollView contentContainerClassName="py-4">
              <TextProximaSoft
                role="heading"
                code="contact_msg"
                fontSize={16}
                className="px-4 pb-2 font-bold"
              />
              {found.map((line) => (
                <ContactRow key={line.phone_standard} {...line} />
              ))}
            </ScrollView>
          ) : (
            <EmptyState
              text="call_for_support_not_available"
              picture={
                <Icon
                  set="MaterialCommunityIcons"
                  name="headset-off"
                  size={64}
                  className="text-muted-foreground"
                />
              }
            />
          )
        }
      </QueryView>
      <View className="absolute right-5 bottom-[50px] rounded-full bg-info">
        <IconButton
          set="Ionicons"
          icon="chatbubble-ellipses"
          label="support"
          iconClassName="text-white"
          style={{ width: 50, height: 50 }}
          onPress={() => open()}
        />
      </View>
    </View>
  );
}
