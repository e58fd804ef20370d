import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { countDots, PaginationDots } from './pagination';

const noCards = { cardCount: 0, loyaltyCardCount: 0, hasLoyaltyContract: false, hasOffer: false };

test.for([
  [{ ...noCards, cardCount: 10 }, 11],
  [{ ...noCards, cardCount: 10, hasOffer: true }, 12],
  [{ ...noCards, loyaltyCardCount: 3, hasLoyaltyContract: true }, 4],
  [{ ...noCards, loyaltyCardCount: 3, hasLoyaltyContract: true, hasOffer: true }, 4],
  [noCards, 1],
  [{ ...noCards, hasOffer: true }, 2],
] as const)('%o makes %i dots', ([cards, count]) => {
  expect(countDots(cards)).toBe(count);
});

test('arrow keys move the position up to the ends of the row', () => {
  const onSnapToItem = vi.fn();
  render(<PaginationDots index={2} total={3} onSnapToItem={onSnapToItem} />);
  const row = screen.getByRole('slider');
  fireEvent.keyDown(row, { key: 'ArrowRight' });
  expect(onSnapToItem).not.toHaveBeenCalled();
  fireEvent.keyDown(row, { key: 'ArrowLeft' });
  expect(onSnapToItem).toHaveBeenCalledExactlyOnceWith(1);
});
