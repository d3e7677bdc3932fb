import type { StoreRecord } from "@/core/store/records";

/** The layout of a store's menu. The third stands for all that isn't known. */
export const layoutOf = ({ using_layout }: StoreRecord) =>
  using_layout === 1 || using_layout === 2 ? using_layout : 3;
