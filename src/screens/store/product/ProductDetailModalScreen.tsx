/*
 * Shows one item in full and lets a person choose, note and add it to the cart. The route's record
 * is read first; if nothing usable comes out, an empty state with a way to close takes the page's
 * place. Otherwise the item's options are loaded, and the resulting offer feeds the hook that
 * holds choices, quantity and price. The choice blocks and the bar work on that one state, while
 * the titles of missing choices drive scrolling and flashing. One shared scroll offset fades both
 * the hint and the share button.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { useWindowDimensions, View } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { CloseButton } from "@/components/buttons/CloseButton";
import { ContentColumn } from "@/components/layout/ContentColumn";
import { FormPage } from "@/components/layout/FormPage";
import { Spinner } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { EmptyState } from "@/components/lists/EmptyState";
import { LoadError } from "@/components/lists/LoadError";
import { ImageRatio } from "@/components/pictures/ImageRatio";
import { PictureViewer } from "@/components/pictures/PictureViewer";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { Analytics } from "@/core/analytics/Analytics";
import { cn } from "@/core/cn";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useLocale } from "@/core/i18n/useLocale";
import type { ScreenProps } from "@/core/navigation";
import { ServiceIds } from "@/core/serviceMenu/services";

import { ProductNotes } from "../shared/product/ProductNotes";
import { readProduct } from "../shared/product/ProductView";
import { useItemOptions } from "../shared/product/useItemOptions";
import { readItem } from "../shared/readItem";
import { shareItem } from "../shared/shareStore";
import { AddOnGroup, Options } from "./ChoiceBlocks";
import { shownAddOns } from "./choices";
import { DetailBar } from "./DetailBar";
import { IfNotAvailable } from "./IfNotAvailable";
import { mediaOf, ProductMedia } from "./ProductMedia";
import { ScrollHint } from "./ScrollHint";
import { ShareButton } from "./ShareButton";
import { SpecialInstructions } from "./SpecialInstructions";
import { useMissingChoices } from "./useMissingChoices";
import { useProductDetail } from "./useProductDetail";

type Props = ScreenProps<"ProductDetailModalScreen">;

/**
 * The offer of an item without an option link. It is an object, not undefined, so the page counts
 * as loaded and shows the bar at once. Standing outside the component, it stays the same object
 * between renders.
 */
const none = { options: [], attributes: [] };

/** Services whose items take a note unless they say otherwise. */
const withNotes: number[] = [ServiceIds.FOOD, ServiceIds.GROCERY, ServiceIds.FLOWER];

/** One item: its pictures, its choices, and the way into the cart. */
export default function ProductDetailModalScreen({ route }: Props) {
  const close = useCloseScreen();
  // The variantId names the cart line being changed and is absent for a new one. It is part of the
  // key below, so the same item opened for another line also starts with fresh state.
  const { store, variantId } = route.params;
  // Links and past orders bring records that no list has read.
  const item = readItem(route.params.item);
  return (
    <ContentColumn>
      {item ? (
        <Detail
          // Another item begins anew.
          key={`${store.store_id} ${item.id} ${variantId}`}
          params={{ ...route.params, item }}
          onClose={close}
        />
      ) : (
        <EmptyState text="no_data" action={{ title: "close", onPress: close }} />
      )}
    </ContentColumn>
  );
}

interface DetailProps {
  /**
   * The item in here is the one that readItem returned, not the raw record of the route.
   */
  params: Props["route"]["params"];
  onClose(): void;
}

/**
 * Holds all state of one opened item. The order of the hooks follows the data: the query gives the
 * offer, the offer gives the choices, and the choices give what is missing.
 */
