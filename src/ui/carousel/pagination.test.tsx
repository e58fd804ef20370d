/*
 * Renders the dots at the last of three positions and checks that the right arrow does nothing
 * there, while the left arrow asks the parent for position 1, the one before.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { PaginationDots } from './pagination';

test('arrow keys move the position up to the ends of the row', () => {
  const onSnapToItem = vi.fn();
  render(<PaginationDots index={2} total={3} itemName="Gold card" onSnapToItem={onSnapToItem} />);
  const row = screen.getByRole('slider');
  expect(row.getAttribute('aria-valuetext')).toBe('Gold card, 3 / 3');
  fireEvent.keyDown(row, { key: 'ArrowRight' });
  expect(onSnapToItem).not.toHaveBeenCalled();
  fireEvent.keyDown(row, { key: 'ArrowLeft' });
  expect(onSnapToItem).toHaveBeenCalledExactlyOnceWith(1);
});
