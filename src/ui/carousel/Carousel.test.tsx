/*
 * Drives the carousel with simulated scroll events and a fake clock, and checks which item it
 * reports and when. The timing carries the meaning: a short pause after an event leaves the row in
 * motion, while a long one lets its rest timer run out. Positions are in pixels with items 300
 * wide, so 600 is item 2.
 */
import { act, render, screen } from '@testing-library/react';
import { fakeClock } from '@tests/clock';
import { swipe } from '@tests/user';
import { type ComponentProps, createRef } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Carousel, type CarouselHandle } from './Carousel';

fakeClock();

const cards = Array.from({ length: 50 }, (_, index) => `Card ${index}`);

/**
 * Renders 50 cards and returns the means to move them. `props` come last, so a test can override
 * any default.
 */
const draw = (props: Partial<ComponentProps<typeof Carousel<string>>> = {}) => {
  const onSnapToItem = vi.fn();
  const handle = createRef<CarouselHandle>();
  render(
    <Carousel
      ref={handle}
      label="Cards"
      items={cards}
      keyOf={(card) => card}
      itemWidth={300}
      renderItem={(card) => <Text>{card}</Text>}
      onSnapToItem={onSnapToItem}
      {...props}
    />,
  );
  // The default pause of 500 ms outlasts the carousel's 80 ms rest timer, so the scroll settles.
  // With 20 ms the next event restarts the timer first. A `width` of 0 imitates a hidden row.
  const scrollTo = async (left: number, rest = 500, width?: number) => {
    swipe(screen.getByRole('group', { name: 'Cards' }), left, width);
    await act(() => vi.advanceTimersByTimeAsync(rest));
  };
  return { onSnapToItem, handle, scrollTo };
};

test('onSnapToItem fires once when a user scroll settles, and not for a programmatic scroll', async () => {
  const { onSnapToItem, handle, scrollTo } = draw();
  // 150 and 450 lie halfway between items, and each following event comes before the rest timer
  // ends, so only the stop at 600 counts.
  await scrollTo(150, 20);
  await scrollTo(450, 20);
  await scrollTo(600);
  expect(onSnapToItem).toHaveBeenCalledExactlyOnceWith(2);

  // `snapToItem` records item 7 as settled before it scrolls, so the rest there brings no news.
  act(() => handle.current?.snapToItem(7));
  await scrollTo(7 * 300);
  expect(onSnapToItem).toHaveBeenCalledOnce();
});

test('a row that is hidden, and so moved to its start, keeps its item', async () => {
  const { onSnapToItem, scrollTo } = draw();
  await scrollTo(600);
  // An event with no width is dropped, or position 0 would be taken for a move to item 0.
  await scrollTo(0, 500, 0);
  expect(onSnapToItem).toHaveBeenCalledExactlyOnceWith(2);
});

test('a programmatic scroll that starts as the last one ends does not report the item it leaves', async () => {
  const { onSnapToItem, handle, scrollTo } = draw();
  act(() => handle.current?.snapToItem(1));
  await scrollTo(300, 20);
  // Only 20 ms have passed, so the first scroll's timer is still pending and will find the row at
  // item 1. That is the item being left, and so it is not reported.
  act(() => handle.current?.snapToItem(2));
  await act(() => vi.advanceTimersByTimeAsync(500));
  expect(onSnapToItem).not.toHaveBeenCalled();

  // The user catches it on the way, and it snaps back.
  await scrollTo(380);
  // At 380 the row was between items, which ended the special treatment of item 1. Resting there
  // now counts as the user's choice.
  await scrollTo(300);
  expect(onSnapToItem).toHaveBeenCalledExactlyOnceWith(1);
});

test('in motion, the item that passes the middle is reported at once, and a programmatic scroll passes others', async () => {
  const onMoving = vi.fn();
  const { onSnapToItem, handle, scrollTo } = draw({ snapsInMotion: true, onMoving });
  // 140 / 300 rounds to item 0, the current one, whereas 160 / 300 below rounds to item 1.
  await scrollTo(140, 20);
  expect(onMoving).toHaveBeenLastCalledWith(true);
  expect(onSnapToItem).not.toHaveBeenCalled();
  await scrollTo(160, 20);
  expect(onSnapToItem).toHaveBeenCalledExactlyOnceWith(1);
  await scrollTo(300);
  expect(onMoving).toHaveBeenLastCalledWith(false);

  act(() => handle.current?.snapToItem(4));
  // These pass items 2, 3 and 4, but stay silent because the user did not start the scroll.
  for (const left of [500, 800, 1100]) await scrollTo(left, 20);
  await scrollTo(1200);
  expect(onSnapToItem).toHaveBeenCalledOnce();
  // The rest at 1200 gave control back to the user, so 1000 / 300, rounded to item 3, is reported
  // at once.
  await scrollTo(1000, 20);
  expect(onSnapToItem).toHaveBeenLastCalledWith(3);
});

test('only the items near the current one are rendered', async () => {
  const { scrollTo } = draw();
  // Item 0 has neighbours on one side only: 0, 1 and 2. Item 40 has two on each side, 38 to 42.
  expect(screen.getAllByText(/Card/)).toHaveLength(3);
  await scrollTo(40 * 300);
  expect(screen.getAllByText(/Card/).map((card) => card.textContent)).toEqual(cards.slice(38, 43));
});
