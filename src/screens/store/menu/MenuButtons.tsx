/*
 * Draws the store's buttons in one row and passes each press to the menu object, which also says
 * whether the store is a favorite. Details are always offered; the flags decide about the others.
 */
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";

import type { Menu } from "./useMenu";

interface Props {
  menu: Menu;
  hasFavorite: boolean;
  hasShare: boolean;
  /**
   * Left out where search has its own button, as in LayoutOne.
   */
  hasSearch?: boolean;
}

/**
 * Spread into each button to keep them alike. `as const` keeps the literal types, which would
 * otherwise widen to plain strings.
 */
const look = { set: "Ionicons", look: "overlay", size: 20 } as const;

/** What can be done with a store, above its picture. */
export const MenuButtons = ({ menu, hasFavorite, hasShare, hasSearch }: Props) => (
  <View className="flex-row">
    {hasFavorite && (
      <IconButton
        {...look}
        icon={menu.isFavorite ? "heart" : "heart-outline"}
        label="favorites"
        isOn={menu.isFavorite}
        iconClassName={menu.isFavorite ? "text-destructive" : undefined}
        onPress={menu.toggleFavorite}
      />
    )}
    {hasShare && (
      <IconButton {...look} icon="share-social-outline" label="share" onPress={menu.share} />
    )}
    <IconButton
      {...look}
      icon="information-circle-outline"
      label="details"
      onPress={menu.showInfo}
    />
    {hasSearch && <IconButton {...look} icon="search" label="search" onPress={menu.search} />}
  </View>
);
