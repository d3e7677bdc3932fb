/*
 * Draws a menu's categories as a column of radio entries, with "all" as the list's header. It
 * holds no choice of its own: a press goes to `setCategory` from `useCategory`, and the category
 * that comes back decides which entry is marked. While there are no categories, the room below
 * "all" shows a skeleton, a retry button or nothing, in that order of precedence. Sizes derive
 * from the rail's width.
 */
import { FlatList, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Skeleton } from "@/components/lists/Skeleton";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import { AppUtils } from "@/core/utils/AppUtils";
import { sameId } from "@/core/utils/sameId";

import type { Categories } from "./useCategory";

export interface CategoryRailProps {
  width: number;
  categories: Categories;
}

interface Props extends CategoryRailProps {
  /** Below the last one. */
  space: number;
  /** "All" stays in sight while the others scroll. */
  isAllPinned?: boolean;
}

/** A menu's categories, one below the other. */
export function CategoryRail({
  width,
  categories: { category: selected, setCategory, ...categories },
  space,
  isAllPinned = false,
}: Props) {
  const translate = useTranslate();
  const { locale } = useLocale();
  // The measure for all pictures. A rail 80 wide gives 20, so the "all" icon is 0.8 * 20 + 4 = 20,
  // a category's image 28 and the icon that stands in for a missing image 20.
  const picture = width / 4;
  // Marked while no category is selected. Its press hands over nothing, which `useCategory` still
  // keeps as a choice, so the category that the menu was opened for doesn't come back.
  const all = (
    <Entry
      name={translate("all").toUpperCase()}
      isSelected={!selected}
      minHeight={picture}
      onPress={() => setCategory()}
    >
      <Icon set="MaterialCommunityIcons" name="select-all" size={0.8 * picture + 4} />
    </Entry>
  );
  // The header counts as child 0 of the scroll view, hence the index that pins it. Keys carry the
  // index as well, so that an id that occurs twice still gives two distinct keys.
  return (
    <FlatList
      role="radiogroup"
      aria-label={translate("category")}
      showsVerticalScrollIndicator={false}
      data={categories.list}
      keyExtractor={({ id }, index) => `${id}-${index}`}
      ListHeaderComponent={all}
      ListEmptyComponent={
        categories.isLoading ? (
          <RailSkeleton size={width} />
        ) : categories.error ? (
          <TouchableOpacity
            role="button"
            className="items-center justify-center gap-1.5 px-1.5"
            style={{ height: width }}
            onPress={categories.retry}
          >
            <Icon
              set="Ionicons"
              name="cloud-offline-outline"
              size={picture}
              className="text-muted-foreground"
            />
            <TextProximaSoft code="retry" fontSize={13} className="font-medium text-brand" />
          </TouchableOpacity>
        ) : null
      }
      stickyHeaderIndices={isAllPinned ? [0] : undefined}
      contentContainerStyle={{ paddingBottom: space }}
      renderItem={({ item }) => (
        <Entry
          name={AppUtils.getLocaleField(item, "name", locale, item.name_en) ?? ""}
          isSelected={sameId(item.id, selected?.id)}
          minHeight={width}
          onPress={() => setCategory(item)}
        >
          {item.icon ? (
            <NetworkFastImage
              source={{ uri: item.icon, width: 50 }}
              contentFit="contain"
              style={{ width: picture + 8, height: picture + 8 }}
            />
          ) : (
            <Icon
              set="Ionicons"
              name="ellipsis-horizontal"
              size={picture}
              className="text-muted-foreground"
            />
          )}
        </Entry>
      )}
    />
  );
}

interface EntryProps {
  name: string;
  isSelected: boolean;
  minHeight: number;
  onPress(): void;
  children: React.ReactElement;
}

/**
 * The selected entry is disabled, so pressing it again doesn't set the same choice once more. The
 * height is only a minimum, for a name of up to three lines can need more.
 */
const Entry = ({ name, isSelected, minHeight, onPress, children }: EntryProps) => (
  <TouchableOpacity
    role="radio"
    aria-checked={isSelected}
    aria-label={name}
    disabled={isSelected}
    className={cn(
      "items-center justify-center gap-1.5 border-b border-b-border px-1.5 py-2.5",
      isSelected ? "border-l-2 border-l-brand bg-background" : "bg-card",
    )}
    style={{ minHeight }}
    onPress={onPress}
  >
    {children}
    <View className="w-full">
      <TextProximaSoft
        fontSize={11}
        numberOfLines={3}
        className={cn("text-center", isSelected ? "text-foreground" : "text-muted-foreground")}
      >
        {name}
      </TextProximaSoft>
    </View>
  </TouchableOpacity>
);

/**
 * Each placeholder is as tall as a category's minimum height, so little moves when the real ones
 * arrive. At a size of 80 the square measures 28 and the bar 48.
 */
const RailSkeleton = ({ size }: { size: number }) => (
  <View role="progressbar">
    {[0, 1, 2, 3].map((entry) => (
      <View key={entry} className="items-center justify-center gap-2.5" style={{ height: size }}>
        <Skeleton style={{ width: 0.35 * size, height: 0.35 * size }} />
        <Skeleton className="h-2.5" style={{ width: 0.6 * size }} />
      </View>
    ))}
  </View>
);
