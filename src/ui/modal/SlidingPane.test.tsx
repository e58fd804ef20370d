/*
 * Drags a pane by its handle while a second finger touches it, then checks that the drag is
 * reported once and that the next press on a button inside still gets through.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SlidingPane } from './SlidingPane';

test('a press counts after a finger has dragged the pane, which slides back', () => {
  const [onPress, onDragEnd] = [vi.fn(), vi.fn(() => false)];
  render(
    <SlidingPane leaving={false} draggable onDragEnd={onDragEnd} handle={<Text>Handle</Text>}>
      <PrimaryButton title="Next" handleClick={onPress} />
    </SlidingPane>,
  );
  // DOM simulations such as jsdom lack this method, which the pane calls once a drag begins.
  Object.assign(HTMLElement.prototype, { setPointerCapture: vi.fn() });
  const [handle, button] = [screen.getByText('Handle'), screen.getByText('Next')];
  fireEvent.pointerDown(handle, { clientY: 100, isPrimary: true });
  fireEvent.pointerMove(handle, { clientY: 400, buttons: 1 });
  // A second finger touches the pane meanwhile.
  fireEvent.pointerDown(button, { clientY: 600, isPrimary: false });
  fireEvent.pointerUp(handle, { clientY: 400 });
  expect(onDragEnd).toHaveBeenCalledOnce();

  // No click followed the drag, so this primary press must clear the drag state, or the click
  // would be swallowed.
  fireEvent.pointerDown(button, { isPrimary: true });
  fireEvent.pointerUp(button);
  fireEvent.click(button);
  expect(onPress).toHaveBeenCalledOnce();
});
