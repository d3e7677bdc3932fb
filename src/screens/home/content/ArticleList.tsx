/*
 * Fetches the articles and shows them as picture tiles, in two columns or as one wide tile. The
 * query and the list are separate: a caller runs useArticles, decides whether there is anything to
 * show, and passes the articles in.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import type { ReactNode } from "react";
import { View } from "react-native";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { SectionTitle } from "@/components/text/SectionTitle";
import { type Article, HomeContentApi } from "@/core/api/HomeContentApi";

import { PictureTile } from "./PictureTile";

interface Props {
  articles: Article[];
  title?: ReactNode;
  /** Above the title. */
  header?: ReactNode;
  onPress(article: Article): void;
}

const articlesQuery = queryOptions({
  queryKey: ["article-list-api"],
  queryFn: async ({ signal }) => (await HomeContentApi.getArticleList(signal)).data,
});

/**
 * With enabled false no request starts by itself, but articles already in the cache are still
 * returned.
 */
export const useArticles = (enabled = true) => useQuery({ ...articlesQuery, enabled });

/** What there is to read. */
export function ArticleList({ articles, title, header, onPress }: Props) {
  const width = useContentWidth();
  const isGrid = articles.length > 1;
  // At a width of 400 a single article gets a picture 370 by 217.5, and several get 177.5 by
  // 188.5. The 45 taken off in the grid is two side paddings and one gap of 15.
  const height = (0.8 * width - 30) * (isGrid ? 0.65 : 0.75);
  return (
    <View>
      {header}
      <View className="gap-3 px-[15px]">
        {title && <SectionTitle>{title}</SectionTitle>}
        <View className="flex-row flex-wrap gap-x-[15px] gap-y-5">
          {articles.map((article, index) => (
            <PictureTile
              // Articles have no id.
              key={index}
              image={article.thumnail}
              title={article.title}
              width={isGrid ? (width - 45) / 2 : width - 30}
              height={height}
              onPress={() => onPress(article)}
            />
          ))}
        </View>
      </View>
    </View>
  );
}
