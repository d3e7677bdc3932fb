import { lazy } from "react";

import type { AllParams } from "@/core/navigation";

import { NotBuiltYet } from "./NotBuiltYet";
import { routes } from "./routes";

/** A route's screen, whose code loads when it first opens. */
export function toComponent(name: keyof AllParams) {
  const { screen } = routes[name];
  return screen ? lazy(screen) : NotBuiltYet;
}
