/*
 * Lists the donees, makes a donation and reads the history of former ones. Calls go out through
 * `request`, and their answers pass through the shared readers of `answers` before a caller sees
 * them. History can be followed by link: the plain call merely supplies the first address.
 */
import { type as record } from "superstruct";

import type { Donee } from "../store/records";
import type { Id } from "../utils/sameId";
import { id as anId, listBody, parse, recordOf } from "./answers";
import type { ApiEnvelope } from "./ApiEnvelope";
import { segment } from "./encode";
import type { PaymentCard, PaymentProvider } from "./payments";
import { request } from "./request";

/** The ways to pay are the same on every page. */
export interface DoneeListPage extends ApiEnvelope<Donee[]> {
  payment_list?: PaymentProvider[] | null;
  card_list?: PaymentCard[] | null;
}

export interface DonationRecord {
  donee_name?: string | null;
  donee?: Donee | null;
  amount?: string | number | null;
  points?: string | number | null;
  date?: string | null;
}

/**
 * Only the id is required. A superstruct `type` lets other fields through, so a fuller answer
 * still passes.
 */
const made = record({ id: anId() });

async function getDoneeDetail(doneeId: Id, signal?: AbortSignal) {
  // Encoding keeps an id that holds a slash or a question mark within its one part of the path.
  const path = `/api/v1/donation/donee/detail/${segment(doneeId)}`;
  return recordOf<Donee>((await request.get<{ data: Donee }>(path, { signal })).data);
}

/** One record a page. */
const getHistoryByLink = async (link: string, signal?: AbortSignal) =>
  listBody(
    await request.get<ApiEnvelope<DonationRecord[]>>(link, { query: { per_page: 1 }, signal }),
  );

export const DonationApi = {
  /** Makes the donation, which is paid next. */
  donate: async (
    body: { amount: string; donee_id: Id; payment_gateway: string },
    idempotencyKey?: string,
  ) => parse(made, await request.post("/api/v1/donation/donate", body, { idempotencyKey })),

  // Called without arguments, it asks for page 1 with 10 entries.
  getDoneeList: async (
    { page = 1, perPage = 10 }: { page?: number; perPage?: number } = {},
    signal?: AbortSignal,
  ) =>
    listBody(
      await request.get<DoneeListPage>("/api/v1/donation/donee/list", {
        query: { page, per_page: perPage },
        signal,
      }),
    ),

  getDoneeDetail,
  /** A donation link names its donee. */
  getDonationDetail: getDoneeDetail,

  getHistory: (signal?: AbortSignal) => getHistoryByLink("/api/v1/donation/history", signal),
  getHistoryByLink,
};
