/*
 * Lists past gift card purchases, narrowed by a row of chips, and opens the greeting of a purchase
 * in a modal. Two states drive the screen: the filter, which is part of the query key, and the
 * greeting, which is both the modal's content and the sign that it is open. A tapped item hands
 * its greeting up, the screen stores it, and closing clears it again.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";

import { CloseButton } from "@/components/buttons/CloseButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Chips } from "@/components/choices/Chips";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { PagedList } from "@/components/lists/PagedList";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { ImageRatio } from "@/components/pictures/ImageRatio";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { usePagedQuery } from "@/core/api/usePagedQuery";

import { CardAmount, CardFact } from "./CardFact";
import { GiftPicture } from "./GiftPicture";
import { NoGiftCards } from "./NoGiftCards";
import { type GiftCardPurchase, type Greeting, PrizeApi } from "./PrizeApi";

/**
 * The values are what PrizeApi.getPrizeHistoryList accepts, and the const assertion lets the
 * filter state take its type from them. PrizeApi turns "all" into an undefined filter, while "me"
 * and "friend" are passed on as they are.
 */
const filters = [
  { value: "all", label: "all" },
  { value: "me", label: "for_me" },
  { value: "friend", label: "for_friend_on_zorvik" },
] as const;

/** Purchases come without ids, and two may look the same. */
const idOf = () => undefined;

/** The cards that the person has bought, for whomever. */
export default function GiftCardHistoryScreen() {
  // Typed by the list above, so a new chip widens this state too, and the call to PrizeApi then
  // fails to compile until it accepts the value.
  const [filter, setFilter] = useState<(typeof filters)[number]["value"]>("all");
  // Undefined means that the modal is closed.
  const [greeting, setGreeting] = useState<Greeting>();
  // With the filter in the key, each choice has pages of its own; without it, purchases loaded for
  // "me" could appear under "friend".
  const list = usePagedQuery({
    queryKey: ["prize-history", filter],
    // The history is paged by number, unlike the card lists, which follow a link from page to
    // page.
    fetchPage: ({ number }, signal) => PrizeApi.getPrizeHistoryList(filter, number, signal),
    idOf,
  });
  return (
    <View className="flex-1 bg-background">
      <View className="py-3">
        <Chips options={filters} selected={filter} onSelect={setFilter} />
      </View>
      <PagedList
        list={list}
        idOf={idOf}
        empty={<NoGiftCards text="no_gift_card_data" />}
        skeleton="card"
        renderItem={({ item }) => (
          <GiftCardListHistoryItem data={item} onPressMessage={setGreeting} />
        )}
      />
      <GiftCardHistoryDetailModal data={greeting} onRequestClose={() => setGreeting(undefined)} />
    </View>
  );
}

interface ItemProps {
  data: GiftCardPurchase;
  /**
   * Gets the whole greeting, not an id, since a purchase has none to look it up by.
   */
  onPressMessage(greeting: Greeting): void;
}

/**
 * Draws one purchase. The greeting block appears when there is a message or a picture, so an empty
 * greeting leaves nothing to tap. The message is cut to three lines here, and the modal shows it
 * in full.
 */
function GiftCardListHistoryItem({ data, onPressMessage }: ItemProps) {
  const { additional, date, friend_name } = data;
  return (
    <View className="mx-4 mb-4 gap-2 rounded-xl border border-border bg-card p-3.5">
      <GiftPicture image={data.gift_card_image} />
      <TextProximaSoft fontSize={16}>{data.gift_card_name}</TextProximaSoft>
      {date && <LabelledText label="date" value={date} fontSize="small" className="text-brand" />}
      {(additional?.message || additional?.image) && (
        <>
          <TextProximaSoft code="gift_card_message" fontSize="small" className="font-semibold" />
          <TouchableOpacity
            role="button"
            className="min-h-11 flex-row items-center gap-3 border-l-2 border-brand pl-3"
            onPress={() => onPressMessage(additional)}
          >
            {additional.image && (
              <NetworkFastImage
                source={{ uri: additional.image, width: 50 }}
                style={{ width: 50, height: 50, borderRadius: 5 }}
              />
            )}
            {additional.message && (
              <TextProximaSoft
                fontSize="small"
                numberOfLines={3}
                className="flex-1 text-muted-foreground"
              >
                {additional.message}
              </TextProximaSoft>
            )}
          </TouchableOpacity>
        </>
      )}
      <View className="flex-row flex-wrap justify-between gap-2">
        <CardAmount label="amount" value={data.amount} />
        {friend_name && <CardFact text={`For: ${friend_name}`} />}
      </View>
    </View>
  );
}

interface ModalProps {
  /**
   * Undefined keeps the modal hidden.
   */
  data?: Greeting;
  onRequestClose(): void;
}

/**
 * Shows a greeting at full length. It stays mounted while closed, hence the optional access to
 * data throughout. The box is held to 90% of the height, and a longer greeting scrolls inside it
 * while the close button, placed outside the scroll view, stays in reach.
 */
function GiftCardHistoryDetailModal({ data, onRequestClose }: ModalProps) {
  // Takes off 16 for the padding on either side: a content width of 390 leaves 358 for the
  // picture.
  const width = useContentWidth() - 32;
  return (
    <BackdropModal visible={!!data} onClose={onRequestClose} backdropOpacity={0.3} className="p-4">
      <View className="max-h-[90%] overflow-hidden rounded-xl border border-border bg-popover">
        <ScrollView bounces={false}>
          {data?.image && <ImageRatio source={{ uri: data.image }} width={width} />}
          {data?.message && (
            <TextProximaSoft fontSize={18} className="p-5 leading-relaxed font-bold">
              {data.message}
            </TextProximaSoft>
          )}
        </ScrollView>
        <CloseButton look="overlay" className="absolute top-2 right-2" onPress={onRequestClose} />
      </View>
    </BackdropModal>
  );
}
