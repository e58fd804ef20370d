/*
 * Checks what a failed identification leads to: the count of refusals that ends in wiping the
 * stored data, and an error held back while the page is hidden. Both tests share one mocked
 * failure view and the module's failure count. The second test ends the view's registration, so a
 * test added after it would have to register its own.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { changeConfiguration, loadConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { getParsedItem, setItemData } from '@/core/storage';
import { registerFailureView } from '@/features/auth/failureMessage';
import { Refusal } from '@/features/auth/tokens/tokenExchange';
import * as life from '@/platform/appState';
import { forgetFailures, rememberPerson, reportFailedIdentification } from './outcome';

const KADRI = '48704152716';

const showErrorMessage = vi.fn();
const endShowing = registerFailureView(showErrorMessage);

afterEach(() => {
  emit(Events.RESET_ERROR_MESSAGE);
  showErrorMessage.mockClear();
});

test('the tenth refused sign-in clears the stored data, once, and an outage never does', async () => {
  const fill = () => Promise.all(['lang', 'accessToken'].map((key) => setItemData(key, 'something')));
  const left = () => Promise.all(['lang', 'accessToken'].map(getParsedItem));
  const fail = async (times: number, failure: Error) => {
    for (let count = 0; count < times; count += 1) await reportFailedIdentification(failure);
  };

  forgetFailures();
  await loadConfiguration();
  rememberPerson({ authenticationMethod: 'sid', personalCode: KADRI, personalCodeCountry: 'EE' });
  await fill();
  // None of these 20 count, as they aren't a `Refusal`. The next nine bring the count to 9, one
  // short of the limit.
  await fail(20, new Error('errors.noResponse'));
  await fail(9, new Refusal('refused'));
  expect(await left()).toEqual(['something', 'something']);
  await fail(1, new Refusal('refused'));
  // The wipe isn't awaited by the report, hence the polling.
  await vi.waitFor(async () => expect(await left()).toEqual([null, null]));
  // Any change writes the whole configuration.
  changeConfiguration({ blurredBalance: true });
  const stored = () => JSON.stringify({ ...localStorage });
  await vi.waitFor(() => expect(stored()).toContain('blurredBalance'));
  expect(stored()).not.toContain(KADRI);
  await fill();
  // The eleventh refusal: the count must equal 10 to clear, so the refilled data stays.
  await fail(1, new Refusal('refused'));
  expect(await left()).toEqual(['something', 'something']);
});

test('an error raised in the background shows on return to the foreground', async () => {
  const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  expect(life.currentState()).toBe('background');
  await reportFailedIdentification(new Error('authentication.smart_id.timeout'));
  expect(showErrorMessage).not.toHaveBeenCalled();
  visibility.mockReturnValue('visible');
  // Changing the mocked getter fires no event by itself.
  document.dispatchEvent(new Event('visibilitychange'));
  expect(showErrorMessage).toHaveBeenCalledExactlyOnceWith('authentication.smart_id.timeout');
  endShowing();
});
