import { entriesOf } from "@/core/api/answers";
import { toNumber } from "@/core/utils/money";
import { sameId } from "@/core/utils/sameId";

import { MarketApi } from "../parts/MarketApi";
import type { MarketPost } from "../parts/MarketPost";
import type { AdContactValue, AdInfoValue } from "./AdForm";

interface Wanted {
  info: AdInfoValue;
  contact: AdContactValue;
  /** How many photos and videos are new. */
  added: number;
}

const isSameText = (one?: string | null, other?: string | null) =>
  (one ?? "").trim() === (other ?? "").trim();

const hasFields = (saved: MarketPost, { info, contact }: Wanted) =>
  isSameText(saved.title, info.title) &&
  isSameText(saved.description, info.description) &&
  toNumber(saved.price) === toNumber(info.price) &&
  // The same thing may have been on sale before.
  isSameText(saved.status, info.status) &&
  sameId(saved.category_id, info.category_id) &&
  sameId(saved.province_id, contact.province_id);

/** For a save whose answer got lost: whether the server has the ad as the form has it. */
export async function isSaved(wanted: Wanted, ad?: MarketPost) {
  if (!ad) {
    const { title } = wanted.info;
    const { data } = await MarketApi.getUserAdsList({ title, commercial: "" });
    return data.some((saved) => hasFields(saved, wanted));
  }
  const saved = await MarketApi.adsDetail(ad.id);
  if (!saved) return false;
  const former = entriesOf(ad.galleries);
  const added = entriesOf(saved.galleries).filter(
    ({ id }) => !former.some((entry) => sameId(entry.id, id)),
  );
  return hasFields(saved, wanted) && added.length === wanted.added;
}
