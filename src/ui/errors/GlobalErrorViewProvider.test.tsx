/*
 * Runs the error service through its real provider on a fake clock. Before each test a fresh
 * provider is rendered, and a small component inside it copies the context's operations into a
 * shared variable. The tests call these operations, advance the clock and read the text of the
 * alert. Waits of about 300 ms after a closing leave time for the toast to slide out.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { fakeClock } from '@tests/clock';
import { beforeEach, expect, test, vi } from 'vitest';
import { addEventListener, Events, emit } from '@/core/events';
import { t } from '@/i18n/i18n';
import { GlobalErrorViewProvider, useErrorMessages } from './GlobalErrorViewProvider';

let errors: ReturnType<typeof useErrorMessages>;

const Screen = () => {
  errors = useErrorMessages();
  return null;
};

fakeClock();
beforeEach(() => {
  render(
    <GlobalErrorViewProvider>
      <Screen />
    </GlobalErrorViewProvider>,
  );
});

/**
 * Advances the clock inside act, so that what the timers and promises change is rendered before
 * the next assertion.
 */
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
/**
 * Undefined when there is no alert.
 */
const shownText = () => screen.queryByRole('alert')?.textContent;
const close = () => act(() => fireEvent.click(screen.getByLabelText('Close')));

// A text passes through, translated if it is a key. Anything else becomes the technical error, so
// the "boom" of an error object stays hidden.
test.each([
  ['a string', 'Card is blocked', 'Card is blocked'],
  ['a translation key', 'errors.technical', 'Technical error'],
  ['nothing', undefined, 'Technical error'],
  ['an error object', new Error('boom'), 'Technical error'],
  ['a wrapped text', 'ApolloError: No money', 'No money'],
])('%s is shown readably', (_, error, text) => {
  act(() => errors.showErrorMessage(error));
  expect(shownText()).toBe(text);
});

test('an error stays until it is closed; closing emits the events, then calls onClosed', async () => {
  const received: string[] = [];
  const stops = [Events.RESET_ERROR_MESSAGE, Events.ERROR_CLOSED].map((event) =>
    addEventListener(event, () => received.push(event)),
  );
  act(() => errors.showErrorMessage('First', { onClosed: () => received.push('first caller') }));
  act(() => errors.showErrorMessage('Second', { onClosed: () => received.push('second caller') }));
  // Brings no callback, so it inherits the one of Second. The callback of First was dropped when
  // Second came with its own.
  act(() => errors.showErrorMessage('Third'));
  await wait(60_000);
  expect(shownText()).toBe('Third');
  close();
  await wait(300);
  expect(shownText()).toBeUndefined();
  expect(received).toEqual(['ERROR_CLOSED', 'RESET_ERROR_MESSAGE', 'second caller']);
  for (const stop of stops) stop();
});

// The first toast is still on its way out at 100 ms. The end of its slide must remove that toast
// by its id and leave the new one.
test('an error raised while the previous one slides out is shown', async () => {
  act(() => errors.showErrorMessage('First'));
  close();
  await wait(100);
  act(() => errors.showErrorMessage('Second'));
  await wait(1000);
  expect(shownText()).toBe('Second');
});

test('a technical error inherits the options of the previous error', async () => {
  act(() => errors.showErrorMessage('Hurry', { closeable: false, autoClose: true, autoCloseTimeout: 3 }));
  await wait(3300);
  // The options live in the service, not in the toast, so they outlast the first message, which
  // has closed by now.
  act(() => errors.showTechnicalError());
  expect(screen.queryByLabelText('Close')).toBeNull();
  await wait(2999);
  expect(shownText()).toBe('Technical error');
  await wait(301);
  expect(shownText()).toBeUndefined();
});

// First would close at 5 s and Second, shown at 4 s, closes at 9 s. The checks at 8 s and 10 s lie
// on either side of that.
test('each error that closes by itself has its own time', async () => {
  act(() => errors.showErrorMessage('First', { autoClose: true }));
  await wait(4000);
  act(() => errors.showErrorMessage('Second', { autoClose: true }));
  await wait(4000);
  expect(shownText()).toBe('Second');
  await wait(2000);
  expect(shownText()).toBeUndefined();
});

// The first event comes at once and must spare the message; the second comes 2.3 s after it was
// shown and dismisses it.
test.each([Events.SCREEN_CHANGED, Events.WENT_ON])('an error is dismissed by %s', async (event) => {
  const goOn = async () => {
    act(() => emit(event));
    await wait(300);
  };
  act(() => errors.showErrorMessage('Wrong code'));
  await goOn();
  expect(shownText(), 'it came with what is new').toBe('Wrong code');
  await wait(2000);
  await goOn();
  expect(shownText()).toBeUndefined();
});

// The key and its translation have to behave alike, because the service compares translated texts
// to recognise this message.
test('whoever goes on still reads that nobody knows what has become of their change', async () => {
  const text = t('errors.outcomeUnknown');
  for (const message of ['errors.outcomeUnknown', text]) {
    act(() => errors.showErrorMessage(message));
    await wait(2000);
    act(() => emit(Events.WENT_ON));
    await wait(300);
    expect(shownText(), message).toBe(text);
  }
});

// Going on dismisses a toast only if it has no callback to run.
test('whoever goes on has not closed a message whose closing brings back what they have entered', async () => {
  const onClosed = vi.fn();
  act(() => errors.showErrorMessage('Not signed', { onClosed }));
  await wait(2000);
  act(() => emit(Events.WENT_ON));
  await wait(300);
  expect(onClosed).not.toHaveBeenCalled();
  close();
  await wait(300);
  expect(onClosed).toHaveBeenCalledOnce();
});

// This second render overwrites the operations stored by beforeEach with the defaults of the
// context.
test('the operations throw outside a provider', () => {
  render(<Screen />);
  expect(() => errors.showErrorMessage('Lost')).toThrow('Error');
  expect(() => errors.showTechnicalError()).toThrow('Error');
});
