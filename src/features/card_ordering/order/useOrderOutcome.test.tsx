/*
 * Checks how an order ends, through two buttons that call the hook inside the running app. One end
 * must show the result with its default texts and the wallet row, the other must show nothing.
 */
import { notSee, openApp, press, see, wait } from '@tests/app';
import { expect, test } from 'vitest';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useOrderOutcome } from './useOrderOutcome';

const card = { cardNumber: '9042001000004417', canAddToWallet: true };

const Orders = () => {
  const { end, endWithSuccess } = useOrderOutcome();
  return (
    <>
      <PrimaryButton title="Cancelled" handleClick={end} />
      <PrimaryButton title="Ordered" handleClick={() => endWithSuccess(card)} />
    </>
  );
};

test('a placed order ends with its result, and an ended one without', async () => {
  await openApp({ content: <Orders /> });
  const shown = () => document.querySelector('[data-testid="modal-window"]')?.textContent;
  await press('Ordered');
  await see('Card requested');
  // The text content joins title, details and button without spaces. The button is there because
  // the card has `canAddToWallet`.
  expect(shown()).toBe('Card requestedIt will appear in your card view soon.Add to Google Wallet');
  await press('Close');
  await notSee('Card requested');
  await press('Cancelled');
  // Gives a late result time to appear, so that its absence means something.
  await wait(2000);
  expect(shown()).toBeUndefined();
});
