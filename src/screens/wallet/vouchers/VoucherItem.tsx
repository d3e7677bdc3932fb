/*
 * Draws a catalogue row from a voucher's picture, name, description and badges. `is_active` has
 * two effects that belong together: an inactive row is faded and its touchable is disabled, so it
 * can be seen but not opened.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { RoundPicture } from "@/components/pictures/RoundPicture";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";

import type { VoucherRecord } from "./VoucherApi";
import { VoucherTags } from "./VoucherTags";

/** One voucher of the catalogue. Those that aren't sold now are pale. */
export const VoucherItem = ({
  voucher: { name, description, image, badges, is_active = true },
  onPress,
}: {
  /**
   * A record without `is_active` counts as active, because the default fills in for undefined.
   */
  voucher: VoucherRecord;
  /**
   * Doesn't run for an inactive voucher, so the caller needn't check that again.
   */
  onPress(): void;
}) => (
  <TouchableOpacity
    role="button"
    disabled={!is_active}
    className={cn(
      "mx-4 mb-2.5 flex-row items-center gap-3 rounded-xl border border-border bg-card p-3",
      !is_active && "opacity-30",
    )}
    onPress={onPress}
  >
    <RoundPicture image={image} />
    <View className="flex-1 gap-1">
      <TextProximaSoft fontSize={16} className="font-bold">
        {name}
      </TextProximaSoft>
      {!!description && (
        <TextProximaSoft numberOfLines={2} className="text-muted-foreground">
          {description}
        </TextProximaSoft>
      )}
      <VoucherTags texts={badges} />
    </View>
  </TouchableOpacity>
);
