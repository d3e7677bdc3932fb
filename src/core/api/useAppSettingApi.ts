import AsyncStorage from "@react-native-async-storage/async-storage";
import { queryOptions, useQuery } from "@tanstack/react-query";

import { StorageKeys } from "@/core/AppConstants";
import { queryClient, untilAnswered } from "@/core/queryClient";
import { AppStore, useTypedSelector } from "@/core/store";
import { JSONParse } from "@/core/utils/CoreUtils";
import { second } from "@/core/utils/durations";
import type { Id } from "@/core/utils/sameId";
import { integrity } from "@/platform/integrity";

import SettingsApi, { type AppSettings } from "./SettingsApi";
import { useFetchSuccess } from "./useFetchSuccess";

type ServiceId = number | string | undefined;

interface Options {
  service_id?: ServiceId;
  /** Takes the copy on the device, whichever service or person it was for, when there is one. */
  cacheOnly?: boolean;
  onSuccess?(settings: AppSettings): void;
}

async function fetchSettings(service_id: ServiceId, signal: AbortSignal) {
  const settings = await SettingsApi.getSettings({ service_id }, signal);
  AsyncStorage.setItem(StorageKeys.APP_SETTINGS, JSON.stringify(settings)).catch(() => {});
  queryClient.setQueryData(storedQuery.queryKey, settings);
  if (settings.emulator_models?.length) integrity.setEmulatorModels(settings.emulator_models);
  return settings;
}

/** The copy on the device. */
const storedQuery = queryOptions({
  queryKey: ["stored-app-settings"],
  queryFn: async () =>
    JSONParse(await AsyncStorage.getItem(StorageKeys.APP_SETTINGS), null) as AppSettings | null,
  staleTime: Infinity,
});

const getQueryKeys = ({ service_id }: { service_id?: ServiceId } = {}) => [
  "get-app-setting",
  service_id,
];

const settingsQuery = (service_id: ServiceId, userId?: Id) =>
  queryOptions({
    queryKey: [...getQueryKeys({ service_id }), userId],
    queryFn: ({ signal }) => fetchSettings(service_id, signal),
    staleTime: 10 * second, // Several ask as the app starts.
    retryDelay: (retries) => Math.min(1000 * retries, 6000),
  });

/** Asks for a service's settings while its screen still opens, so that it begins as it stays. */
export const prefetchAppSettings = (service_id: Id) =>
  void queryClient.prefetchQuery(settingsQuery(service_id, AppStore.getState().user.info?.id));

export function useAppSettingApi({ service_id, cacheOnly, onSuccess }: Options = {}) {
  const userId = useTypedSelector(({ user }) => user.info?.id);
  // The server may take its time: until it answers, the app is as it was the last time.
  const { data: stored } = useQuery(storedQuery);
  const settings = useQuery({
    ...settingsQuery(service_id, userId),
    // `cacheOnly` reads the stored copy beside this query, whose answer other screens share.
    enabled: !cacheOnly || stored === null,
    refetchInterval: untilAnswered,
  });

  useFetchSuccess(settings, onSuccess);

  const { isFetching, isFetched, refetch } = settings;
  return {
    data: settings.data ?? stored ?? undefined,
    /** What was meant for this person: the copy on the device may be somebody else's. */
    answer: settings.data,
    // Once it has failed, screens show what they have while it is asked for again.
    isLoading: isFetching && !isFetched && !stored,
    isFetching,
    isFetched,
    refetch,
  };
}

useAppSettingApi.getQueryKeys = getQueryKeys;
