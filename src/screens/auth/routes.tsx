import { lazy } from "react";

import type { Routes } from "@/core/navigation";

interface AuthParams {
  StartScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AuthParams {}
  }
}

export const routes: Routes<AuthParams> = {
  StartScreen: { component: lazy(() => import("./StartScreen")), options: { headerShown: false } },
};
