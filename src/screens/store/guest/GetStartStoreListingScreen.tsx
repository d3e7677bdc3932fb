/*
 * Shows guests the services as a grid of icons, with stores from no particular service listed
 * below. The grid is the list's header, so both scroll as one page. A service leads to its own
 * store list, and a store leads straight to its details.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { LoadError } from "@/components/lists/LoadError";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import type { ScreenProps } from "@/core/navigation";
import { useServiceList } from "@/core/serviceMenu/explore/useServiceList";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { ServiceIds } from "@/core/serviceMenu/services";
import { AppUtils } from "@/core/utils/AppUtils";

import { GuestStoreList } from "./GuestStoreList";
import { useExploreStoreListApi } from "./useExploreStoreListApi";

/** All services, and the stores of all of them, for guests. */
export default function GetStartStoreListingScreen({
  navigation,
}: ScreenProps<"GetStartStoreListingScreen">) {
  // The error and the services are drawn independently, so services that are already there stay
  // usable next to the retry.
  const { services, error, reload } = useServiceList();
  // The list hook is called inside the JSX but still runs on every render, as nothing returns
  // before it; an early return above would break the order of hooks. Without arguments it is tied
  // to no service or search. The detail screen needs a service id all the same, so stores opened
  // from here are given the one for food.
  return (
    <View className="flex-1 bg-background">
      <GuestStoreList
        list={useExploreStoreListApi()}
        header={
          <View className="mx-[15px] flex-row flex-wrap rounded-2xl bg-card p-2.5">
            {error && <LoadError isInline error={error} onRetry={() => void reload()} />}
            {services.map((service) => (
              <Service
                key={service.id}
                service={service}
                onPress={() =>
                  navigation.navigate("GetStartStoreListingByServiceScreen", { service })
                }
              />
            ))}
          </View>
        }
        onPress={(store) =>
          navigation.navigate("GetStartStoreDetailScreen", { store, serviceId: ServiceIds.FOOD })
        }
      />
    </View>
  );
}

/**
 * A quarter of the width each puts four services in a row. The icon is requested at 50 and drawn
 * at 35.
 */
function Service({ service, onPress }: { service: ServiceMenuItem; onPress(): void }) {
  const { locale } = useLocale();
  return (
    <TouchableOpacity
      role="button"
      className="w-1/4 items-center gap-1 py-[15px]"
      onPress={onPress}
    >
      <NetworkFastImage
        source={{ uri: service.icon, width: 50 }}
        contentFit="contain"
        style={{ width: 35, height: 35 }}
      />
      <TextProximaSoft fontSize={12} className="text-center">
        {AppUtils.getLocaleField(service, "name", locale, service.name)}
      </TextProximaSoft>
    </TouchableOpacity>
  );
}
