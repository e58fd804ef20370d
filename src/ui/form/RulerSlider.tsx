// A ruler that scrolls under a fixed thumb. An empty scroll view supplies the gesture and the momentum, and only
// the ticks in view are rendered, however long the range.
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { useTimeout } from '@/core/useTimeout';
import { useAdjustable } from '@/ui/accessibility/useAdjustable';
import { useMouseDragging } from '@/ui/carousel/snapping';
import { clipped } from '@/ui/theme/clipped';
import { useTheme } from '@/ui/theme/theme';
import { type Range, rulerScale } from './ruler';

interface Props extends Range {
  /** The accessible name. */
  label: string;
  /**
   * The parent owns the value. A change made outside moves the ruler too, unless the user is
   * scrolling at that moment.
   */
  value: number;
  /** What a screen reader says for the value, such as "250 EUR". */
  valueText?: string;
  /** Called only when the user moves the ruler. */
  onChange: (value: number) => void;
}

/**
 * The visible width is split into this many ticks. The count is even, so half of it is a whole
 * number in the tick calculation below.
 */
const TICKS_IN_VIEW = 20;
const HEIGHT = 52;
/** Milliseconds without a scroll event after which the ruler is at rest. */
const REST = 150;

/**
 * Works in tick numbers from 0 to lastTick and converts to values only at the edges. A scroll
 * event sets a fractional place for drawing and reports the nearest tick; at rest, the scroll view
 * is put back exactly on the value's tick.
 */
export const RulerSlider = ({ label, value, valueText, onChange, ...range }: Props) => {
  const { borderBlack300, backgroundInteractiveBlue } = useTheme().colorThemeTokens;
  const { lastTick, tickOf, valueAt } = rulerScale(range);
  const tick = tickOf(value);
  // Stays 0 until the first layout; scroll events are ignored until then.
  const [width, setWidth] = useState(0);
  /** In ticks, while the user scrolls. */
  const [scrolled, setScrolled] = useState<number>();
  const scrollView = useRef<ScrollViewInstance>(null);
  const rest = useTimeout();
  const adjustable = useAdjustable(tick, lastTick, (target) => onChange(valueAt(target)));

  // Whole pixels, and at least 1 because offsets are divided by it. A width of 360 gives 18 pixels
  // per tick.
  const tickWidth = Math.max(Math.round(width / TICKS_IN_VIEW), 1);
  const isScrolling = scrolled !== undefined;
  useMouseDragging(scrollView, tickWidth);

  // Runs again when the content size changes, because a scroll view cannot go beyond the content
  // it has so far.
  const scrollToValue = () => scrollView.current?.scrollTo({ x: tick * tickWidth, animated: false });
  // Reads the latest tick and width without being a dependency of the effect.
  const followValue = useEffectEvent(scrollToValue);
  // Waits while the user scrolls, so that the ruler is not pulled from under the finger. When
  // scrolling ends, this run aligns it with the tick.
  useEffect(() => {
    if (!isScrolling) followValue();
  }, [tick, tickWidth, isScrolling]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Clamped because a bounce at either end gives offsets outside the range. With 18 pixels per
    // tick, an offset of 100 is place 5.56, which is reported as tick 6.
    const place = Math.min(Math.max(nativeEvent.contentOffset.x / tickWidth, 0), lastTick);
    // The scroll to the value raises an event as well. Landing within a pixel of the current tick,
    // it must not count as the user's.
    const isOwnScroll = !isScrolling && Math.abs(place - tick) * tickWidth < 1;
    if (isOwnScroll || width === 0) return;
    setScrolled(place);
    rest.start(() => setScrolled(undefined), REST);
    // Many events fall on the same tick; only a move to another one is reported.
    if (Math.round(place) !== tick) onChange(valueAt(Math.round(place)));
  };

  const position = scrolled ?? tick;
  // Eleven ticks on each side of the nearest one, so the edges stay filled between two ticks. At
  // place 5.56 the candidates are -5 to 17, and the filter leaves 0 to 17.
  const ticks = Array.from(
    { length: TICKS_IN_VIEW + 3 },
    (_, index) => Math.round(position) - TICKS_IN_VIEW / 2 - 1 + index,
  ).filter((candidate) => candidate >= 0 && candidate <= lastTick);

  // The empty content is wider than the view by lastTick times tickWidth, so the furthest offset
  // falls exactly on the last tick.
  return (
    <View
      {...adjustable}
      aria-label={label}
      aria-valuemin={range.min}
      aria-valuemax={range.max}
      aria-valuenow={valueAt(tick)}
      aria-valuetext={valueText}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.ruler, clipped]}
    >
      {ticks.map((shown) => (
        <View
          key={shown}
          style={[
            styles.tick,
            shown % 5 === 0 && styles.longTick,
            { backgroundColor: borderBlack300, transform: [{ translateX: (shown - position) * tickWidth }] },
          ]}
        />
      ))}
      <View style={[styles.thumb, { backgroundColor: backgroundInteractiveBlue }]} />
      <ScrollView
        ref={scrollView}
        horizontal
        aria-hidden
        tabIndex={-1}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        onContentSizeChange={scrollToValue}
        style={StyleSheet.absoluteFill}
      >
        <View style={{ width: width + lastTick * tickWidth }} />
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  ruler: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  tick: { position: 'absolute', width: 1, height: 11 },
  longTick: { height: 19 },
  thumb: { width: 2, height: HEIGHT - 12, borderRadius: 1 },
});
