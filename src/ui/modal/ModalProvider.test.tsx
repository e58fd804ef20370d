/*
 * Drives the modal provider through its public operations and checks what is on screen and how
 * each promise settles. Before each test a fresh provider is rendered around `Screen`, which hands
 * its operations to the tests through the shared `modals` variable. Tests open a surface with
 * `open`, close it with one of the press helpers, and move time by hand with `wait`. The number to
 * keep in mind is 250 ms, after which a closed modal has slid out and leaves the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { fakeClock } from '@tests/clock';
import { Pressable, Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import { type ModalOperations, ModalProvider, useModalProvider } from './ModalProvider';

/**
 * Assigned whenever `Screen` renders, so it has no value while this module loads. Code that reads
 * it must run inside a test or be wrapped in a function.
 */
let modals: ModalOperations;

const Screen = () => {
  modals = useModalProvider();
  return (
    <Pressable role="button">
      <Text>Screen</Text>
    </Pressable>
  );
};

/**
 * Operations taken from inside a modal. They differ from `modals`, because each open modal
 * provides operations tied to itself, and they can still be called after that modal has gone.
 */
let modalsOfJoining: ModalOperations;

const Joining = () => {
  modalsOfJoining = useModalProvider();
  return 'Joining';
};

fakeClock();
beforeEach(() => {
  render(
    <ModalProvider>
      <Screen />
    </ModalProvider>,
  );
});

/**
 * The asynchronous advance also lets pending promises settle, so `wait(0)` is enough to see an
 * ending without moving the slide forward.
 */
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const press = (name: string) => act(() => fireEvent.click(screen.getByText(name)));
const pressCross = () => act(() => fireEvent.click(screen.getByLabelText('Close')));
/**
 * In the browser, the Escape key stands for the back button.
 */
const pressBack = () => act(() => fireEvent.keyDown(window, { key: 'Escape' }));
const pressBeside = () => act(() => fireEvent.click(screen.getByTestId('animated-modal-window')));
const closeByEvent = () => act(() => emit(Events.CLOSE_MODAL));
const closeAll = () => act(() => modals.closeAllOpenModals());

/**
 * Receives `onClose` from whichever surface shows it. Pressing it reports no answer, so even a
 * question closed this way ends as dismissed.
 */
const Content = ({ onClose }: { onClose: () => void }) => (
  <Pressable role="button" onPress={onClose}>
    <Text>Content</Text>
  </Pressable>
);

/**
 * Functions, not promises, because `modals` is first set when a test's provider renders.
 */
const show = {
  dialog: () => modals.showDialog(Content, { title: 'Result' }),
  question: () =>
    modals.showQuestion(Content, {
      confirmTitle: 'Yes',
      declineTitle: 'No',
      title: 'Sure?',
      showCloseButton: true,
    }),
  longDialog: () => modals.showDialog(Content, { title: 'Terms', footer: <Text>Below</Text> }),
  sheet: () => modals.showSheet(Content),
  overlay: () => modals.showFullScreenOverlay(Content),
};

/** Opens a modal and records how its promise settles. */
const open = async (surface: () => Promise<unknown>) => {
  // Returned while still empty and filled when the promise settles. A test can therefore compare
  // the same array twice: `[]` means still open, and one entry means settled.
  const endings: unknown[] = [];
  await act(async () => {
    // The promise is deliberately not awaited: it settles when the modal closes, so `act` would
    // otherwise wait for a press that comes later in the test.
    surface().then(
      (ending) => endings.push(ending),
      (reason) => endings.push(`rejected ${reason}`),
    );
  });
  return endings;
};

