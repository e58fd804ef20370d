import { afterEach, expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import { getParsedItem, setItemData } from '@/core/storage';
import { registerFailureView } from '@/features/auth/failureMessage';
import * as life from '@/platform/appState';
import { reportFailedIdentification } from './outcome';

const showErrorMessage = vi.fn();
const endShowing = registerFailureView(showErrorMessage);

afterEach(() => {
  emit(Events.RESET_ERROR_MESSAGE);
  showErrorMessage.mockClear();
});

test('the tenth failed sign-in clears the stored data, once', async () => {
  const fill = () => Promise.all(['lang', 'accessToken'].map((key) => setItemData(key, 'something')));
  const left = () => Promise.all(['lang', 'accessToken'].map(getParsedItem));

  await fill();
  for (let failures = 1; failures < 10; failures += 1)
    await reportFailedIdentification(new Error('start failed'));
  expect(await left()).toEqual(['something', 'something']);
  await reportFailedIdentification(new Error('start failed'));
  await vi.waitFor(async () => expect(await left()).toEqual([null, null]));
  await fill();
  await reportFailedIdentification(new Error('start failed'));
  expect(await left()).toEqual(['something', 'something']);
  expect(showErrorMessage).toHaveBeenCalledExactlyOnceWith('errors.technical');
});

test('an error raised in the background shows on return to the foreground', async () => {
  const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  expect(life.currentState()).toBe('background');
  await reportFailedIdentification(new Error('authentication.smart_id.timeout'));
  expect(showErrorMessage).not.toHaveBeenCalled();
  visibility.mockReturnValue('visible');
  document.dispatchEvent(new Event('visibilitychange'));
  expect(showErrorMessage).toHaveBeenCalledExactlyOnceWith('authentication.smart_id.timeout');
  endShowing();
});
