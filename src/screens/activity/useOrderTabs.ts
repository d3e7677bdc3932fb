/*
 * Builds the tabs from the menu of services for the current delivery address. Orders, taxi and
 * e-ticket are there from the start, and express takes the second place once the menu has it.
 * Express and taxi are named by the menu in the person's language.
 */
import { useLocale } from "@/core/i18n/useLocale";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { slugs } from "@/core/serviceMenu/services";
import { useServiceListApi } from "@/core/serviceMenu/useServiceListApi";
import { useDeliveryAddressOnFocus } from "@/core/user/useDeliveryAddressOnFocus";
import { AppUtils } from "@/core/utils/AppUtils";

export type OrderTab = "orders" | "express" | "taxi" | "eticket";

interface Tab {
  key: OrderTab;
  /** A translation key or a text. */
  title: string;
}

/** What can be followed where deliveries go. Only parcels wait for the menu of services. */
export function useOrderTabs(): Tab[] {
  const { locale } = useLocale();
  const { serviceMenuList: menu } = useServiceListApi(useDeliveryAddressOnFocus());
  const nameOf = (service: ServiceMenuItem) =>
    AppUtils.getLocaleField(service, "name", locale, service.name ?? "") ?? "";
  // Either service will do; if the menu has both, the earlier one gives the name.
  const express = menu.find(({ slug }) => slug === slugs.express || slug === slugs.express_miniapp);
  // The menu only names this tab: without a taxi service it stays, under a fixed title.
  const taxi = menu.find(({ slug }) => slug === slugs.taxi);
  return [
    { key: "orders", title: "orders" },
    ...(express ? [{ key: "express" as const, title: nameOf(express) }] : []),
    { key: "taxi", title: taxi ? nameOf(taxi) : "Taxi" },
    { key: "eticket", title: "E-Ticket" },
  ];
}
