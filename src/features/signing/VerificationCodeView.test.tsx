/*
 * Checks on a fake clock that two presses of Cancel during one fade lead to a single `onCancel`,
 * and that it comes after the fade.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { fakeClock } from '@tests/clock';
import { expect, test, vi } from 'vitest';
import { VerificationCodeView } from './VerificationCodeView';

fakeClock();

test('reports a cancel to its parent once, after fading out', async () => {
  const onCancel = vi.fn();
  render(<VerificationCodeView code="4271" method="BIO" onCancel={onCancel} />);
  const cancel = screen.getByRole('button', { name: 'Cancel' });
  fireEvent.click(cancel);
  // Still within the 200 ms of `FADE_DURATION`, so the view is leaving but has not reported yet.
  await vi.advanceTimersByTimeAsync(150);
  fireEvent.click(cancel);
  expect(onCancel).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  expect(onCancel).toHaveBeenCalledOnce();
});
