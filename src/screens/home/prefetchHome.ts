import { announcementsQuery } from "@/components/banners/useGetAnnouncement";
import { storeBannersQuery } from "@/components/banners/useStoreBanner";
import { queryClient } from "@/core/queryClient";
import type { Place } from "@/core/serviceMenu/getServiceList";
import { serviceMenuQuery } from "@/core/serviceMenu/useServiceListApi";
import { AppStore } from "@/core/store";
import { getCurrentLocationFallback, isLocationPermitted } from "@/platform/location";
import { outstandingQuery } from "@/screens/payment/shared/outstanding/useCheckOutstanding";
import { prefetchRunningTrip } from "@/screens/taxi/shared/runningTrip";

/** Answers depend on who asks, and in which language. */
function isPersonKnown() {
  const { application, user } = AppStore.getState();
  return !!application.locale && !!user.info;
}

const untilPersonIsKnown = () =>
  new Promise<void>((resolve) => {
    if (isPersonKnown()) return resolve();
    const stop = AppStore.subscribe(() => {
      if (!isPersonKnown()) return;
      stop();
      resolve();
    });
  });

function prefetch({ latitude, longitude }: Place) {
  const location = { latitude, longitude };
  void queryClient.prefetchQuery(announcementsQuery({ screen: "home" }, location));
  void queryClient.prefetchQuery(serviceMenuQuery(location));
  void queryClient.prefetchQuery(storeBannersQuery({ filterPosition: ["front-top"], location }));
}

/** Asks for what the home shows first. The home's own hooks then find the same questions under way. */
export async function prefetchHome() {
  const personIsKnown = untilPersonIsKnown();
  // The taxi takes no taps before, and the first one may come at once.
  void personIsKnown.then(prefetchRunningTrip);
  void personIsKnown.then(() => queryClient.prefetchQuery(outstandingQuery));
  const [isPermitted] = await Promise.all([isLocationPermitted(), personIsKnown]);
  const chosen = AppStore.getState().cart.deliveryAddress;
  if (chosen) prefetch(chosen);
  // The home itself asks for the permission.
  else if (isPermitted)
    await getCurrentLocationFallback(
      ({ coords }) => prefetch(coords),
      () => {},
      { maximumAge: 120_000 },
    );
}