function Detail({ params, onClose }: DetailProps) {
  const { locale } = useLocale();
  const { top } = useSafeAreaInsets();
  const width = useContentWidth();
  const { height } = useWindowDimensions();
  const { item, store, serviceId } = params;
  const { name, description } = readProduct(item, locale);
  const query = useItemOptions(item, true);
  // Undefined while the options load or after they failed; the page then shows a spinner or an
  // error, and no bar. An item without a link never waits for the query.
  const offer = item.item_option_url ? query.data : none;
  // Called with an undefined offer too, because a hook may not be skipped until the data has come.
  const detail = useProductDetail(params, offer);
  const { choices, setChoices, missing, canAdd } = detail;

  // An effect event reads the current item without being a dependency, so the view is logged when
  // the component mounts and not on later renders. Another item has another key, mounts anew and
  // is logged again.
  const logView = useEffectEvent(() => Analytics.logViewedProduct({ item }));
  useEffect(() => logView(), []);

  // A shared value changes without a render, so scrolling doesn't redraw the whole page.
  const scrollY = useSharedValue(0);
  // The index of the picture in the viewer. Undefined means closed; 0 is the first picture, so
  // don't test it for truthiness.
  const [opened, setOpened] = useState<number>();

  const { scroller, flashes, placeOf, showMissing } = useMissingChoices(missing);
  const shared = { choices, onChange: setChoices, flashes };
  // A showcase item has its gallery below the choices, and mediaOf leaves it out at the top, so no
  // picture stands twice. The viewer gets this same list, which keeps the pressed index valid.
  const pictures = item.is_showcase ? (item.galleries ?? []).map(({ image }) => image) : [];
  const hasMedia = mediaOf(item).length > 0;
  // The side of the square at the top, at most 55% of the window's height. With a width of 400, a
  // window 800 high gives 400, and one 600 high gives 330, which leaves room for the text below.
  const mediaHeight = Math.min(width, height * 0.55);
  // The item's own setting wins even when it is false; only null or undefined falls back to the
  // service. The id is made a number because includes compares strictly, and "1" would not match
  // 1.
  const takesNote = item.allow_instruction ?? withNotes.includes(Number(serviceId));

  // Each add-on block reports its y relative to its parent, and showMissing scrolls to that y. The
  // fragment around the blocks adds no view; a wrapping View would make those positions count from
  // itself. The bar and the close button stand outside the scrolling page and stay in sight. With
  // choices missing, a press on the bar's button points them out instead of adding. The share
  // button's way is what is left of the picture: 400 high with a top inset of 50 gives 240.
  return (
    <View className="flex-1 bg-background">
      <FormPage
        ref={scroller}
        contentContainerClassName="gap-5 pb-8"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scrollY.set(nativeEvent.contentOffset.y)}
      >
        {/* Without a picture there is still room for the buttons, beside each other. */}
        <View
          className={cn("items-center", hasMedia && "bg-muted")}
          style={{ minHeight: top + 66 }}
        >
          <ProductMedia item={item} store={store} width={mediaHeight} />
          {!!offer && canAdd && (
            <ShareButton
              scrollY={scrollY}
              way={hasMedia ? mediaHeight - top - 110 : undefined}
              onPress={() => void shareItem(store, item)}
            />
          )}
        </View>

        <View className="gap-1 px-4">
          {!!name && (
            <TextProximaSoft role="heading" className="text-xl font-bold">
              {name}
            </TextProximaSoft>
          )}
          {!!description && <Paragraph className="text-muted-foreground">{description}</Paragraph>}
          {!!item.max_order && (
            <TextProximaSoft
              code="msg_limit_n_items_per_order"
              params={{ n: item.max_order }}
              className="text-destructive"
            />
          )}
        </View>

        {!offer ? (
          query.isFetching ? (
            <Spinner className="h-[200px]" />
          ) : (
            <LoadError error={query.error} onRetry={() => void query.refetch()} />
          )
        ) : (
          <>
            {offer.options.length > 0 && (
              <View className="px-4">
                <Options
                  {...shared}
                  offer={offer}
                  hint={offer.attributes.length > 0 && <ScrollHint scrollY={scrollY} />}
                />
              </View>
            )}
            {offer.attributes
              .filter((group) => shownAddOns(group, choices).length > 0)
              .map((group) => (
                <View key={group.title} className="px-4" {...placeOf(group.title)}>
                  <AddOnGroup {...shared} group={group} />
                </View>
              ))}

            {item.allow_availability_option === true && (
              <IfNotAvailable chosen={detail.alternateItem} onChoose={detail.setAlternateItem} />
            )}

            {!!takesNote && (
              <SpecialInstructions
                value={detail.specialInstruction}
                onChange={detail.setInstruction}
              />
            )}

            {detail.inCart > 0 && (
              <View className="mx-4 rounded-md border border-dashed border-destructive p-3">
                <TextProximaSoft
                  code="msg_have_xx_nn_in_cart"
                  params={{ xx: "", nn: detail.inCart }}
                  className="text-destructive"
                />
              </View>
            )}
            <View className="flex-row gap-4 px-4">
              <ProductNotes item={item} stockLabel="remaining" />
            </View>
            {pictures.map((image, index) => (
              <View key={`${index}-${image}`} className="items-center">
                <ImageRatio
                  source={{ uri: image }}
                  width={width - 32}
                  onPress={() => setOpened(index)}
                />
              </View>
            ))}
          </>
        )}
      </FormPage>

      <CloseButton
        look="overlay"
        className="absolute right-3"
        style={{ top: top + 10 }}
        onPress={onClose}
      />
      {!!offer && (
        <DetailBar
          {...detail}
          symbol={item.currency_symbol ?? "$"}
          onPressAdd={() => (missing.length > 0 ? showMissing() : void detail.add())}
        />
      )}
      <PictureViewer images={pictures} index={opened} onClose={() => setOpened(undefined)} />
    </View>
  );
}
