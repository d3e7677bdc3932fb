/*
 * Declares the orders screen's params, merges them into React Navigation's global types and loads
 * the screen on demand.
 */
import type { Routes } from "@/core/navigation";

interface ActivityParams {
  OrdersMainScreen: { initialTabKey?: string } | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ActivityParams {}
  }
}

export const routes: Routes<ActivityParams> = {
  OrdersMainScreen: { screen: () => import("./OrdersMainScreen") },
};
