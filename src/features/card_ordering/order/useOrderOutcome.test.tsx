import { notSee, openApp, press, see, wait } from '@tests/app';
import { expect, test } from 'vitest';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useOrderOutcome } from './useOrderOutcome';

const card = { cardNumber: '9042001000004417', canAddToWallet: true };

const Orders = () => {
  const { end, endWithRefusal, endWithSuccess } = useOrderOutcome();
  return (
    <>
      <PrimaryButton
        title="Refused"
        handleClick={() => endWithRefusal({ title: 'Too many cards.', details: 'Close one first.' })}
      />
      <PrimaryButton
        title="Untitled"
        handleClick={() => endWithRefusal({ title: '', details: 'Try tomorrow.' })}
      />
      <PrimaryButton title="Bare" handleClick={() => endWithRefusal({ title: 'Not today.' })} />
      <PrimaryButton title="Cancelled" handleClick={end} />
      <PrimaryButton title="Ordered" handleClick={() => endWithSuccess(card)} />
    </>
  );
};

test('each outcome shows its own texts and no earlier ones', async () => {
  await openApp({ content: <Orders /> });
  const outcomes = [
    ['Refused', 'Too many cards.', 'Close one first.'],
    ['Untitled', 'Technical error', 'Try tomorrow.'],
    ['Bare', 'Not today.'],
    ['Ordered', 'Card requested', 'It will appear in your card view soon.', 'Add to Google Wallet'],
  ];
  for (const [button = '', ...shown] of outcomes) {
    await press(button);
    await see(shown[0] ?? '');
    expect(document.querySelector('[data-testid="modal-window"]')?.textContent).toBe(shown.join(''));
    await press('Close');
    await notSee(shown[0] ?? '');
  }
  await press('Cancelled');
  await wait(2000);
  expect(document.querySelector('[data-testid="modal-window"]')).toBeNull();
});
