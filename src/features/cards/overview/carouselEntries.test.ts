/*
 * Checks which kinds of entries carouselEntriesOf makes and in what order, by joining the kinds
 * into one string for each row of the table.
 */
import { debitCard } from '@tests/cards';
import { expect, test } from 'vitest';
import { carouselEntriesOf } from './carouselEntries';

// The second and third rows differ in the right alone, which shows that NO_PERMISSION drops even
// an active offer.
test.for([
  [2, undefined, 'WRITE', 'card card placeholder'],
  [2, 'ACTIVE_OFFER', 'READ', 'offer card card placeholder'],
  [2, 'ACTIVE_OFFER', 'NO_PERMISSION', 'card card placeholder'],
  [1, 'SIGNED', 'WRITE', 'card placeholder'],
  [0, undefined, 'WRITE', 'placeholder'],
  [0, 'ACTIVE_OFFER', 'WRITE', 'offer placeholder'],
] as const)('%i cards, the offer %s and the right %s make: %s', ([count, caseStatus, right, kinds]) => {
  const entries = carouselEntriesOf(
    Array.from({ length: count }, () => debitCard()),
    { caseStatus },
    right,
  );
  expect(entries.map(({ kind }) => kind).join(' ')).toBe(kinds);
});
