/*
 * Breaks a child through a shared flag, then repairs it and retries.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { FailureGuard } from './FailureGuard';

let isBroken = true;

const Accounts = () => {
  if (isBroken) throw new Error('broken');
  return <Text>Accounts</Text>;
};

test('a screen that fails to render offers a way to continue', () => {
  // React logs caught errors, too, which would clutter the test's output.
  vi.spyOn(console, 'error').mockReturnValue();
  render(
    <FailureGuard>
      <Accounts />
    </FailureGuard>,
  );
  // Must come before the click: the retry renders the child again at once.
  isBroken = false;
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.getByText('Accounts')).toBeTruthy();
});
