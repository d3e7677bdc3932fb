import {
  EType,
  INCOMING_CALL,
  NotificationAction,
  NotificationEven,
  TaxiStatus,
} from "@/core/AppConstants";
import { openAbove } from "@/core/navigation";
import { idOf, fieldsOf, textOf } from "@/core/push/pushFields";
import { queryClient } from "@/core/queryClient";
import { getServiceList } from "@/core/serviceMenu/getServiceList";
import type { PushMessageData } from "@/core/store/application";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { type Id, sameId } from "@/core/utils/sameId";
import { openCall } from "@/screens/chat/shared/openCall";
import { ExpressApi } from "@/screens/express/shared/ExpressApi";
import { orderKeys } from "@/screens/orders/shared/keys";
import { OrderApi } from "@/screens/orders/shared/OrderApi";
import { openRide } from "@/screens/taxi/shared/openRide";
import { findRunningTrip } from "@/screens/taxi/shared/runningTrip";

/** Opens what a message leads to whose notification the app has shown itself, if anything. */
export function openFromNotification(data: PushMessageData) {
  if (data.action === NotificationAction.CHAT_SUPPORT) {
    openPushedSpotlight(data);
    openAbove("ChatSupportScreen");
    return true;
  }
  return (
    openPushedCall(data, textOf(fieldsOf(data.caller)?.name)) ||
    (data.action === NotificationAction.CHAT_BY_CHANNEL && openPushedChat(data)) ||
    openPushedOrder(data) ||
    openPushedRide(data) ||
    openPushedExpress(data) ||
    // A spotlight's message names its service, too.
    openPushedSpotlight(data) ||
    openPushedService(data, data)
  );
}

// Each of these opens the screen of one kind of message, and tells whether the message is of it.

/** A driver's call, which people answer there. */
export function openPushedCall({ action, order_no }: PushMessageData, callerName = "") {
  if (action !== INCOMING_CALL) return false;
  openCall({ order_no: idOf(order_no), is_incoming_call: true, action, callerName });
  return true;
}

/** What is left of a cancelled order, or the way of a running one. */
export function openPushedOrder(data: PushMessageData) {
  const isOrder = (data.order_id && data.order_no) || (data.iOrderId && data.vOrderNo);
  const orderId = idOf(data.order_id) ?? idOf(data.iOrderId);
  const orderNo = idOf(data.order_no) ?? idOf(data.vOrderNo);
  if (!isOrder || !orderId || !orderNo) return false;
  if (data.event === "CancelOrderEvent") openCancelledOrder(orderId).catch(() => {});
  else openAbove("OrderTrackingScreen", { orderId, orderNo, backToHome: true });
  return true;
}

async function openCancelledOrder(orderId: Id) {
  const userId = currentUserId();
  const orderDetail = await OrderApi.getOrderDetail({ orderId });
  if (!isStillHere(userId)) return;
  queryClient.setQueryData(orderKeys.detail(orderId), orderDetail);
  if (orderDetail.eticket)
    openAbove("ETicketDetailScreen", { orderId, backToHome: true, orderDetail });
  else if (orderDetail.eticket === false) openAbove("OrderDetailScreen", { orderId, orderDetail });
}

/** The ride that runs now, or else the bill of the one that the message tells of. */
export function openPushedRide({ eType, message }: PushMessageData) {
  if (eType !== EType.RIDE) return false;
  const { event, trip_id } = fieldsOf(message) ?? {};
  // A ride without a driver has no bill.
  void handleNavigateToTaxi(event === TaxiStatus.TAXI_DECLINE ? undefined : idOf(trip_id));
  return true;
}

async function handleNavigateToTaxi(tripId?: Id) {
  const userId = currentUserId();
  const trip = await findRunningTrip();
  if (!isStillHere(userId)) return;
  if (trip) openRide(trip);
  // The live trip asks until there is an answer.
  else if (trip === undefined) openAbove("TaxiOnTripScreen", {});
  else if (tripId)
    openAbove("TaxiHistoryDetailScreen", { data: { trip_id: tripId }, showRatingModal: true });
}

/** The service's mini-app page, which gets `params`. */
export function openPushedService({ service_id, service_slug }: PushMessageData, params?: unknown) {
  if (!service_id && !service_slug) return false;
  void getServiceList().then(({ serviceMenuList }) => {
    const service = serviceMenuList.find(
      ({ id, slug }) => sameId(id, idOf(service_id)) || (service_slug && slug === service_slug),
    );
    if (service?.base_url) openAbove("AppPortalBrowser", { uri: service.base_url, params });
  });
  return true;
}

/** A parcel's trip whose addresses have changed. */
export function openPushedExpress({ event, request_id }: PushMessageData) {
  const requestId = idOf(request_id);
  if ((event !== "PickupHasUpdated" && event !== "DropsHasUpdated") || !requestId) return false;
  const userId = currentUserId();
  ExpressApi.getExpressHistoryDetail(requestId).then(
    (data) =>
      isStillHere(userId) &&
      openAbove("RidersDetailScreen", { data, title: `#${data.ride_no ?? ""}` }),
    () => {},
  );
  return true;
}

/** An order that waits for the person at the store. */
export function openPushedPickup({ event, order_id }: PushMessageData) {
  const orderId = idOf(order_id);
  if (event !== NotificationEven.READY_TO_PICKUP || !orderId) return false;
  openAbove("OrderTrackingScreen", { orderId });
  return true;
}

export function openPushedSpotlight({ spotlight_id, service_id, title }: PushMessageData) {
  const id = idOf(spotlight_id);
  if (!id) return false;
  openAbove("SpotlightListByIDScreen", {
    title: textOf(title) ?? "",
    serviceId: idOf(service_id) ?? "",
    spotlight: { id },
  });
  return true;
}

/** The chat with a driver. `extra` says who that is where the message itself doesn't. */
export function openPushedChat(data: PushMessageData, extra: unknown = data.extra) {
  const channel = textOf(data.channel);
  if (!channel) return false;
  const driver = fieldsOf(extra) ?? {};
  openAbove("TripChatScreen", {
    channel,
    name: textOf(data.name) ?? textOf(driver.sender_name),
    profile: textOf(data.image) ?? textOf(driver.sender_image),
    service: textOf(driver.service),
  });
  return true;
}
