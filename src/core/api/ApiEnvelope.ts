/** The body of an answer. Only paged lists say where they go on. */
export interface ApiEnvelope<Data> {
  data: Data;
  meta?: { current_page?: number | string } | null;
  links?: { next?: string | null } | null;
}
