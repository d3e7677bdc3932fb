/*
 * Fetches the order history, a single order and its tracking, and passes each answer through a
 * reader before anyone gets it. Both history calls share one path through getPage, so first and
 * later pages take the same filters and have their rows read alike. An AbortSignal, if given, goes
 * along to the request.
 */
import { type as shape } from "superstruct";

import { id, listBody, listOf, parse, recordOf } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

import type { HistoryItem } from "./HistoryItem";
import { readHistoryItem, readOrder, readTracking } from "./readOrder";
import type { TrackingData } from "./TrackingData";

export interface HistoryFilters {
  serviceId?: Id;
  sort?: string;
  /** Values of `OrderStatusIDs`. */
  filterStatuses?: number[];
  /** The same, for what is still under way. */
  orStatusIn?: number[];
  /** One day, as in "31-12-2026". */
  orDateEqual?: string;
  /** 1 for tickets only. */
  filterEticket?: 0 | 1;
  filterStoreName?: string;
}

/**
 * Status lists become comma-separated text: [1, 4] is sent as "1,4". The two lists go under
 * different names, filter[status] and status. An empty sort or store name turns into undefined,
 * while the ticket filter is 0 unless asked for.
 */
const buildHistoryRequestParams = ({
  serviceId,
  sort = "-date",
  filterStatuses,
  orStatusIn,
  orDateEqual,
  filterEticket = 0,
  filterStoreName,
}: HistoryFilters) => ({
  service_id: serviceId,
  sort: sort || undefined,
  "filter[status]": filterStatuses?.join(","),
  status: orStatusIn?.join(","),
  date: orDateEqual,
  "filter[eticket]": filterEticket,
  "filter[store_name]": filterStoreName || undefined,
});

const order = "/api/v1/customer/order";

const getPage = async (path: string, filters: HistoryFilters, signal?: AbortSignal) => {
  const query = buildHistoryRequestParams(filters);
  // The body keeps what else it holds besides the rows, and only data is replaced by the rows as
  // read.
  const page = listBody(await request.get<ApiEnvelope<HistoryItem[]>>(path, { query, signal }));
  return { ...page, data: page.data.map(readHistoryItem) };
};

/** What the person has ordered from stores. `StoreOrderApi` places, cancels and rates. */
export const OrderApi = {
  getAllOrder: (filters: HistoryFilters = {}, signal?: AbortSignal) =>
    getPage(`${order}/service/history`, filters, signal),

  /** The next page, at the address that the one before it names. */
  getAllOrderByLink: (link: string, filters: HistoryFilters = {}, signal?: AbortSignal) =>
    getPage(link, filters, signal),

  async getOrderDetail({ orderId }: { orderId: Id }, signal?: AbortSignal) {
    const path = `${order}/history/detail/${segment(orderId)}`;
    const { data } = await request.get<{ data: unknown }>(path, { signal });
    // Called for its check alone, as the result isn't used: the answer must have an order_id, and
    // other fields may be there too.
    parse(shape({ order_id: id() }), data);
    return readOrder(recordOf(data));
  },

  /** How far an order has got. */
  async getOrderTracking(orderId: Id, signal?: AbortSignal) {
    const path = `${order}/tracking/${segment(orderId)}`;
    // The answer is read first, and its data is then made into a list for the callers.
    const answer = readTracking(await request.get(path, { signal }));
    return { ...answer, data: listOf<TrackingData["data"][number]>(answer.data) };
  },
};
