/*
 * Shows a list from useAds as tiles or rows and puts the filter, search and layout buttons into
 * the screen's header. The data, the search text and the filter choices belong to the caller's
 * useAds; only the layout and what is open are kept here. Typing changes the search in useAds,
 * which asks again after a pause, while choices from the sheet wait for a reload. The screens for
 * favorites, own ads, a seller and search results differ only in the props they pass.
 */
import { type ComponentProps, type ReactElement, useEffect, useState } from "react";
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { SearchField } from "@/components/fields/SearchField";
import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { useMainStackNavigation } from "@/core/navigation";
import { useUserInfo } from "@/core/user/useUserInfo";

import { GridCard } from "../cards/GridCard";
import { ListCard } from "../cards/ListCard";
import { useAdHearts } from "../cards/useAdHearts";
import { AdFilterSheet } from "../filter/AdFilterSheet";
import type { MarketPost } from "../parts/MarketPost";
import type { Ads } from "./useAds";
import { useOpenAd } from "./useOpenAd";

interface Props {
  /**
   * Must come from useAds or keep its shape, since the search, filters, reload and pages are all
   * used. A screen may replace the entries, as the one for own ads does to leave out deleted ones.
   */
  ads: Ads;
  /** Scrolls with the ads. */
  header?: ReactElement;
  /** What there is in place of ads. */
  empty: Pick<ComponentProps<typeof EmptyState>, "text" | "action">;
  /** Without it there is nothing to search within the list. */
  searchHint?: string;
  /** "status" for the person's own ads. */
  filter?: "plain" | "status";
  /** What the person can do with an own ad; such cards have no heart. */
  menuOf?(ad: MarketPost): ReactElement;
  /** Opens ads that nobody else can see yet. */
  onOpenUnpublished?(ad: MarketPost): void;
}

/** Ads as tiles or rows, with what the screen's header offers to narrow them. */
export function AdList({
  ads,
  header,
  empty,
  searchHint,
  filter,
  menuOf,
  onOpenUnpublished,
}: Props) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const ownerId = useUserInfo()?.id ?? 0;
  const [isListMode, setIsListMode] = useState(false);
  const [isSearching, setIsSearching] = useState(false);
  const [isFiltering, setIsFiltering] = useState(false);
  // Looks the ad up before opening it; its status feeds the SubmitStatus at the bottom.
  const { openAd, status } = useOpenAd();
  const { list, search, setSearch, reload } = ads;
  // Hooks have to run on every render, so this is called even where menuOf replaces the hearts;
  // the cards then get undefined.
  const hearts = useAdHearts(list.first, reload);

  // An empty result keeps its search and filters, to be widened again.
  const hasTools = list.entries.length > 0 || (!!searchHint && ads.isNarrowed);
  // The buttons close over the current state, so the header is set again when any of it changes.
  // Otherwise toggleSearch, for example, would keep the first isSearching and could open the field
  // but never close it. The search text is cleared both on opening and on closing, so no search
  // goes on unseen once the field is gone, and useAds passes an empty text on with a delay of 0
  // instead of 1000 ms.
  useEffect(() => {
    const toggleSearch = () => {
      setSearch("");
      setIsSearching(!isSearching);
    };
    // Without tools, headerRight becomes a function that returns null, which also takes away
    // buttons set earlier.
    navigation.setOptions({
      headerRight: () =>
        hasTools ? (
          <View className="flex-row">
            {filter && (
              <IconButton
                set="Ionicons"
                icon="funnel-outline"
                label="filter"
                className="w-10"
                onPress={() => setIsFiltering(true)}
              />
            )}
            {searchHint && (
              <IconButton
                set="Ionicons"
                icon="search"
                label="search"
                className="w-10"
                onPress={toggleSearch}
              />
            )}
            <IconButton
              set="Ionicons"
              icon={isListMode ? "grid-outline" : "list"}
              label={isListMode ? "show_as_tiles" : "show_as_list"}
              className="w-10"
              onPress={() => setIsListMode(!isListMode)}
            />
          </View>
        ) : null,
    });
  }, [navigation, hasTools, filter, searchHint, isSearching, isListMode, setSearch]);

  // Only a screen that passes onOpenUnpublished treats such ads apart: there, a status other than
  // "published" goes to the callback. Everywhere else each ad goes through openAd, whatever its
  // status.
  const open = (ad: MarketPost) =>
    onOpenUnpublished && ad.status !== "published" ? onOpenUnpublished(ad) : void openAd(ad.id);
  // Both cards take the same props here, so the switch needs no other branch than the column count
  // and the padding.
  const Card = isListMode ? ListCard : GridCard;

  // The new key on switching layouts mounts the list afresh, so it starts at the top again. In the
  // filter sheet, onChange only stores the choices; onApply calls reload, which copies them into
  // the query. Picking three filters and then applying them thus makes one request, not three.
  return (
    <View className="flex-1 bg-background">
      {isSearching && searchHint && (
        <SearchField
          autoFocus
          value={search}
          onChangeText={setSearch}
          placeholder={searchHint}
          isBusy={list.isOutdated}
          className="px-3 py-2"
        />
      )}
      <PagedList
        // Tiles and rows don't share their places.
        key={isListMode ? "rows" : "tiles"}
        list={list}
        idOf={(ad) => ad.id}
        columns={isListMode ? 1 : 2}
        header={header}
        renderItem={({ item }) => (
          <View className={isListMode ? "px-3 py-1.5" : "items-center py-1.5"}>
            <Card
              item={item}
              ownerId={ownerId}
              hearts={menuOf ? undefined : hearts}
              menu={menuOf?.(item)}
              onPress={open}
            />
          </View>
        )}
        empty={<EmptyState {...empty} />}
      />
      {filter && (
        <AdFilterSheet
          open={isFiltering}
          hasStatus={filter === "status"}
          choices={ads.choices}
          onChange={ads.choose}
          onApply={() => void reload()}
          onClose={() => setIsFiltering(false)}
        />
      )}
      <SubmitStatus {...status} />
    </View>
  );
}
