import { act, createEvent, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ModalWindow } from '@/ui/modal/ModalWindow';
import { DoubleTapGuard } from './DoubleTapGuard';

const Page = ({ onConfirm }: { onConfirm: () => void }) => {
  const [isOpen, setOpen] = useState(false);
  return (
    <DoubleTapGuard>
      <PrimaryButton title="Next" handleClick={() => emit(Events.SCREEN_CHANGED)} />
      <PrimaryButton title="Open" handleClick={() => setOpen(true)} />
      <PrimaryButton title="Confirm" handleClick={onConfirm} />
      <PrimaryButton title="Sending" handleClick={onConfirm} loading />
      {isOpen ? (
        <ModalWindow>
          <PrimaryButton title="Agree" handleClick={onConfirm} />
          <PrimaryButton title="Close" handleClick={() => setOpen(false)} />
        </ModalWindow>
      ) : null}
    </DoubleTapGuard>
  );
};

type Press = [label: string, after?: number, how?: { clientX?: number; detail?: number }];

let now = Date.now();

const wait = (time: number) => {
  now += time;
  vi.setSystemTime(now);
};

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now }));
afterEach(() => void vi.useRealTimers());

const press = ([label, after = 1000, how]: Press) => {
  const button = screen.getByLabelText(label);
  const click = createEvent.click(button, { detail: 1, clientX: 100, clientY: 700, ...how });
  wait(after);
  fireEvent(button, Object.defineProperty(click, 'timeStamp', { value: now }));
};

test.each<[string, number, ...Press[]]>([
  ['a double tap does not reach the next screen', 0, ['Next'], ['Confirm', 130, { clientX: 108 }]],
  ['a double tap does not reach the modal that it opened', 0, ['Open'], ['Agree', 130]],
  ['a double tap does not reach what the closed modal covered', 0, ['Open'], ['Close'], ['Confirm', 130]],
  ['nor does any other tap of a burst', 0, ['Next'], ['Confirm', 200], ['Confirm', 200], ['Confirm', 200]],
  ['a tap after a burst is handled', 1, ['Next'], ['Confirm', 200], ['Confirm', 200], ['Confirm', 400]],
  ['a quick tap elsewhere is handled', 1, ['Next'], ['Confirm', 130, { clientX: 164 }]],
  ['a key press is handled at once', 1, ['Next'], ['Confirm', 10, { detail: 0 }]],
  ['quick taps on a control that stays are all handled', 2, ['Next'], ['Confirm'], ['Confirm', 100]],
  ['a loading button ignores presses', 0, ['Sending']],
])('%s', (_, confirmations, ...presses) => {
  const onConfirm = vi.fn();
  render(<Page onConfirm={onConfirm} />);
  presses.forEach(press);
  expect(onConfirm).toHaveBeenCalledTimes(confirmations);
});

test('an impatient press does not reach what a late answer has just opened', () => {
  const onConfirm = vi.fn();
  render(<Page onConfirm={onConfirm} />);
  press(['Sending']);
  wait(1200);
  act(() => emit(Events.SCREEN_CHANGED));

  press(['Confirm', 60]);
  expect(onConfirm).not.toHaveBeenCalled();
  press(['Confirm', 400]);
  expect(onConfirm).toHaveBeenCalledOnce();
});
