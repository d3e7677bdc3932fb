import { hashKey } from "@tanstack/react-query";
import { useState } from "react";

import { usePagedQuery } from "@/core/api/usePagedQuery";
import { useDebounced } from "@/core/hooks/useDebounced";

import { type AdChoices, isNarrowed, noChoices, toFilter } from "../filter/adChoices";
import { marketKeys } from "../parts/keys";
import type { AdsFilter, MarketPostPage } from "../parts/MarketApi";
import { useReactionTypes } from "../parts/useReactionTypes";

type Asked = AdChoices & { title: string };

interface Options {
  /** Tells this list from others, with all that it always asks for. */
  name: string;
  initial?: Partial<Asked>;
  fetchAds(filter: AdsFilter & { status: string }, signal: AbortSignal): Promise<MarketPostPage>;
  enabled?: boolean;
}

/**
 * A list of ads with its search and its filters. A filter that is chosen waits until the first page
 * is asked for again, for whatever reason: further pages go on with what that page was asked with.
 */
export function useAds({ name, initial, fetchAds, enabled }: Options) {
  const [search, setSearch] = useState(initial?.title ?? "");
  const [choices, setChoices] = useState<AdChoices>({ ...noChoices, ...initial });
  const [asked, setAsked] = useState<Asked>({ title: search, ...choices });
  const title = useDebounced(search, search ? 1000 : 0);
  if (title !== asked.title) setAsked({ ...choices, title });

  const list = usePagedQuery({
    queryKey: marketKeys.ads(name, asked),
    fetchPage: ({ number }, signal) => {
      const { title: text, ...filters } = asked;
      return fetchAds({ ...toFilter(filters), title: text, page: number }, signal);
    },
    idOf: (ad) => ad.id,
    enabled,
  });
  useReactionTypes(list.first);

  /** The first page again, with the filters that are chosen now. */
  async function reload() {
    const next = { ...choices, title: asked.title };
    if (hashKey([next]) === hashKey([asked])) await list.refresh();
    else setAsked(next);
  }

  return {
    list: { ...list, refresh: reload },
    search,
    setSearch,
    choices,
    choose: (changes: Partial<AdChoices>) => setChoices((current) => ({ ...current, ...changes })),
    /** An empty list may be so because of what the person has chosen. */
    isNarrowed: !!search || isNarrowed(choices) || isNarrowed(asked),
    reload,
  };
}

export type Ads = ReturnType<typeof useAds>;
