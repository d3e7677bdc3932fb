import AsyncStorage from "@react-native-async-storage/async-storage";
import { useQuery } from "@tanstack/react-query";

import { StorageKeys } from "@/core/AppConstants";
import { useFetchSuccess } from "@/core/hooks/useFetchSuccess";
import { untilAnswered } from "@/core/queryClient";
import { useTypedSelector } from "@/core/store";
import { integrity } from "@/platform/integrity";

import SettingsApi, { type AppSettings } from "./SettingsApi";

type ServiceId = number | string | undefined;

interface Options {
  service_id?: ServiceId;
  /** Takes the copy on the device, whichever service or person it was for, when there is one. */
  cacheOnly?: boolean;
  onSuccess?(settings: AppSettings): void;
}

async function fetchSettings(service_id: ServiceId) {
  const { data: settings } = (await SettingsApi.getSettings({ service_id })).data;
  AsyncStorage.setItem(StorageKeys.APP_SETTINGS, JSON.stringify(settings)).catch(() => {});
  if (settings.emulator_models?.length) integrity.setEmulatorModels(settings.emulator_models);
  return settings;
}

async function readSettings(service_id: ServiceId) {
  const stored = await AsyncStorage.getItem(StorageKeys.APP_SETTINGS);
  return stored ? (JSON.parse(stored) as AppSettings) : fetchSettings(service_id);
}

const getQueryKeys = ({ service_id }: { service_id?: ServiceId } = {}) => [
  "get-app-setting",
  service_id,
];

export function useAppSettingApi({ service_id, cacheOnly, onSuccess }: Options = {}) {
  const userId = useTypedSelector(({ user }) => user.info?.id);
  const settings = useQuery({
    queryKey: [...getQueryKeys({ service_id }), userId],
    queryFn: () => (cacheOnly ? readSettings(service_id) : fetchSettings(service_id)),
    retryDelay: (retries) => Math.min(1000 * retries, 6000),
    refetchInterval: untilAnswered,
  });

  useFetchSuccess(settings, onSuccess);

  const { data, isFetching, isFetched, refetch } = settings;
  // Once it has failed, screens show what they have while it is asked for again.
  return { data, isLoading: isFetching && !isFetched, isFetching, isFetched, refetch };
}

useAppSettingApi.getQueryKeys = getQueryKeys;
