/*
 * Lays out one row: a back button or a narrow spacer, then an optional search field. The parent
 * owns the text, so each change goes out through onChangeText and comes back as text. The row
 * itself keeps only a ref to the input, through which the search icon moves the focus there.
 */
import { useNavigation } from "@react-navigation/native";
import { useRef } from "react";
import { type TextInput, View } from "react-native";

import { HeaderBackIcon } from "@/components/buttons/HeaderBackIcon";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Input } from "@/components/fields/Input";
import { Icon } from "@/components/pictures/Icon";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  /**
   * Also decides on the search icon: without the back button the field has none.
   */
  hasBack: boolean;
  hasField: boolean;
  text: string;
  onChangeText(text: string): void;
  /**
   * Runs on a tap in the field and also when a press on the icon moves the focus there.
   */
  onFocus(): void;
}

/** What the location picker begins with: the way back, and a field to search for a place. */
export function LocationSearchBar({ hasBack, hasField, text, onChangeText, onFocus }: Props) {
  const translate = useTranslate();
  const navigation = useNavigation();
  // Null until the input is mounted, hence the optional call where the icon is pressed.
  const field = useRef<TextInput>(null);
  return (
    <View className="flex-row items-center py-2 pr-4">
      {hasBack ? (
        <TouchableOpacity
          role="button"
          aria-label={translate("back")}
          className="h-10 w-[50px] justify-center"
          onPress={navigation.goBack}
        >
          <HeaderBackIcon style={{ paddingLeft: 13 }} />
        </TouchableOpacity>
      ) : (
        <View className="w-4" />
      )}
      {hasField && (
        <View className="min-w-0 flex-1">
          <Input
            inputRef={field}
            size={40}
            wrapperStyle={{ margin: 0 }}
            value={text}
            placeholder={translate("search_address_placeholder")}
            onChangeText={onChangeText}
            onFocus={onFocus}
            iconRight={
              hasBack ? (
                <TouchableOpacity
                  role="button"
                  aria-label={translate("search")}
                  hitSlop={10}
                  onPress={() => field.current?.focus()}
                >
                  <Icon set="Ionicons" name="search" size={18} className="text-muted-foreground" />
                </TouchableOpacity>
              ) : undefined
            }
          />
        </View>
      )}
    </View>
  );
}
