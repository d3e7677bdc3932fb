import { entriesOf } from "@/core/api/answers";
import { toNumber } from "@/core/utils/money";
import { sameId } from "@/core/utils/sameId";

import { MarketApi } from "../parts/MarketApi";
import type { MarketPost } from "../parts/MarketPost";
import { type AdContactValue, type AdInfoValue, infoOf, toInput } from "./AdForm";
import { startContact } from "./startContact";

interface Wanted {
  info: AdInfoValue;
  contact: AdContactValue;
  /** How many photos and videos there are, and how many of them are new. */
  count: number;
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

/** All that the form asks for, so that it can be compared. */
const textsOf = (info: AdInfoValue, contact: AdContactValue) =>
  Object.values(toInput(info, contact, { post_gallery: [], delete_gallery: [] })).map((value) =>
    String(toNumber(value) ?? value).trim(),
  );

function hasAllFields(saved: MarketPost, { info, contact }: Wanted) {
  const texts = textsOf(infoOf(saved), startContact(saved, undefined));
  return textsOf(info, contact).every((text, index) => text === texts[index]);
}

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
  const galleries = entriesOf(saved.galleries);
  const added = galleries.filter(({ id }) => !former.some((entry) => sameId(entry.id, id)));
  if (added.length !== wanted.added) return false;
  // New photos prove it, and must not be added twice because the server writes a text in its own way.
  return wanted.added
    ? hasFields(saved, wanted)
    : galleries.length === wanted.count && hasAllFields(saved, wanted);
}
