/*
 * Drives the modal through its triggers under a fake clock: the back key, a press beside the
 * content and the `visible` prop. What counts is whether the text 'Content' is still mounted and
 * how often `onHidden` was called. The last table checks the drag rule as a plain function,
 * without rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { fakeClock } from '@tests/clock';
import { Text, TextInput } from 'react-native';
import { expect, test, vi } from 'vitest';
import { noop } from '@/core/values';
import { Pressable } from '@/ui/buttons/Pressable';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { AnimatedModal, type AnimatedModalProps } from './AnimatedModal';
import { isDraggedAway } from './dragging';

fakeClock();

/**
 * Advances the fake clock inside `act`, so state updates made by timers are rendered before the
 * next expectation.
 */
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const pressBack = () => act(() => fireEvent.keyDown(window, { key: 'Escape' }));
const pressBeside = () => act(() => fireEvent.click(screen.getByTestId('animated-modal-window')));
const isShown = () => screen.queryByText('Content') !== null;

/**
 * The text 'Content' is always drawn and `children` come after it, because `isShown` looks for
 * that text. `visible` stays true until `setVisible` is called, even after the modal has closed
 * itself.
 */
const draw = ({ children, ...options }: Partial<AnimatedModalProps> = {}) => {
  const onHidden = vi.fn();
  // Hides the global `window` inside `draw` only; `pressBack` still fires on the real one.
  const window = (visible: boolean) => (
    <AnimatedModal visible={visible} onHidden={onHidden} {...options}>
      <Text>Content</Text>
      {children}
    </AnimatedModal>
  );
  const { rerender } = render(window(true));
  return { onHidden, setVisible: (visible: boolean) => rerender(window(visible)) };
};

test('simultaneous close triggers close it once, reported once', async () => {
  const { onHidden, setVisible } = draw();
  pressBeside();
  pressBeside();
  pressBack();
  setVisible(false);
  // One millisecond before the 250 of the exit animation, the content has to be mounted still.
  await wait(249);
  expect(isShown()).toBe(true);
  await wait(1000);
  expect(isShown()).toBe(false);
  expect(onHidden).toHaveBeenCalledTimes(1);
});

// The third value says whether the press closes the modal. Fields and disabled controls must keep
// the press to themselves, while plain text lets it through to the backdrop.
test.each([
  ['a field', () => screen.getByLabelText('Amount'), false],
  ['a greyed day', () => screen.getByText('31'), false],
  ['a greyed button', () => screen.getByText('Confirm'), false],
  ['a plain text', () => screen.getByText('Content'), true],
])('a press on %s: closes %s', async (_, find, closes) => {
  draw({
    children: (
      <>
        <TextInput aria-label="Amount" />
        <Pressable role="radio" disabled>
          <Text>31</Text>
        </Pressable>
        <PrimaryButton title="Confirm" handleClick={noop} disabled />
      </>
    ),
  });
  act(() => fireEvent.click(find()));
  await wait(1000);
  expect(isShown()).toBe(!closes);
});

// The exit is cut short at 100 ms. The interrupted closing is still reported once, and 250 ms
// later the content has to be there, so no timer of the first exit may hide it.
test('it reopens when shown again while sliding out', async () => {
  const { onHidden, setVisible } = draw();
  setVisible(false);
  await wait(100);
  setVisible(true);
  await wait(250);
  expect(isShown()).toBe(true);
  expect(onHidden).toHaveBeenCalledTimes(1);
  setVisible(false);
  await wait(250);
  expect(isShown()).toBe(false);
});

// Each option is paired with the trigger it blocks. The second row shows that turning off drags
// blocks the back button too.
test.each([
  ['the back button', { disableHardwareBackButton: true }, pressBack],
  ['the back button when drags are off', { disableCloseOnDrag: true }, pressBack],
  ['a press beside the content', { disableCloseOnBackdropPress: true }, pressBeside],
])('closing by %s can be prevented', async (_, options, trigger) => {
  draw(options);
  trigger();
  await wait(1000);
  expect(isShown()).toBe(true);
});

// The sign of the distance doesn't matter: -260 closes like 260. The height does: 240 stays open
// on a window of 800, while 210 closes one of 600 under the same limit of 250.
test.each([
  [260, 800, 250, true],
  [-260, 800, 250, true],
  [240, 800, 250, false],
  [160, 800, 150, true],
  [210, 600, 250, true],
])('a drag of %i points on a window of %i, limit %i: closes %s', (distance, height, limit, closes) => {
  expect(isDraggedAway(distance, height, limit)).toBe(closes);
});
