import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { ScrollViewInstance, ScrollViewProps, ViewStyle } from 'react-native';

export const scrollsNatively = false;

type SnappingStyle = ViewStyle & {
  scrollSnapType?: string;
  scrollSnapAlign?: string;
  scrollSnapStop?: string;
  overscrollBehaviorX?: string;
};

const SNAPS = 'x mandatory';
const snapping: SnappingStyle = { scrollSnapType: SNAPS, overscrollBehaviorX: 'contain' };
const centred: SnappingStyle = { scrollSnapAlign: 'center', scrollSnapStop: 'always' };

export const snapsTo = (_itemWidth: number): Partial<ScrollViewProps> => ({ style: snapping });

export const snapTarget: ViewStyle = centred;

/** Calls back each time the row shows, before it is painted: a browser can't scroll a hidden one. */
export const useOnShown = (scrollView: RefObject<ScrollViewInstance | null>, onShown: () => void) => {
  const handleShown = useEffectEvent(onShown);
  useEffect(() => {
    const scroller: unknown = scrollView.current?.getScrollableNode();
    if (!(scroller instanceof HTMLElement)) return;
    let isShown = false;
    const observer = new ResizeObserver(() => {
      const wasShown = isShown;
      isShown = scroller.offsetWidth > 0;
      if (isShown && !wasShown) handleShown();
    });
    observer.observe(scroller);
    return () => observer.disconnect();
  }, [scrollView]);
};

/** A press that moves less is a click. */
const DRAG_START = 5;

/** A drag that covers this share of an item's width moves on to the next one. */
const TURN = 0.2;

/** Adds mouse dragging. Browsers scroll only by touch and wheel. */
export const useMouseDragging = (scrollView: RefObject<ScrollViewInstance | null>, itemWidth: number) => {
  useEffect(() => {
    const scroller: unknown = scrollView.current?.getScrollableNode();
    if (!(scroller instanceof HTMLElement)) return;
    const listening = new AbortController();
    const { signal } = listening;
    let drag: { from: number; offset: number; isActive: boolean } | undefined;

    const start = ({ pointerType, button, clientX }: PointerEvent) => {
      if (pointerType === 'mouse' && button === 0) {
        drag = { from: clientX, offset: scroller.scrollLeft, isActive: false };
      }
    };
    const move = ({ clientX, pointerId }: PointerEvent) => {
      if (!drag) return;
      if (!drag.isActive && Math.abs(clientX - drag.from) < DRAG_START) return;
      if (!drag.isActive) scroller.setPointerCapture(pointerId);
      drag.isActive = true;
      scroller.style.scrollSnapType = 'none';
      scroller.scrollLeft = drag.offset + drag.from - clientX;
    };
    const snap = () => {
      scroller.style.scrollSnapType = SNAPS;
    };
    const end = () => {
      if (!drag?.isActive) {
        drag = undefined;
        return;
      }
      const place = scroller.scrollLeft / itemWidth;
      const lean = Math.sign(scroller.scrollLeft - drag.offset) * (0.5 - TURN);
      scroller.addEventListener('scrollend', snap, { signal, once: true });
      scrollView.current?.scrollTo({ x: Math.round(place + lean) * itemWidth, animated: true });
    };
    // Suppresses the click that ends a drag.
    const click = (event: MouseEvent) => {
      if (drag?.isActive) event.stopPropagation();
      drag = undefined;
    };

    scroller.addEventListener('pointerdown', start, { signal });
    scroller.addEventListener('pointermove', move, { signal });
    scroller.addEventListener('pointerup', end, { signal });
    scroller.addEventListener('pointercancel', end, { signal });
    scroller.addEventListener('click', click, { signal, capture: true });
    // The browser would drag a selected text in place of the row.
    scroller.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
    return () => listening.abort();
  }, [scrollView, itemWidth]);
};
