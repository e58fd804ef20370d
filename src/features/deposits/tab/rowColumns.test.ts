/*
 * Checks that rows get columns only where every one of them has room in the given window.
 */
import { expect, test } from 'vitest';
import { fitsInColumns } from './rowColumns';

const short = { title: 'Auto', amount: '250,00\u00a0EUR' };
/**
 * Its longer word counts 111.8 points and its amount 88.5. Their sum, 200.3, exceeds the 172 left
 * of 320.
 */
const russian = { title: 'Накопительный вклад', amount: '5\u00a0122,54\u00a0EUR' };

test.each([
  { rows: [short, russian], width: 375, fits: true },
  // One row that lacks the room decides for all.
  { rows: [short, russian], width: 320, fits: false },
  { rows: [short], width: 320, fits: true },
  { rows: [short, { ...short, offer: 'Спецпредложение' }], width: 375, fits: false },
  { rows: [short, { ...short, offer: 'Спецпредложение' }], width: 430, fits: true },
])('$rows in a window of $width points: $fits', ({ rows, width, fits }) => {
  expect(fitsInColumns(rows, width)).toBe(fits);
});
