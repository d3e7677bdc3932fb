/*
 * Holds two pieces without state: a tappable row with an icon and texts, and a heading with a
 * button that reads "edit" or "done". Both report presses through callbacks, so the parent owns
 * the loading and deletion state and passes it back as props.
 */
import type { ComponentProps } from "react";
import { View } from "react-native";

import { Icon } from "@/components/Icon";
import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { Spinner } from "@/components/tinted";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

interface Props {
  /**
   * Taken from the props of Icon for the Ionicons set, so a name outside that type fails the type
   * check.
   */
  icon: ComponentProps<typeof Icon<"Ionicons">>["name"];
  title: TranslationKey;
  /**
   * Plain text that is shown as it is, whereas the title is a key to translate.
   */
  description?: string;
  /**
   * While true, the row ignores presses, so a second tap can't start the work again. The spinner
   * takes the icon's place in a column of fixed width, so the texts don't shift.
   */
  loading?: boolean;
  onPress(): void;
}

/** One of the picker's ways to a place. */
export const ActionButton = ({ icon, title, description, loading, onPress }: Props) => (
  <TouchableOpacity
    role="button"
    aria-busy={loading}
    disabled={loading}
    className="min-h-14 flex-row items-center py-2 pr-4"
    onPress={onPress}
  >
    <View className="w-[50px] items-center">
      {loading ? (
        <Spinner className="text-brand" />
      ) : (
        <Icon set="Ionicons" name={icon} size={22} className="text-brand" />
      )}
    </View>
    <View className="min-w-0 flex-1">
      <TextProximaSoft fontSize="big">
        <TextI18n code={title} />
      </TextProximaSoft>
      {description && (
        <TextProximaSoft fontSize="small" className="text-muted-foreground">
          {description}
        </TextProximaSoft>
      )}
    </View>
  </TouchableOpacity>
);

interface HeaderProps {
  /** Absent while the list can't be edited. */
  onToggle?(): void;
  isDeleting: boolean;
}

/** The heading of the saved addresses, with the switch to their deletion. */
export const SavedAddressesHeader = ({ onToggle, isDeleting }: HeaderProps) => (
  <View className="flex-row items-center justify-between px-4 pt-4 pb-2">
    <TextProximaSoft role="heading" fontSize={16} fontWeight="bold">
      <TextI18n code="save_address" />
    </TextProximaSoft>
    {onToggle && (
      <TouchableOpacity role="button" hitSlop={12} onPress={onToggle}>
        <TextProximaSoft className="font-bold text-brand">
          <TextI18n code={isDeleting ? "done" : "edit"} />
        </TextProximaSoft>
      </TouchableOpacity>
    )}
  </View>
);
