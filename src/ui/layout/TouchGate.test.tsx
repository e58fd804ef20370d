/*
 * Presses a button inside a `Backdrop`, lets the click land on the form around it, and checks
 * whether `TouchGate` hands that click back to the button.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Backdrop } from '@/ui/modal/Backdrop';
import { TouchGate } from './TouchGate';

// A browser reports a press that ends elsewhere as one on what is around both places.
test.each([
  ['counts when its control has moved away from under it', 110, 1],
  ['is given up when the pointer has left its control', 250, 0],
])('a press %s', (_, releasedAt, presses) => {
  const onPress = vi.fn();
  const onPressedBeside = vi.fn();
  render(
    <TouchGate stopsTouch={() => false}>
      <Backdrop onPressed={onPressedBeside}>
        <View testID="form">
          <PrimaryButton title="More choices" handleClick={onPress} />
        </View>
      </Backdrop>
    </TouchGate>,
  );
  const button = screen.getByLabelText('More choices');
  fireEvent.pointerDown(button, { detail: 1, clientX: 50, clientY: 110 });
  // The press was at y 110. Released at 110 it has moved 0 pixels, so the button gets the click;
  // at 250 it has moved 140, past the limit of 5. A `detail` of 0 would pass for a key press.
  fireEvent.click(screen.getByTestId('form'), { detail: 1, clientX: 50, clientY: releasedAt });
  expect(onPress).toHaveBeenCalledTimes(presses);
  expect(onPressedBeside).not.toHaveBeenCalled();
});
