/*
 * Checks that a row which throws while rendering leaves its neighbour on screen, and that its
 * guard tries again when given a new record.
 */
import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { RowGuard } from './RowGuard';

const Row = ({ name }: { name?: string }) => {
  if (!name) throw new Error('no name');
  return <Text>{name}</Text>;
};

const rows = (second?: string) => (
  <>
    <RowGuard>
      <Row name="First" />
    </RowGuard>
    <RowGuard>
      <Row name={second} />
    </RowGuard>
  </>
);

test("a row that can't be drawn stays alone, and comes back once its record is put right", () => {
  // React logs errors that a boundary catches, which would clutter the test's output.
  vi.spyOn(console, 'error').mockReturnValue();
  const { rerender } = render(rows());
  expect(screen.getByText('First')).toBeTruthy();
  rerender(rows('Second'));
  expect(screen.getByText('Second')).toBeTruthy();
});
