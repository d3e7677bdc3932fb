import { lazy } from "react";

import type { AllParams } from "@/core/navigation";

import { routes } from "./routes";

/** A route's screen, whose code loads when it first opens. */
export const toComponent = (name: keyof AllParams) => lazy(routes[name].screen);