// Each row names a surface, a way to close it and the expected ending. Only the two footer buttons
// give `confirmed` and `declined`; every other way gives `dismissed`.
test.each([
  ['dialog', 'its cross', pressCross, 'dismissed'],
  ['dialog', 'its content', () => press('Content'), 'dismissed'],
  ['dialog', 'the close event', closeByEvent, 'dismissed'],
  ['dialog', 'a press beside its controls', pressBeside, 'dismissed'],
  ['dialog', 'the back button', pressBack, 'dismissed'],
  ['dialog', 'the service', closeAll, 'dismissed'],
  ['question', 'yes', () => press('Yes'), 'confirmed'],
  ['question', 'no', () => press('No'), 'declined'],
  ['question', 'its cross', pressCross, 'dismissed'],
  ['question', 'its content', () => press('Content'), 'dismissed'],
  ['question', 'a press beside its controls', pressBeside, 'dismissed'],
  ['question', 'the back button', pressBack, 'dismissed'],
  ['question', 'the close event', closeByEvent, 'dismissed'],
  ['question', 'the service', closeAll, 'dismissed'],
  ['longDialog', 'its cross', pressCross, 'dismissed'],
  ['longDialog', 'the close event', closeByEvent, 'dismissed'],
  ['longDialog', 'its content', () => press('Content'), 'dismissed'],
  ['longDialog', 'the service', closeAll, 'dismissed'],
  ['sheet', 'its content', () => press('Content'), 'dismissed'],
  ['sheet', 'the close event', closeByEvent, 'dismissed'],
  ['sheet', 'the back button', pressBack, 'dismissed'],
  ['overlay', 'its content', () => press('Content'), 'dismissed'],
  ['overlay', 'the close event', closeByEvent, 'dismissed'],
  ['overlay', 'the back button', pressBack, 'dismissed'],
] as const)('a %s surface closed by %s', async (surface, _, close, ending) => {
  const endings = await open(show[surface]);
  close();
  // The caller hears of the ending at once, while the content is still sliding out.
  await wait(0);
  expect(endings).toEqual([ending]);
  expect(screen.getByText('Content')).toBeTruthy();
  // Once the slide is over the content is gone, and its removal must not report a second ending.
  await wait(250);
  expect(endings).toEqual([ending]);
  expect(screen.queryByText('Content')).toBeNull();
});

test('a double press on a dialog button counts once', async () => {
  const endings = await open(show.question);
  // Both buttons are looked up beforehand and clicked within one `act`, so no render comes between
  // the presses to disable or remove them. The first press decides.
  const [yes, no] = [screen.getByText('Yes'), screen.getByText('No')];
  act(() => {
    fireEvent.click(yes);
    fireEvent.click(yes);
    fireEvent.click(no);
  });
  await wait(1000);
  expect(endings).toEqual(['confirmed']);
});

// Asking for the sheet that is already open joins the open one: a single dialog, with two promises
// that settle together.
test('opening a sheet twice shows one sheet, and both callers are notified when it closes', async () => {
  const first = await open(show.sheet);
  const second = await open(show.sheet);
  expect(screen.getAllByRole('dialog')).toHaveLength(1);
  press('Content');
  await wait(250);
  expect([first, second]).toEqual([['dismissed'], ['dismissed']]);
});

test('a modal shown while another of its kind slides out stays open', async () => {
  const first = await open(show.dialog);
  pressBeside();
  // 100 ms into the first dialog's 250 ms slide, so the second opens while the first is still
  // leaving. The long wait after it proves that the first one's removal does not take the second
  // along.
  await wait(100);
  const second = await open(() => modals.showDialog(() => 'Second text', { title: 'Second' }));
  await wait(1000);
  expect(screen.getByText('Second text')).toBeTruthy();
  expect([first, second]).toEqual([['dismissed'], []]);
});

// Shows two rules in a row: a question leaves the sheet below it open, while a plain dialog closes
// both the sheet and the question, so one dialog remains.
test('a dialog replaces a sheet; a question opens over it with its own content', async () => {
  const sheet = await open(show.sheet);
  await open(() => modals.showQuestion(() => 'Really?', { buttons: 'none' }));
  expect(screen.getByText('Content')).toBeTruthy();
  expect(screen.getByText('Really?')).toBeTruthy();
  await open(() => modals.showDialog(() => 'Done'));
  await wait(250);
  expect(sheet).toEqual(['dismissed']);
  expect(screen.getAllByRole('dialog')).toHaveLength(1);
  expect(screen.getByText('Done')).toBeTruthy();
});

