/*
 * Presses buttons on a small page inside the guard and compares the titles reported with those
 * expected. A row gives each press its delay, and if need be its position, so the time since the
 * last tap and since the last change of view decides whether it counts. The clock moves only
 * through `wait`, which sets `Date` and, by way of `press`, the event's timestamp, so both agree.
 */
import { act, createEvent, fireEvent, render, screen } from '@testing-library/react';
import X from 'lucide/dist/esm/icons/x.mjs';
import { useState } from 'react';
import { View } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import { noop } from '@/core/values';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { ModalWindow } from '@/ui/modal/ModalWindow';
import { DoubleTapGuard } from './DoubleTapGuard';

/** Each press that counts is reported by its button's title. */
const Page = ({ onPress }: { onPress: (title: string) => void }) => {
  const [isOpen, setOpen] = useState(false);
  const [isShown, setShown] = useState(false);
  const [step, setStep] = useState(0);
  const button = (title: string, action = noop) => ({
    title,
    // Reports before it acts, so that a press counts even if its action removes the button.
    handleClick: () => {
      onPress(title);
      action();
    },
  });
  // The new key mounts the three buttons afresh, as a next screen would, while those below stay.
  // The event tells the guard of the change.
  const goOn = () => {
    setStep(step + 1);
    emit(Events.SCREEN_CHANGED);
  };
  return (
    <DoubleTapGuard>
      <View key={step}>
        <PrimaryButton {...button('Next', goOn)} leadsOn />
        <PrimaryButton {...button('Yes', goOn)} />
        <TransparentButton {...button('Try again', goOn)} leadsOn />
      </View>
      <PrimaryButton {...button('Open', () => setOpen(true))} />
      <PrimaryButton {...button('Confirm')} />
      <PrimaryButton {...button('Sending')} loading />
      <SecondaryButton {...button(isShown ? 'Hide' : 'Show', () => setShown(!isShown))} />
      <IconButton icon={X} label="Cross" onPress={() => onPress('Cross')} />
      {isOpen ? (
        <ModalWindow>
          <PrimaryButton {...button('Agree')} />
          <SecondaryButton {...button('Decline')} />
          <TransparentButton {...button('Close', () => setOpen(false))} />
        </ModalWindow>
      ) : null}
    </DoubleTapGuard>
  );
};

type Press = [label: string, after?: number, how?: { clientX?: number; detail?: number }];

/**
 * Runs on from test to test, since the last tap is kept in module state: it must stay in the past
 * for the next test.
 */
let now = Date.now();

const wait = (time: number) => {
  now += time;
  vi.setSystemTime(now);
};

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now }));
afterEach(() => void vi.useRealTimers());

/**
 * By default 2000 ms after the previous press, which is beyond the 1500 ms of `READING_TIME`, and
 * in the same place. A `detail` of 0 is what browsers send for a click by keyboard.
 */
const press = ([label, after = 2000, how]: Press) => {
  const button = screen.getByRole('button', { name: label });
  const click = createEvent.click(button, { detail: 1, clientX: 100, clientY: 700, ...how });
  wait(after);
  // An event's timestamp is read-only, so an own property takes its place.
  fireEvent(button, Object.defineProperty(click, 'timeStamp', { value: now }));
};

/**
 * 64 pixels from the default 100, so outside the radius of 32 that counts as the same place. The
 * 108 in the first row is within it.
 */
const ELSEWHERE = { clientX: 164 };

