// A snapping row of equally wide items. Only those near the current one are rendered.
import {
  type ReactNode,
  type Ref,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  View,
} from 'react-native';
import { noop } from '@/core/values';
import { outOfReach } from '@/ui/accessibility/outOfReach';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { SCREEN_WIDTH } from '@/ui/theme/sizing';
import type { TrackedRow } from './scrollTracking';
import { snapsTo, snapTarget, useMouseDragging, useOnShown } from './snapping';

export interface CarouselHandle {
  /** Scrolls to an item without calling the change handler. */
  snapToItem: (index: number, animated?: boolean) => void;
  /** Ends a swipe at the item that is nearest, without waiting for the row to rest. */
  finishSwipe: () => void;
}

interface Props<Item> {
  items: readonly Item[];
  keyOf: (item: Item, index: number) => string;
  renderItem: (item: Item, index: number) => ReactNode;
  itemWidth: number;
  /** The width of the carousel itself. */
  width?: number;
  firstItem?: number;
  /** The user has moved to another item. */
  onSnapToItem?: (index: number) => void;
  /** Calls `onSnapToItem` as soon as another item passes the middle, not when the row rests. */
  snapsInMotion?: boolean;
  /** Whether the row moves. */
  onMoving?: (isMoving: boolean) => void;
  /** For a parent that animates with the scroll position: see `createTrackedRow`. */
  Row?: typeof ScrollView | TrackedRow;
  /** The accessible name. */
  label: string;
  automationId?: string;
  ref?: Ref<CarouselHandle>;
}

/** How many items are rendered on either side of the current one. Those out of view follow after the first paint. */
const NEIGHBOURS = 2;

/** Milliseconds without a scroll event after which scrolling counts as ended. */
const REST = 80;

export const Carousel = <Item,>({
  items,
  keyOf,
  renderItem,
  itemWidth,
  width = SCREEN_WIDTH,
  firstItem = 0,
  onSnapToItem = noop,
  snapsInMotion = false,
  onMoving = noop,
  Row = ScrollView,
  label,
  automationId,
  ref,
}: Props<Item>) => {
  const scrollView = useRef<ScrollViewInstance>(null);
  const isStill = useReducedMotion();
  const [nearestIndex, setNearestIndex] = useState(firstItem);
  const neighbours = useDeferredValue(NEIGHBOURS, Math.ceil((width / itemWidth - 1) / 2));
  const settledIndex = useRef(firstItem);
  // Where a programmatic scroll starts, until the row has moved: the previous scroll may still report a rest there.
  const leavingIndex = useRef<number>(undefined);
  const isMovedByUser = useRef(true);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useMouseDragging(scrollView, itemWidth);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const scrollTo = (index: number, animated: boolean) =>
    scrollView.current?.scrollTo({ x: index * itemWidth, animated });

  // A new row stands at its first item, and scrolling it there would make the browser lay the screen out twice.
  const isInPlace = useRef(firstItem === 0);
  const keepPosition = useEffectEvent(() => {
    if (!isInPlace.current) scrollTo(settledIndex.current, false);
    isInPlace.current = false;
  });
  // When the items change, a browser re-snaps to the same element at its new index.
  const itemKeys = items.map(keyOf).join();
  useLayoutEffect(() => keepPosition(), [itemWidth, itemKeys]);
  useOnShown(scrollView, () => scrollTo(settledIndex.current, false));

  const settleOn = (index: number) => {
    if (index === settledIndex.current || index === leavingIndex.current) return;
    settledIndex.current = index;
    onSnapToItem(index);
  };

  useImperativeHandle(ref, () => ({
    snapToItem: (index, animated = true) => {
      const slides = animated && !isStill;
      leavingIndex.current = settledIndex.current;
      settledIndex.current = index;
      isMovedByUser.current = !slides;
      setNearestIndex(index);
      scrollTo(index, slides);
    },
    finishSwipe: () => {
      clearTimeout(restTimer.current);
      if (isMovedByUser.current) settleOn(nearestIndex);
      onMoving(false);
    },
  }));

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // A browser moves a row that has just been hidden back to its start.
    if (nativeEvent.layoutMeasurement.width === 0) return;
    const place = nativeEvent.contentOffset.x / itemWidth;
    const index = Math.min(Math.max(Math.round(place), 0), items.length - 1);
    const isBetweenItems = Math.abs(place - index) * itemWidth > 1;
    if (isBetweenItems || index !== leavingIndex.current) leavingIndex.current = undefined;
    setNearestIndex(index);

    if (snapsInMotion && isMovedByUser.current) settleOn(index);
    onMoving(isBetweenItems);
    clearTimeout(restTimer.current);
    restTimer.current = setTimeout(() => {
      isMovedByUser.current = true;
      if (!isBetweenItems) settleOn(index);
      onMoving(false);
    }, REST);
  };

  const sideSpace = (width - itemWidth) / 2;
  return (
    <Row
      ref={scrollView}
      horizontal
      role="group"
      aria-label={label}
      tabIndex={0}
      testID={automationId}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentOffset={{ x: firstItem * itemWidth, y: 0 }}
      contentContainerStyle={{ paddingHorizontal: sideSpace }}
      onScroll={onScroll}
      {...snapsTo(itemWidth)}
    >
      {items.map((item, index) => (
        <View
          key={keyOf(item, index)}
          style={[{ width: itemWidth }, snapTarget]}
          // Focus that enters an item out of place would move the row there, and so choose the item.
          {...(index !== Math.min(nearestIndex, items.length - 1) && outOfReach)}
        >
          {Math.abs(index - nearestIndex) <= neighbours ? renderItem(item, index) : null}
        </View>
      ))}
    </Row>
  );
};
