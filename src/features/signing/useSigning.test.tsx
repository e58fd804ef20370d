/*
 * Drives card contract signing through the rendered app: a sheet opens, its button signs, and the
 * tests check the dialogs, the requests that reached the bank and the outcomes passed to
 * `onOutcome`. Each test begins with `openSheet`, which also returns the app's helpers for
 * steering the bank and the phone. Covered are the mutation for each card class, the ways to
 * cancel, and the offer of other methods after a failure.
 */
import { notSee, openApp, press, pressBackKey, see, settled, startApp, until, wait } from '@tests/app';
import { expect, test, vi } from 'vitest';
import { directBank } from '@/core/graphql/bank';
import { logout } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { switchCustomer } from '@/features/profiles/switchCustomer';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useCardContractSigning } from './useCardContractSigning';

/**
 * Matches the control code on the screen. Its absence shows that the signing dialog has gone.
 */
const CODE = /^\d{4}$/;

type Props = { cardClass: 'DEBIT' | 'CREDIT' | 'OV'; onOutcome: (outcome: unknown) => void };

/**
 * Inside a sheet there is no navigation context, so `sign` skips its check that the screen is
 * focused.
 */
const SheetContent = ({ cardClass, onOutcome }: Props) => {
  const { signCardContract } = useCardContractSigning();
  // `fallback` has an effect only in a biometric session; elsewhere a failure shows its message.
  const sign = () =>
    signCardContract(directBank, { cardClass, cardNumber: '1' }, { fallback: true }).then(onOutcome);
  return <PrimaryButton title="Sign" handleClick={sign} />;
};

const Opener = (props: Props) => {
  const { showSheet } = useModalProvider();
  return <PrimaryButton title="Open" handleClick={() => showSheet(() => <SheetContent {...props} />)} />;
};

/**
 * Makes a new `onOutcome` for each call, so a test counts its own outcomes alone.
 */
const openSheet = async (cardClass: Props['cardClass'], options?: Parameters<typeof openApp>[0]) => {
  const onOutcome = vi.fn();
  const app = await openApp(options);
  await startApp(<Opener cardClass={cardClass} onOutcome={onOutcome} />);
  await press('Open');
  return { ...app, onOutcome };
};

// `OV` is neither debit nor credit, and shows that the credit mutation is the default.
test.each([
  ['DEBIT', 'signDebitCardContract'],
  ['CREDIT', 'signCreditCardContract'],
  ['OV', 'signCreditCardContract'],
] as const)('a sheet signs the contract of a %s card, and stays open', async (cardClass, operation) => {
  const { bank, onOutcome } = await openSheet(cardClass);
  await press('Sign');
  await see(CODE);
  await until(() => expect(onOutcome).toHaveBeenCalled());
  // The outer array is the list of calls. `toMatchObject` compares array lengths too, so a second
  // outcome would fail here.
  expect(onOutcome.mock.calls).toMatchObject([[{ status: 'signed', containerId: expect.any(String) }]]);
  expect(bank.sent(operation)).toHaveLength(1);
  await see('Sign');
});

const openOwnProfile = ({ person }: Awaited<ReturnType<typeof openSheet>>) =>
  settled(switchCustomer(person.customerNumber, { isInFront: () => true, showErrorMessage: vi.fn() }));

test.each([
  { what: 'the Back key', leave: pressBackKey },
  { what: 'a sign-out', leave: () => dispatch(logout()) },
  { what: 'a switch to another customer', leave: openOwnProfile },
])('$what cancels the signing', async ({ leave }) => {
  const app = await openSheet('DEBIT', { as: 'Anu' });
  await press('Sign');
  await see(CODE);
  await leave(app);
  await notSee(CODE);
  // Spans several poll intervals of 1000 ms, so a session that was still running could report
  // again, and the exact list below would catch it.
  await wait(5000);
  expect(app.onOutcome.mock.calls).toEqual([[{ status: 'cancelled' }]]);
});

test('Back from the phone number returns to the offer, and closing that ends the signing as failed, without a choice', async () => {
  const { bank, onOutcome, phoneAnswers } = await openSheet('DEBIT', { method: 'BIO_KEY' });
  // A refusal may be repeated, so it leads to the offer and not to a message.
  await phoneAnswers('refuse');
  await press('Sign');
  await press('Mobile-ID');
  await press('Back');
  await see('Change the signing method and try again.');
  await press('Mobile-ID');
  await pressBackKey();
  await see('Change the signing method and try again.');
  // Closing the offer makes `chooseOtherMethod` resolve with undefined, and `sign` then returns
  // the failure that led to the offer.
  await press('Close');
  await until(() => expect(onOutcome.mock.calls).toMatchObject([[{ status: 'failed', reason: 'refused' }]]));

  // Mobile-ID was pressed twice, but a choice is kept only once the number dialog ends with
  // `stored`. The second signing therefore uses Smart-ID again.
  await press('Sign');
  const bySmartId = { signRequest: { channel: 'SMARTID' } };
  await until(() => expect(bank.sent('signDebitCardContract')).toMatchObject([bySmartId, bySmartId]));
});

test('the offer of other methods tells the bank’s own reason, and none where it gave none', async () => {
  const { bank } = await openSheet('DEBIT', { method: 'BIO_KEY' });
  bank.refuse('signDebitCardContract', { localizedMessage: 'Not enough money.', once: true });
  await press('Sign');
  await see('Change the signing method and try again.');
  await see('Not enough money.');
  // Set before the press, because choosing Smart-ID starts the next attempt at once. With no
  // message from the bank, `reasonOf` gives undefined and the new offer has no details.
  bank.refuse('signDebitCardContract', { once: true });
  await press('Smart-ID');
  await notSee('Not enough money.');
  await see('Change the signing method and try again.');
});
