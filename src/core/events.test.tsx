/*
 * Checks that listeners on the event bus are isolated from each other's errors, and that a
 * component's subscription follows its renders and ends with it.
 */
import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { addEventListener, Events, emit, useEventListener } from './events';

test('a throwing listener does not stop the other listeners', () => {
  const listener = vi.fn();
  // Subscribed first, because listeners run in subscription order and the failure must precede the
  // healthy one.
  const stopFailing = addEventListener(Events.SCROLL_TO_ACCOUNT, () => {
    throw new Error('broken');
  });
  const stop = addEventListener(Events.SCROLL_TO_ACCOUNT, listener);
  emit(Events.SCROLL_TO_ACCOUNT, 2);
  stopFailing();
  stop();
  // Both have unsubscribed by now, so the 3 must not show up among the calls.
  emit(Events.SCROLL_TO_ACCOUNT, 3);
  expect(listener.mock.calls).toEqual([[2]]);
});

const received: string[] = [];

const Screen = ({ name }: { name: string }) => {
  useEventListener(Events.CLOSE_MODAL, () => received.push(name));
  return null;
};

test('a component listens with its latest handler until it unmounts', () => {
  const { rerender, unmount } = render(<Screen name="first" />);
  // The event name is unchanged, so the subscription stays, yet the handler must see the new name.
  rerender(<Screen name="second" />);
  emit(Events.CLOSE_MODAL);
  unmount();
  emit(Events.CLOSE_MODAL);
  expect(received).toEqual(['second']);
});
