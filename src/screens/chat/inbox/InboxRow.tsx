/*
 * Draws one inbox message as a row that opens on a tap, with up to three lines of its text.
 * Whether it has been read decides the colours, and the title and text are looked up for the
 * current locale. It keeps no state and leaves opening and deleting to the parent.
 */
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import { cn } from "@/core/cn";
import { useLocale } from "@/core/i18n/useLocale";
import { AppUtils } from "@/core/utils/AppUtils";

import type { InboxItem } from "../shared/InboxApi";

interface Props {
  item: InboxItem;
  onPress(): void;
  /** While the list is edited. */
  onDelete?(): void;
}

/**
 * Passing `onDelete` is what makes the delete button appear; there is no separate flag for
 * editing.
 */
export function InboxRow({ item, onPress, onDelete }: Props) {
  const { locale } = useLocale();
  const { read, date } = item;
  // Undefined for an unread message, so its title and text keep their default colour, while the
  // icon and the date turn red through classes of their own.
  const muted = read ? "text-muted-foreground" : undefined;
  // The delete button sits beside the touchable area, not inside it, so pressing it doesn't open
  // the message.
  return (
    <View className="flex-row items-center border-b border-border">
      <TouchableOpacity
        role="button"
        className="flex-1 flex-row gap-3 px-4 py-3.5"
        onPress={onPress}
      >
        <Icon
          set="Ionicons"
          name="notifications"
          size={22}
          className={read ? "text-muted-foreground" : "text-destructive"}
        />
        <View className="flex-1 gap-1">
          <TextProximaSoft fontSize="big" className={cn("font-bold", muted)}>
            {AppUtils.getLocaleField(item, "title", locale, item.title)}
          </TextProximaSoft>
          <TextSmartBold
            text={AppUtils.getLocaleField(item, "body", locale, item.body)}
            numberOfLines={3}
            className={muted}
          />
          {date ? (
            <TextProximaSoft
              fontSize="small"
              className={read ? "text-muted-foreground" : "text-destructive"}
            >
              {date}
            </TextProximaSoft>
          ) : null}
        </View>
      </TouchableOpacity>
      {onDelete && (
        <IconButton
          set="MaterialIcons"
          icon="delete"
          label="delete"
          iconClassName="text-destructive"
          className="mr-2"
          onPress={onDelete}
        />
      )}
    </View>
  );
}
