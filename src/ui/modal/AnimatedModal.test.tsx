import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AnimatedModal, type AnimatedModalProps } from './AnimatedModal';
import { isDraggedAway } from './dragging';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const pressBack = () => act(() => fireEvent.keyDown(window, { key: 'Escape' }));
const pressBeside = () => act(() => fireEvent.click(screen.getByTestId('animated-modal-window')));
const isShown = () => screen.queryByText('Content') !== null;

const draw = (options: Partial<AnimatedModalProps> = {}) => {
  const onHidden = vi.fn();
  const window = (visible: boolean) => (
    <AnimatedModal visible={visible} onHidden={onHidden} {...options}>
      <Text>Content</Text>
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
  await wait(249);
  expect(isShown()).toBe(true);
  await wait(1000);
  expect(isShown()).toBe(false);
  expect(onHidden).toHaveBeenCalledTimes(1);
});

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

test.each([
  [260, 800, 250, true],
  [-260, 800, 250, true],
  [240, 800, 250, false],
  [160, 800, 150, true],
  [210, 600, 250, true],
])('a drag of %i points on a window of %i, limit %i: closes %s', (distance, height, limit, closes) => {
  expect(isDraggedAway(distance, height, limit)).toBe(closes);
});
