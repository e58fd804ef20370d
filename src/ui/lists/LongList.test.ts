/*
 * Checks which blocks `getWindow` picks at a scroll position, and that the rendered blocks and the
 * space around them always add up to the full height.
 */
import { expect, test, vi } from 'vitest';
import { type Block, getWindow } from './LongList';

vi.mock('@/ui/theme/display', () => ({
  display: { width: 375, height: 800, windowHeight: 800, isTablet: false },
}));

/** Twenty months of a title and a hundred rows. */
const blocks = Array.from({ length: 20 }, (_, month): Block[] => [
  { key: `month ${month}`, height: 40, content: null, isSticky: true },
  ...Array.from({ length: 100 }, (_, row) => ({ key: `${month}/${row}`, height: 60, content: null })),
]).flat();

const heightOf = (list: readonly Block[]) => list.reduce((sum, { height }) => sum + height, 0);

// With a window of 800 the overscan is 1200. At 3000 the range starts at 1800: row 0/28 ends at
// 1780 and is left out, and 0/29 ends at 1840. It ends at 5000, where 0/82 starts at 4960.
test.each([
  { position: 0, first: 'month 0', second: '0/0', last: '0/32' },
  { position: 3000, first: 'month 0', second: '0/29', last: '0/82' },
  { position: 60_000, first: 'month 9', second: '9/73', last: '10/25' },
  { position: 119_000, first: 'month 19', second: '19/50', last: '19/99' },
])('at $position the list renders the nearby rows, under their section title', (expected) => {
  const { rendered, before, after } = getWindow(blocks, {}, expected.position);
  expect([rendered[0]?.key, rendered[1]?.key, rendered.at(-1)?.key]).toEqual([
    expected.first,
    expected.second,
    expected.last,
  ]);
  expect(before + heightOf(rendered) + after).toBe(heightOf(blocks));
});

test('a row measured taller than estimated keeps its height off screen', () => {
  // Row 0/0 lies far above the range, so its 40 extra points must turn up in `before`.
  const { before, rendered, after } = getWindow(blocks, { '0/0': 100 }, 60_000);
  expect(before + heightOf(rendered) + after).toBe(heightOf(blocks) + 40);
});
