import type { Id } from "../utils/sameId";

interface Target {
  id?: Id | null;
  service_id?: Id | null;
}

/** Leads to the partner's app before the service opens. */
interface TrelisRedirect {
  show_popup?: boolean;
  popup_title?: string | null;
  popup_body?: string | null;
  image_link?: string | null;
  timeout?: number | null;
}

/**
 * A service or a module of the menu. Its names per language, such as `name_en`, are read with
 * `AppUtils.getLocaleField`.
 */
export interface ServiceMenuItem {
  /** A store service's id is the `serviceId` of its screens. */
  id: Id;
  slug?: string | null;
  name?: string | null;
  icon?: string | null;
  is_active?: boolean;
  ordering?: number | null;
  /** The page of a mini-app. */
  base_url?: string | null;
  /** Opens outside the app, in place of any screen. */
  external_url?: string | null;
  /** Opens that spotlight. */
  spotlight?: Target | null;
  /** Opens the menu of that store. */
  store?: Target | null;
  /** How people get what its stores sell. */
  delivery_method?: { pickup?: boolean } | null;
  experimental?: boolean;
  trelis_redirect?: TrelisRedirect | null;
  /** The cell in the grid layout, with `x` from the top and `y` from the left. */
  x?: number;
  y?: number;
  w?: number;
  h?: number;
}
