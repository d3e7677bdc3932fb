/*
 * Draws the brand-coloured card with a person's name, their customer-since date and contact
 * details beside a round picture. It keeps no state of its own: the record, a picture that isn't
 * saved yet and both press handlers come in as props. The text half and the picture half are
 * separate buttons, and disabled switches off both. The phone number and the email each go through
 * Contact, which draws nothing for a missing one.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Image } from "@/components/layout/tinted";
import { Icon, type IconName } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { Profile } from "@/core/api/ProfileApi";
import { cn } from "@/core/cn";
import { useLocale } from "@/core/i18n/useLocale";
import { useTranslate } from "@/core/i18n/useTranslate";
import { AppUtils } from "@/core/utils/AppUtils";

interface Props {
  userInfo: Profile;
  /** A new picture that isn't saved yet. */
  avatar?: string;
  /** The rest of the record is still to come. */
  isLoading: boolean;
  disabled: boolean;
  onPress(): void;
  onImagePress(): void;
}

export function ProfileCard({
  userInfo,
  avatar,
  isLoading,
  disabled,
  onPress,
  onImagePress,
}: Props) {
  const translate = useTranslate();
  const { locale } = useLocale();
  const { first_name, last_name, phone_display, email, image } = userInfo;
  const { register_date, register_date_raw } = userInfo;
  // The raw date is formatted in the app's language once both it and the locale are there. Until
  // then the ready-made text in register_date stands in.
  const since =
    register_date_raw && locale
      ? AppUtils.formatDateWithLocale(register_date_raw, "MMM, YYYY", { locale })
      : register_date;
  const picture = avatar ?? image;

  // While the record loads, the date line is laid out but invisible, so that the card doesn't grow
  // when the date arrives. Once loading is over and there is no date, the line goes.
  return (
    <View className="mx-4 flex-row items-center rounded-2xl bg-brand shadow-md">
      <TouchableOpacity
        role="button"
        disabled={disabled}
        className="min-w-0 flex-1 gap-1 p-4"
        onPress={onPress}
      >
        <TextProximaSoft
          fontSize={18}
          textTransform="uppercase"
          className="font-bold text-white"
        >{`${last_name ?? ""} ${first_name ?? ""}`}</TextProximaSoft>
        {(register_date || isLoading) && (
          <TextProximaSoft
            fontSize="small"
            className={cn("text-white", !register_date && "opacity-0")}
          >
            <TextProximaSoft code="customer_since" />
            {` ${since ?? ""}`}
          </TextProximaSoft>
        )}
        <Contact icon="call" text={phone_display} />
        <Contact icon="mail" text={email} />
      </TouchableOpacity>
      <TouchableOpacity
        role="button"
        aria-label={translate("select_photo")}
        disabled={disabled}
        className="p-4"
        onPress={onImagePress}
      >
        <View className="size-[60px] overflow-hidden rounded-full border-2 border-white/70 bg-white/20">
          {picture && <Image source={{ uri: picture }} style={{ width: "100%", height: "100%" }} />}
        </View>
        {!disabled && (
          <View className="absolute right-3 bottom-3 size-6 items-center justify-center rounded-full bg-white">
            <Icon set="Ionicons" name="cloud-upload" size={14} className="text-brand" />
          </View>
        )}
      </TouchableOpacity>
    </View>
  );
}

/**
 * A null, undefined or empty text gives no row at all, so that an icon never stands alone.
 */
const Contact = ({ icon, text }: { icon: IconName<"Ionicons">; text?: string | null }) =>
  text ? (
    <View className="flex-row items-center gap-2">
      <Icon set="Ionicons" name={icon} size={14} className="text-white" />
      <TextProximaSoft numberOfLines={1} className="shrink text-white">
        {text}
      </TextProximaSoft>
    </View>
  ) : null;
