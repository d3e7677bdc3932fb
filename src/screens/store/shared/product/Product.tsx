import type { ReactElement } from "react";

import { useContentWidth } from "@/components/layout/useContentWidth";
import { useLocale } from "@/core/i18n/useLocale";
import type { ItemRecord } from "@/core/store/records";

import type { MenuOrigin } from "./MenuOrigin";
import { ProductItemGrid } from "./ProductItemGrid";
import { ProductItemList } from "./ProductItemList";
import type { ProductView } from "./ProductView";
import { useProduct } from "./useProduct";

interface Props {
  item: ItemRecord;
  origin: MenuOrigin;
  /** One line of the cart, to count and lower by itself. */
  variantId?: string;
  type?: "grid" | "list";
  numberColumn?: number;
  /** What stands beside the grid. */
  categoryWidth?: number;
  listImageSize?: number;
  /** A look of its own. */
  renderItem?(view: ProductView): ReactElement;
}

/** The card of an item, which adds it to the cart and opens its detail. */
export function Product({
  item,
  origin,
  variantId,
  type = "grid",
  numberColumn = 2,
  categoryWidth,
  listImageSize,
  renderItem,
}: Props) {
  const width = useContentWidth();
  const { locale } = useLocale();
  const view = { ...useProduct(item, origin, variantId), item, locale };
  if (renderItem) return renderItem(view);
  if (type === "list") return <ProductItemList {...view} imageSize={listImageSize} />;

  const beside = categoryWidth ?? Math.floor(width * 0.24);
  return (
    <ProductItemGrid
      {...view}
      width={(width - beside - 2) / numberColumn - 15 / numberColumn}
      addIconSize={numberColumn === 3 ? 28 : 30}
    />
  );
}
