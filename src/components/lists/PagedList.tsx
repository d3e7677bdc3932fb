import { useBottomSheetInternal, useBottomSheetScrollableCreator } from "@gorhom/bottom-sheet";
import { FlashList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import {
  type ReactElement,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useInsertionEffect,
  useRef,
} from "react";
import { Platform, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import type { IdOf, PagedQuery } from "@/core/api/usePagedQuery";

import { Spinner } from "../layout/tinted";
import { useIsOnTop } from "../overlays/useIsOnTop";
import { EmptyState } from "./EmptyState";
import { LoadError } from "./LoadError";
import { RefreshControl } from "./RefreshControl";
import { skeletons } from "./skeletons";

export interface PagedListHandle {
  /** Past the header. */
  scrollToFirstRow(): void;
}

interface Props<Entry> extends Pick<
  FlashListProps<Entry>,
  "contentContainerStyle" | "ItemSeparatorComponent" | "getItemType" | "onScroll"
> {
  ref?: Ref<PagedListHandle>;
  /** What `usePagedQuery` gives. */
  list: PagedQuery<Entry>;
  /** Rows are reused for other entries, so they must hold no state: see `useRowState`. */
  renderItem(row: { item: Entry; index: number }): ReactElement | null;
  idOf: IdOf<Entry>;
  columns?: number;
  /** Scrolls with the rows, and stays whatever becomes of them. */
  header?: ReactElement;
  /** Stands below the rows, where no next page is on its way. */
  footer?: ReactElement;
  /** The header begins with a picture, which lies under the screen's own header. */
  hasCover?: boolean;
  /** The shape of an entry, which repeats while the first page loads. */
  skeleton?: keyof typeof skeletons | ReactElement;
  /** Shows when the list has no entries. */
  empty?: ReactElement;
  /** Where a new choice begins, if not at the very top. */
  startAt?: number;
  /** Without it, a pull doesn't ask again. */
  canRefresh?: boolean;
}

/** A list of the server's, with its wait, its failures, its next pages and its refresh. */
export function PagedList<Entry>({
  ref,
  list,
  renderItem,
  idOf,
  columns = 1,
  header,
  footer,
  hasCover = false,
  skeleton,
  empty,
  startAt = 0,
  canRefresh = true,
  onScroll,
  ...props
}: Props<Entry>) {
  const { bottom } = useSafeAreaInsets();
  const rows = useRef<FlashListRef<Entry>>(null);
  const { choice, isOutdated, refresh, loadMore, moreError } = list;
  const shape = skeleton ?? (columns > 1 ? "tile" : "row");

  const begin = useEffectEvent(() =>
    rows.current?.scrollToOffset({ offset: startAt, animated: false }),
  );
  useEffect(() => {
    if (!isOutdated) begin();
  }, [choice, isOutdated]);

  // Rows would keep the height of those that were beside them. Other effects run after the layout.
  useInsertionEffect(() => rows.current?.clearLayoutCacheOnUpdate(), [columns]);

  useImperativeHandle(ref, () => ({
    scrollToFirstRow: () => void rows.current?.scrollToIndex({ index: 0, animated: true }),
  }));

  const isOnTop = useIsOnTop();
  // An empty list leads to the screen that fills it, and has to show so afterwards.
  const onReturn = useEffectEvent(() => {
    if (!list.entries.length && !list.isLoading) list.reload();
  });
  useEffect(() => {
    if (isOnTop) onReturn();
  }, [isOnTop]);

  // In a browser a covered screen is 0 high: its list would load to the end, and begin at the top.
  const place = useRef(0);
  useEffect(() => {
    const offset = place.current;
    if (Platform.OS !== "web" || !isOnTop || !offset) return undefined;
    const frame = requestAnimationFrame(() => {
      rows.current?.scrollToOffset({ offset, animated: false });
    });
    return () => cancelAnimationFrame(frame);
  }, [isOnTop]);

  const SheetScroller = useBottomSheetScrollableCreator();
  const isInSheet = !!useBottomSheetInternal(true);

  return (
    <FlashList
      {...props}
      ref={rows}
      data={list.entries}
      keyExtractor={(entry, index) => String(idOf(entry) ?? index)}
      numColumns={columns}
      renderItem={({ item, index }) => (
        <Row isOutdated={isOutdated}>{renderItem({ item, index })}</Row>
      )}
      extraData={isOutdated}
      ListHeaderComponent={
        <>
          {header}
          {list.error && list.entries.length > 0 && !list.isRefreshing && (
            <LoadError isInline error={list.error} onRetry={() => void refresh()} />
          )}
        </>
      }
      ListEmptyComponent={
        list.isLoading ? (
          <Skeletons columns={columns}>
            {typeof shape === "string" ? skeletons[shape] : shape}
          </Skeletons>
        ) : list.error ? (
          <LoadError error={list.error} onRetry={() => void refresh()} />
        ) : (
          (empty ?? <EmptyState text="no_data" />)
        )
      }
      ListFooterComponent={
        <>
          {list.isLoadingMore ? (
            <Spinner className="h-14" />
          ) : moreError ? (
            <LoadError isInline error={moreError} onRetry={loadMore} />
          ) : (
            list.entries.length > 0 && footer
          )}
          {/* The last row ends above the line at an iPhone's foot. */}
          <View style={{ height: bottom }} />
        </>
      }
      // After a failure the person decides when to try again.
      onEndReached={moreError || !isOnTop ? undefined : loadMore}
      onScroll={(event) => {
        const { contentOffset, layoutMeasurement } = event.nativeEvent;
        if (layoutMeasurement.height > 0) place.current = contentOffset.y;
        onScroll?.(event);
      }}
      refreshControl={
        canRefresh ? (
          <RefreshControl
            refreshing={list.isRefreshing}
            progressViewOffset={hasCover ? 64 : undefined}
            onRefresh={() => void refresh()}
          />
        ) : undefined
      }
      // By default the list scrolls along when new rows come above; new rows should show.
      maintainVisibleContentPosition={{ disabled: true }}
      keyboardShouldPersistTaps="handled"
      renderScrollComponent={isInSheet ? SheetScroller : undefined}
    />
  );
}

/** A row of the former choice takes no taps: it would open under the new one. */
const Row = ({ isOutdated, children }: { isOutdated: boolean; children: ReactElement | null }) => (
  <View
    aria-hidden={isOutdated}
    pointerEvents={isOutdated ? "none" : "auto"}
    className={isOutdated ? "opacity-40" : undefined}
  >
    {children}
  </View>
);

const Skeletons = ({ columns, children }: { columns: number; children: ReactElement }) => (
  <View role="progressbar" className="flex-row flex-wrap">
    {Array.from({ length: 8 * columns }, (_, index) => (
      <View key={index} style={{ width: `${100 / columns}%` }}>
        {children}
      </View>
    ))}
  </View>
);
