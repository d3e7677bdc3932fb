/*
 * Lists the donees page by page, each as a card with a picture, a name and a button that opens
 * DonationScreen. The button passes the whole donee along with the ways to pay that came with the
 * list, so the next screen can show its form without loading either.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { PagedList } from "@/components/lists/PagedList";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";

import { useDoneeList } from "../shared/useDoneeList";
import { NoDonations } from "./NoDonations";

export default function DoneeListScreen({ navigation }: ScreenProps<"DoneeListScreen">) {
  // The width to request for the picture, which is drawn half as high: a content width of 390
  // gives 358 and 179.
  const width = useContentWidth() - 32;
  // The payment and card lists are read from the first page, whichever page the pressed donee is
  // on. A missing list is passed as an empty array, which DonationScreen takes as known.
  const list = useDoneeList();
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={({ id }) => id}
        empty={<NoDonations />}
        contentContainerStyle={{ paddingTop: 16 }}
        skeleton="cover"
        renderItem={({ item }) => (
          <View className="mx-4 mb-4 gap-3 overflow-hidden rounded-lg border border-border bg-card pb-3">
            {item.image && (
              <NetworkFastImage
                source={{ uri: item.image, width }}
                contentFit="cover"
                style={{ width: "100%", height: width / 2 }}
              />
            )}
            <TextProximaSoft fontSize={16} className="px-3 font-bold">
              {item.name}
            </TextProximaSoft>
            <Button
              title={"Donate Now" as string}
              tone="secondary"
              size={44}
              className="mx-3"
              onPress={() =>
                navigation.navigate("DonationScreen", {
                  donee: item,
                  cards: list.first?.card_list ?? [],
                  payments: list.first?.payment_list ?? [],
                })
              }
            />
          </View>
        )}
      />
    </View>
  );
}
