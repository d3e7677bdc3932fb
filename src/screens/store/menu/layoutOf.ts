import type { StoreRecord } from "@/core/store/records";

/** The layout of a store's menu. The third stands for all that isn't known. */
export function layoutOf({ using_layout }: StoreRecord) {
  const layout = Number(using_layout);
  return layout === 1 || layout === 2 ? layout : 3;
}
