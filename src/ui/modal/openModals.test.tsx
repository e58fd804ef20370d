/*
 * Checks how long `whenClosed` holds back a follow-up, with a sheet opened through the service and
 * dialogs that a screen renders itself. `Screen` and `Dialogs` put their controls in module
 * variables while rendering, so that a test can close, open or unmount them from outside. Time
 * runs on a fake clock that the tests move by hand.
 */
import { act, render } from '@testing-library/react';
import { fakeClock } from '@tests/clock';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { Dialog } from './Dialog';
import { type ModalOperations, ModalProvider, useModalProvider } from './ModalProvider';

const DIALOGS = { first: true, second: false };

let modals: ModalOperations;
let show: (dialogs: Partial<typeof DIALOGS>) => void;
let leave: () => void;

const Dialogs = () => {
  const [dialogs, setDialogs] = useState(DIALOGS);
  show = (changes) => setDialogs((current) => ({ ...current, ...changes }));
  return Object.entries(dialogs).map(([name, visible]) => (
    <Dialog key={name} title={name} visible={visible} onClose={() => show({ [name]: false })}>
      {name}
    </Dialog>
  ));
};

const Screen = () => {
  const [isLeft, setLeft] = useState(false);
  modals = useModalProvider();
  leave = () => setLeft(true);
  return isLeft ? null : <Dialogs />;
};

fakeClock();
beforeEach(() => {
  render(
    <ModalProvider>
      <Screen />
    </ModalProvider>,
  );
});

const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

/**
 * The sheet's promise isn't awaited, as it resolves only when the sheet begins to close.
 */
const openSheet = () => act(async () => void modals.showSheet(() => null));

test.each([
  ['a dialog that stays open', 0, () => undefined],
  ['a dialog that its screen closes in the same tick', 250, () => show({ first: false })],
  ['a sheet that the service closes in the same tick', 250, () => modals.closeAllOpenModals()],
  ['a dialog that closes under one that opens', 250, () => show({ first: false, second: true })],
  [
    'a dialog whose screen goes while it closes',
    100,
    () => {
      show({ first: false });
      // Unmounting takes the dialog off the list of modals, so the wait ends at 100 ms instead of
      // 250.
      setTimeout(leave, 100);
    },
  ],
  [
    'a dialog that begins to close while another does',
    350,
    () => {
      show({ first: false });
      // The sheet starts to close 100 ms into the dialog's slide, so the last one is gone at 100 +
      // 250 = 350 ms.
      setTimeout(modals.closeAllOpenModals, 100);
    },
  ],
])('what follows waits for %s: %i ms', async (_, duration, close) => {
  await openSheet();
  const onClosed = vi.fn();
  // Not in `act`, which would render between the two.
  close();
  void modals.whenClosed().then(onClosed);
  await wait(Math.max(0, duration - 1));
  // A case of 0 ms has resolved by now; the others must still be pending 1 ms before they are due.
  expect(onClosed).toHaveBeenCalledTimes(duration ? 0 : 1);
  await wait(1);
  expect(onClosed).toHaveBeenCalledExactlyOnceWith(true);
});

test('nothing follows a modal that a sign-out removes', async () => {
  dispatch({ type: 'AUTH_SUCCESS' });
  const answers: boolean[] = [];
  const follow = () => modals.whenClosed().then((isSignedIn) => answers.push(isSignedIn));
  await act(async () => void modals.showSheet(() => null).then(follow));
  show({ first: false });
  // This caller is already waiting at the sign-out, while the one above asks only after the sheet
  // has ended. Both get false.
  void follow();
  act(() => dispatch(logout()));
  await wait(1000);
  expect(answers).toEqual([false, false]);
});
