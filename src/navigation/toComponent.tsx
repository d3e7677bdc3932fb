import { type ComponentType, lazy, useState } from "react";

import type { AllParams } from "@/core/navigation";

import { routes } from "./routes";

const loaded = new Map<keyof AllParams, ComponentType<object>>();

export async function loadScreen(name: keyof AllParams) {
  const module = await routes[name].screen();
  loaded.set(name, module.default);
  return module;
}

/** A route's screen, whose code loads when it first opens. */
export function toComponent(name: keyof AllParams) {
  const Later = lazy(() => loadScreen(name));
  return function Screen(props: object) {
    // React holds back for 0.3 s whatever has suspended, even if its code is there.
    const [Component] = useState(() => loaded.get(name) ?? Later);
    return <Component {...props} />;
  };
}
