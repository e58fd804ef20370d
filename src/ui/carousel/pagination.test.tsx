import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { PaginationDots } from './pagination';

test('arrow keys move the position up to the ends of the row', () => {
  const onSnapToItem = vi.fn();
  render(<PaginationDots index={2} total={3} onSnapToItem={onSnapToItem} />);
  const row = screen.getByRole('slider');
  fireEvent.keyDown(row, { key: 'ArrowRight' });
  expect(onSnapToItem).not.toHaveBeenCalled();
  fireEvent.keyDown(row, { key: 'ArrowLeft' });
  expect(onSnapToItem).toHaveBeenCalledExactlyOnceWith(1);
});
