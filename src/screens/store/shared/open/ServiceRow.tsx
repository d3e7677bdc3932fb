/*
 * Draws one service as a bordered row with its icon, its name in the person's language and a label
 * to order.
 */
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import type { StoreService } from "@/core/store/records";
import { AppUtils } from "@/core/utils/AppUtils";

/** One of the services under which a store can be opened. */
export function ServiceRow({ service, onPress }: { service: StoreService; onPress(): void }) {
  const { locale } = useLocale();
  // The whole row is the button, and "order_now" is only text in it. The name takes the room that
  // is left and is cut after one line, so a long one can't push the label out.
  return (
    <TouchableOpacity
      role="button"
      className="mx-[15px] min-h-14 flex-row items-center gap-3 rounded-xl border border-border bg-card px-4 py-3"
      onPress={onPress}
    >
      <NetworkFastImage
        source={{ uri: service.icon, width: 30 }}
        contentFit="contain"
        style={{ width: 30, height: 30 }}
      />
      <TextProximaSoft fontSize={16} numberOfLines={1} className="flex-1">
        {AppUtils.getLocaleField(service, "name", locale, service.name)}
      </TextProximaSoft>
      <TextProximaSoft code="order_now" className="font-medium text-info" />
    </TouchableOpacity>
  );
}
