interface PagedAnswer {
  data?: {
    links?: { next?: string | null } | null;
    meta?: { current_page?: number | string } | null;
  } | null;
}

/** The number of the next page of a paged list, or nothing after the last page. */
export function buildPage({ data }: PagedAnswer) {
  return data?.links?.next ? Number(data.meta?.current_page ?? 0) + 1 : undefined;
}
