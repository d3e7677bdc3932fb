import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";

/** A service of the menu, as its grid and its rows show it. */
export interface ServiceEntry {
  entry: ServiceMenuItem;
  disabled: boolean;
  onPress(): void;
}