test('a late answer closes its own modal alone, and its result lies over what the user has opened since', async () => {
  await open(() => modals.showDialog(() => <Joining />, { title: 'Programme', showCloseButton: true }));
  pressCross();
  await wait(250);
  const settings = await open(show.sheet);

  await open(async () => {
    // The modal these operations belong to has already gone, so this closes nothing. Called
    // through `modals`, it would close the sheet that the user has opened since.
    modalsOfJoining.closeAllOpenModals();
    // Not awaited, because this promise resolves only when the toast has gone, which would hold
    // back the dialog on the next line.
    void modalsOfJoining.showToast('Joined');
    await modalsOfJoining.showDialog(() => 'Welcome');
  });
  await open(() => modals.showResultDialog(() => 'Paid'));
  await wait(250);
  for (const text of ['Content', 'Joined', 'Welcome', 'Paid']) expect(screen.getByText(text)).toBeTruthy();
  // Still empty: neither the late dialog nor the result dialog has closed the sheet.
  expect(settings).toEqual([]);
});

// Unlike plain dialogs, questions do not replace each other, since each has a caller waiting for
// its own answer. They are answered from the top down here.
test('a late question leaves the one that the user is reading open, and both are answered', async () => {
  const cards = await open(() => modals.showQuestion(() => 'Linked cards', { confirmTitle: 'Next' }));
  const thanks = await open(() => modals.showQuestion(() => 'Thank you', { confirmTitle: 'Fine' }));
  expect(cards).toEqual([]);
  press('Fine');
  await wait(250);
  press('Next');
  await wait(250);
  expect([thanks, cards]).toEqual([['confirmed'], ['confirmed']]);
});

test('fields of an earlier modal never show in a later one', async () => {
  await open(() =>
    modals.showQuestion(() => null, {
      buttons: 'confirmOnly',
      confirmTitle: 'Try again',
      title: 'Failed',
      showCloseButton: false,
    }),
  );
  // The first question hides the cross and sets a title; the second asks for the cross and sets no
  // title. Anything carried over would show as a missing cross or as the old title.
  expect(screen.queryByLabelText('Close')).toBeNull();
  press('Try again');
  await wait(250);
  await open(() => modals.showQuestion(() => null, { showCloseButton: true }));
  expect(screen.getByLabelText('Close')).toBeTruthy();
  expect(screen.queryByText('Failed')).toBeNull();
});

test('content that fails rejects its promise and opens nothing', async () => {
  const endings = await open(() =>
    modals.showSheet(() => {
      // Thrown while the content is being produced. The error reaches the caller as a rejection,
      // which `open` records as `rejected Error: No content`.
      throw new Error('No content');
    }),
  );
  expect(endings).toEqual(['rejected Error: No content']);
  expect(screen.queryByRole('dialog')).toBeNull();
});

// The second notice appears at 3000 ms and must last its own full time. For the snack bar that is
// until 7000 ms, so a timer left over from the first, due at 4000 ms, would remove it too early.
// For the toast the figures are 8300 and 5300 ms.
test.each([
  ['snack bar', 4000, (text: string) => modals.showSnackBar(text)],
  ['toast', 5300, (text: string) => modals.showToast(text)],
])('a %s shows for its full %i ms, also when it replaces another', async (_, duration, notify) => {
  await open(() => notify('Copied'));
  await wait(3000);
  await open(() => notify('Copied again'));
  // A string is matched against the whole text, so `Copied again` does not count as `Copied`.
  expect(screen.queryByText('Copied')).toBeNull();
  await wait(duration - 1);
  expect(screen.getByText('Copied again')).toBeTruthy();
  await wait(1);
  expect(screen.queryByText('Copied again')).toBeNull();
});

