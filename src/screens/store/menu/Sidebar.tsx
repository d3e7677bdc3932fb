import { FlatList, useWindowDimensions, View } from "react-native";
import Animated, { FadeInDown, type SharedValue, useAnimatedStyle } from "react-native-reanimated";

import { Icon } from "@/components/Icon";
import { NetworkFastImage } from "@/components/NetworkFastImage";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { cn } from "@/core/cn";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import { AppUtils } from "@/core/utils/AppUtils";
import { sameId } from "@/core/utils/sameId";

import type { MenuCategory } from "../shared/catalogueRecords";

interface Props {
  width: number;
  scrollY: SharedValue<number>;
  /** Where the menu begins on the page, and where it stays when the page has scrolled. */
  top: number;
  dockedTop: number;
  categoryList: MenuCategory[];
  selected?: MenuCategory;
  /** Nothing stands for all. */
  onChange(category?: MenuCategory): void;
}

/** A menu's categories beside its items. It comes along until the menu has the whole screen. */
export function Sidebar({
  width,
  scrollY,
  top,
  dockedTop,
  categoryList,
  selected,
  onChange,
}: Props) {
  const translate = useTranslate();
  const { locale } = useLocale();
  const { height } = useWindowDimensions();
  const place = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.max(dockedTop, top - scrollY.get()) }],
  }));
  const picture = width / 4;
  const all = (
    <Entry
      name={translate("all").toUpperCase()}
      isSelected={!selected}
      minHeight={picture}
      onPress={() => onChange()}
    >
      <Icon set="MaterialCommunityIcons" name="select-all" size={0.8 * picture + 4} />
    </Entry>
  );
  return (
    <Animated.View
      entering={FadeInDown.duration(250)}
      className="absolute left-0 border-r border-border bg-card"
      style={[{ width, height: height - dockedTop }, place]}
    >
      <FlatList
        role="radiogroup"
        aria-label={translate("category")}
        showsVerticalScrollIndicator={false}
        data={categoryList}
        keyExtractor={({ id }, index) => `${id}-${index}`}
        ListHeaderComponent={all}
        // The last ones can be reached wherever the page stands.
        contentContainerStyle={{ paddingBottom: top - dockedTop + 100 }}
        renderItem={({ item }) => (
          <Entry
            name={AppUtils.getLocaleField(item, "name", locale, item.name_en) ?? ""}
            isSelected={sameId(item.id, selected?.id)}
            minHeight={width}
            onPress={() => onChange(item)}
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
    </Animated.View>
  );
}

interface EntryProps {
  name: string;
  isSelected: boolean;
  minHeight: number;
  onPress(): void;
  children: React.ReactElement;
}

const Entry = ({ name, isSelected, minHeight, onPress, children }: EntryProps) => (
  <TouchableOpacity
    role="radio"
    aria-checked={isSelected}
    aria-label={name}
    disabled={isSelected}
    className={cn(
      "items-center justify-center gap-1.5 border-b border-b-border px-1.5 py-2.5",
      isSelected && "border-l-2 border-l-brand bg-background",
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
