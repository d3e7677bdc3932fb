import type { Bilingual } from "../answers";
import { type Status, status } from "./Order";

/** What the customer hears of each step: the event by which apps know it, and the words. */
export const messages: Partial<
  Record<Status, { event: string; title: Bilingual; body: Bilingual }>
> = {
  [status.accepted]: {
    event: "StoreAcceptedEvent",
    title: { en: "Order accepted", km: "ហាងបានទទួលការកុម្ម៉ង់" },
    body: { en: "The store is preparing your order.", km: "ហាងកំពុងរៀបចំការកុម្ម៉ង់របស់អ្នក។" },
  },
  [status.driverFound]: {
    event: "DriverAccptedEvent",
    title: { en: "A driver is coming", km: "មានអ្នកដឹកហើយ" },
    body: { en: "Your driver is on the way to the store.", km: "អ្នកដឹកកំពុងធ្វើដំណើរទៅហាង។" },
  },
  [status.atStore]: {
    event: "DriverArrivedEvent",
    title: { en: "At the store", km: "ដល់ហាងហើយ" },
    body: { en: "Your driver is waiting for your order.", km: "អ្នកដឹកកំពុងរង់ចាំការកុម្ម៉ង់របស់អ្នក។" },
  },
  [status.pickedUp]: {
    event: "DriverPickupEvent",
    title: { en: "On the way", km: "កំពុងដឹកមក" },
    body: { en: "Your order is on its way to you.", km: "ការកុម្ម៉ង់របស់អ្នកកំពុងដឹកមក។" },
  },
  [status.delivered]: {
    event: "OrderDeliveredEvent",
    title: { en: "Delivered", km: "ដឹកដល់ហើយ" },
    body: { en: "Enjoy! How was it?", km: "សូមរីករាយ! តើយ៉ាងម៉េចដែរ?" },
  },
  [status.ready]: {
    event: "ReadyToPickupEvent",
    title: { en: "Ready for pickup", km: "អាចមកយកបាន" },
    body: { en: "Your order waits for you at the store.", km: "ការកុម្ម៉ង់របស់អ្នករង់ចាំនៅហាង។" },
  },
  [status.cancelled]: {
    event: "CancelOrderEvent",
    title: { en: "Order cancelled", km: "ការកុម្ម៉ង់ត្រូវបានបោះបង់" },
    body: { en: "The store had to cancel your order.", km: "ហាងត្រូវបោះបង់ការកុម្ម៉ង់របស់អ្នក។" },
  },
};