test('a dialog has an accessible name, takes the focus and restores it', async () => {
  const opener = screen.getByRole('button', { name: 'Screen' });
  opener.focus();
  await open(show.sheet);
  // `show.sheet` passes no name, yet the sheet must have one. The question is named by its title.
  expect(document.activeElement).toBe(screen.getByRole('dialog', { name: 'Screen' }));
  await open(show.question);
  expect(document.activeElement).toBe(screen.getByRole('dialog', { name: 'Sure?' }));
  // Closes the question on top, and the next line closes the sheet. Focus has to return past both
  // to the button that had it first.
  press('Yes');
  closeAll();
  await wait(250);
  expect(document.activeElement).toBe(opener);
});

test.each([
  ['modal', () => modals.showQuestion(() => 'Next')],
  ['toast', () => modals.showToast('Next')],
  ['snack bar', () => modals.showSnackBar('Next')],
])('a %s that follows a sheet shows as soon as that has slid out', async (_, follow) => {
  await open(show.sheet);
  press('Content');
  await open(follow);
  // Opening the follower moves no time, so 249 ms is one short of the slide's end: nothing may
  // show yet, and the next millisecond must bring it.
  await wait(249);
  expect(screen.queryByText('Next')).toBeNull();
  await wait(1);
  expect(screen.getByText('Next')).toBeTruthy();
});

test('a toast that came while the user was in another application is there to read on return', async () => {
  act(goHome);
  act(() => void modals.showToast('Payment made'));
  // A minute in the background uses up none of the toast's time. After the return it is still
  // there at 4000 ms and gone by 6000 ms, in line with its usual 5300 ms.
  await wait(60_000);
  act(openApplication);
  await wait(4000);
  // Needs no `expect`: `getByText` throws when the text is missing.
  screen.getByText('Payment made');
  await wait(2000);
  expect(screen.queryByText('Payment made')).toBeNull();
});

// Toasts marked `mustBeRead` are not replaced but hold back those after them. Each wait of 6000 ms
// outlasts one toast's 5300 ms, so each check falls in the next one's turn. Signing out during the
// second also drops the third, which is why the last check finds nothing.
test('what is said nowhere else is read before the next toast shows', async () => {
  dispatch({ type: 'AUTH_SUCCESS' });
  const shown = () => ['Not paid', 'Paid', 'Saved'].filter((text) => screen.queryByText(text));
  await open(() => modals.showToast('Not paid', undefined, { mustBeRead: true }));
  await open(() => modals.showToast('Paid', undefined, { mustBeRead: true }));
  await open(() => modals.showToast('Saved'));
  expect(shown()).toEqual(['Not paid']);
  await wait(6000);
  expect(shown()).toEqual(['Paid']);
  act(() => dispatch(logout()));
  await wait(6000);
  expect(shown()).toEqual([]);
});

test('signing out clears every modal and toast, and what was to follow them', async () => {
  dispatch({ type: 'AUTH_SUCCESS' });
  // With `autoClose` off, time cannot remove this toast, so its absence later is due to the
  // sign-out.
  await open(() => modals.showToast('Saved', undefined, { autoClose: false }));
  // The toast is requested as soon as the sheet's promise settles, which the sign-out itself
  // causes. It must be dropped all the same.
  const sheet = await open(() => show.sheet().finally(() => void modals.showToast('Next')));
  const question = await open(show.question);
  act(() => dispatch(logout()));
  // Checked before any time passes: signing out removes the modals at once, without the slide.
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(screen.queryByText('Saved')).toBeNull();
  await wait(1000);
  expect([sheet, question]).toEqual([['dismissed'], ['dismissed']]);
  expect(screen.queryByText('Next')).toBeNull();
});

test('every operation throws outside a provider', () => {
  // Renders `Screen` again without a provider, which overwrites `modals` with the context's
  // default operations.
  render(<Screen />);
  for (const operation of Object.values(modals)) {
    expect(operation).toThrow('Error, modal called outside provider');
  }
});