// Each row has a name, the titles to be reported and the presses. In "an ignored press does not
// hold up the next one", the modal opens at 0: "Agree" at 800 is too early, and at 1600 it is past
// the 1500 ms. In a burst, ignored taps count as the last tap too, so three at 200 ms apart are
// all dropped, though the third comes 600 ms after "Next".
test.each<[string, string[], ...Press[]]>([
  ['a double tap does not reach the next screen', ['Next'], ['Next'], ['Cross', 130, { clientX: 108 }]],
  ['a double tap does not reach the modal that it opened', ['Open'], ['Open'], ['Agree', 130]],
  [
    'a double tap does not reach what the closed modal covered',
    ['Open', 'Close'],
    ['Open'],
    ['Close'],
    ['Cross', 130],
  ],
  ['nor does any other tap of a burst', ['Next'], ['Next'], ['Cross', 200], ['Cross', 200], ['Cross', 200]],
  [
    'a tap after a burst is handled',
    ['Next', 'Cross'],
    ['Next'],
    ['Cross', 200],
    ['Cross', 200],
    ['Cross', 400],
  ],
  ['a quick tap elsewhere is handled', ['Next', 'Confirm'], ['Next'], ['Confirm', 130, ELSEWHERE]],
  ['a key press is handled at once', ['Next', 'Confirm'], ['Next'], ['Confirm', 10, { detail: 0 }]],
  [
    'quick taps on a control that stays are all handled',
    ['Confirm', 'Confirm'],
    ['Confirm'],
    ['Confirm', 100],
  ],
  ['a loading button ignores presses', [], ['Sending']],

  ['an impatient press does not reach a button that has just appeared', ['Open'], ['Open'], ['Agree', 1400]],
  ['nor a lesser one', ['Open'], ['Open'], ['Decline', 500]],
  ['nor the next question of the same answer', ['Yes'], ['Yes'], ['Yes', 800]],
  [
    'an ignored press does not hold up the next one',
    ['Open', 'Agree'],
    ['Open'],
    ['Agree', 800],
    ['Agree', 800],
  ],
  ['a button is pressed in another place at once', ['Open', 'Agree'], ['Open'], ['Agree', 400, ELSEWHERE]],
  [
    'nor one that a closed modal has uncovered',
    ['Open', 'Close', 'Confirm'],
    ['Open'],
    ['Close'],
    ['Confirm', 1200],
    ['Confirm', 400],
  ],
  [
    'a form is left by "Next" as soon as a closed modal has uncovered it',
    ['Open', 'Close', 'Next'],
    ['Open'],
    ['Close'],
    ['Next', 400],
  ],
  [
    'a flow is passed by "Next" at any speed',
    ['Next', 'Next', 'Next'],
    ['Next'],
    ['Next', 400],
    ['Next', 400],
  ],
  [
    'what has failed is tried again at any speed',
    ['Try again', 'Try again', 'Try again'],
    ['Try again'],
    ['Try again', 400],
    ['Try again', 400],
  ],
  [
    'what only leads on does so after any other button',
    ['Yes', 'Next', 'Try again'],
    ['Yes'],
    ['Next', 400],
    ['Try again', 400],
  ],
  ['a button whose text changes is pressed again at once', ['Show', 'Hide'], ['Show'], ['Hide', 100]],
  ['a cross is pressed as soon as it is seen', ['Next', 'Cross'], ['Next'], ['Cross', 400]],
])('%s', (_, handled, ...presses) => {
  const onPress = vi.fn();
  render(<Page onPress={onPress} />);
  presses.forEach(press);
  expect(onPress.mock.calls.flat()).toEqual(handled);
});

test('an impatient press does not reach what a late answer has just opened', () => {
  const onPress = vi.fn();
  render(<Page onPress={onPress} />);
  // Not reported, as the button is loading, but the tap is still remembered as the last one.
  press(['Sending']);
  wait(1200);
  act(() => emit(Events.SCREEN_CHANGED));

  // 1260 ms after the last tap, so no double tap, but only 60 ms after the change: less than the
  // reaction time of 250.
  press(['Cross', 60]);
  // 460 ms after the change: late enough for the guard, too early for a button that has to be read
  // first.
  press(['Confirm', 400]);
  expect(onPress).not.toHaveBeenCalled();
  // 1660 ms after the change, so past the reading time.
  press(['Confirm', 1200]);
  expect(onPress).toHaveBeenCalledOnce();
});
