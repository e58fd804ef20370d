// What the customer is signing or deciding comes first: another profile waits for it, or they are told that it didn't
// open.
import { account } from '@bank/people/customers';
import { act } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  navigate,
  notSee,
  openApp,
  openLink,
  press,
  see,
  type,
  until,
  wait,
} from '@tests/app';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { useAction } from '@/banking/requests/useAction';
import { Events, emit } from '@/core/events';
import { openMarketingPush, openNotification } from '@/core/push/pushIntake';
import { getState } from '@/core/store/store';
import { useCardContractSigning } from '@/features/signing/useCardContractSigning';
import { goHome, openApplication } from '@/platform/browserPhone/lifecycle.web';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Text } from '@/ui/text/Text';
import { ProfileLoaderContainer } from './ProfileLoader';
import { clearProfileCache } from './profileQueries';

/**
 * The anchors accept only a text that is four digits and nothing else, so an amount such as 500,00
 * or an account number is not taken for the control code.
 */
const CODE = /^\d{4}$/;
const OTHER = 'Emajõe Sadam AS';

/**
 * Read from the store and not from the screen, so it also works while a signing or a statement
 * covers the customer's name.
 */
const actingFor = () => getState().profile.currentProfile.customerName;

const openAsRein = () => openApp({ as: 'Rein' });

/**
 * The first press opens the list through the name of the current customer, so this works only
 * while Rein is the current one and his name is on screen.
 */
const pickOther = async () => {
  await press('Rein Kaasik');
  await press(OTHER);
};

/** Up to the control code, which stays. */
const startSigning = async ({ phoneAnswers }: Awaited<ReturnType<typeof openAsRein>>) => {
  // Has to come before the payment is confirmed: the signing then stays open until `finishSigning`
  // lets the phone answer.
  await phoneAnswers('silence');
  await navigate('LastPayments');
  await press(/^Marko Kivisild/);
  await type('Amount', '500');
  await press('Pay');
  await press('Confirm');
  await see(CODE);
};

/**
 * Looks for the code before the phone confirms, so it fails if anything has taken the signing off
 * the screen meanwhile. The 500 typed in `startSigning` comes back as 500,00 EUR.
 */
const finishSigning = async ({ phoneAnswers }: Awaited<ReturnType<typeof openAsRein>>) => {
  await see(CODE);
  await phoneAnswers('confirm');
  await see('Marko Kivisild will receive 500,00 EUR');
};

// The delay of 12 seconds stays below the 15 that `switchCustomer` allows, so the profile does
// arrive, but at a time when the user has gone on to the signing.
test('a profile whose list was left does not end the signing that has begun since', async () => {
  const app = await openAsRein();
  app.bank.delay('getProfileData', 12_000);
  await pickOther();
  await press('Close');
  await startSigning(app);
  await see(/^The profile Emajõe Sadam AS was not opened/);
  await finishSigning(app);
  expect(actingFor()).toBe('Rein Kaasik');
});

// The application leaves about 1.5 seconds after the choice and stays away for 20, so the answer,
// due after 8, falls within the absence. `switchCustomer` activates a profile only after
// `whenUncovered`, hence the check after the return.
test('a profile that loads while the application is away opens on the return', async () => {
  const { bank } = await openAsRein();
  bank.answerLate('getProfileData', 8000);
  await pickOther();
  await wait(1500);
  act(goHome);
  await wait(20_000);
  act(openApplication);
  await until(() => expect(actingFor()).toBe(OTHER));
});

test.each([
  { what: 'message for another customer', number: '512390', name: OTHER, route: 'Statement' },
  { what: 'message for the same customer', number: '311880', name: 'Rein Kaasik', route: 'Statement' },
  { what: 'link', name: 'Rein Kaasik', route: 'AccountDetails' },
])('a tapped $what waits for the signing', async ({ number, name, route }) => {
  const app = await openAsRein();
  // The row for the link has no number, so no role matches and `customer` stays undefined; that is
  // what selects `openLink` below.
  const { customer } = app.person.roles.find((role) => role.customer.number === number) ?? {};
  const data = { personid: number, iban: customer?.accounts[0]?.iban, currency: 'EUR' };
  await startSigning(app);
  if (customer) await openNotification({ messageId: 'm', data });
  else await openLink(route);
  await see('This opens once you have finished here.');
  // Leaves time for a premature opening to do its harm; `finishSigning` would then miss the code.
  await wait(6000);

  await finishSigning(app);
  // The receipt is still open here, and it too has to be closed before the target may open. Only
  // the row for the other customer can fail this check.
  expect(actingFor()).toBe('Rein Kaasik');
  await press('Close');
  await until(() => expect(currentRoute()?.name).toBe(route));
  expect(actingFor()).toBe(name);
});

/**
 * Names the first account of the customer in the message. A name that is not among the roles would
 * give a message without a customer number, which opens nothing.
 */
const tapMessageFor = (app: Awaited<ReturnType<typeof openAsRein>>, name: string) => {
  const { customer } = app.person.roles.find((role) => role.customer.name === name) ?? {};
  const data = { personid: customer?.number, iban: customer?.accounts[0]?.iban, currency: 'EUR' };
  return openNotification({ messageId: 'm', data });
};

/** In Rein's own name. */
const openAccount = ({ bank }: Pick<Awaited<ReturnType<typeof openAsRein>>, 'bank'>, isDefault = false) => {
  // Changes the accounts at the bank only. The phone keeps the list it has until it loads the
  // profile again.
  const { accounts } = bank.world.cast.rein.customer;
  if (isDefault) for (const other of accounts) other.isDefault = false;
  const opened = account('13118809', { name: 'Tagavara', openedAt: bank.world.now(), isDefault });
  accounts.push(opened);
  return opened;
};

test('a tapped message opens an account that is newer than what the phone knows', async () => {
  const app = await openAsRein();
  // Opened after the application has started, so `findAccount` misses it at first.
  // `ensureCustomer` then loads the profile anew although Rein is already the current customer.
  const { iban, currency } = openAccount(app);
  await openNotification({ messageId: 'm', data: { personid: '311880', iban, currency } });
  await until(() => expect(currentRoute()?.name).toBe('Statement'));
  await see(/^Tagavara/);
});

test('a tapped advertisement opens its account, also where one in another currency has the same number', async () => {
  const { bank } = await openApp({
    prepare: ({ bank: { world } }) => {
      const { everyday, dollars } = world.cast.kadri.accounts;
      dollars.iban = everyday.iban;
    },
  });
  const { customer, accounts } = bank.world.cast.kadri;
  // Both accounts now have the same IBAN, so only the currency in the message tells them apart.
  const { iban, currency } = accounts.dollars;
  await openMarketingPush({ personid: customer.number, iban, currency });
  await see('Harbor Books, Boston');
});

test('a tapped message about an account that has been closed leaves open what was', async () => {
  const { bank } = await openApp({ as: 'Rein', route: ['AccountDetails'] });
  const data = { personid: '311880', iban: 'EE349000000010024419', currency: 'EUR' };
  await openNotification({ messageId: 'm', data });
  // No known account matches, so the profile is loaded once more before the message is given up.
  // Waiting for that request shows that the message was really followed.
  await until(() => expect(bank.sent('getProfileData')).toHaveLength(1));
  // Outlasts the 200 ms of `OPENING_DELAY`; without it the route would be checked before anything
  // could have opened.
  await wait(1000);
  expect(currentRoute()?.name).toBe('AccountDetails');
});

test('a customer who is opened again begins with their default account', async () => {
  // The new account is added last and is the only default, so picking the first account of the
  // list would not pass this test.
  await openApp({ as: 'Rein', profile: OTHER, prepare: (context) => openAccount(context, true) });
  await press(OTHER);
  await press('Rein Kaasik');
  await until(() => expect(getState().profile.currentAccount?.accountName).toBe('Tagavara'));
});

/**
 * Stops short of Pay, which leaves an unfinished form whose amount the tests can look for
 * afterwards.
 */
const beginPayment = async () => {
  await navigate('LastPayments');
  await press(/^Marko Kivisild/);
  await type('Amount', '45,17');
};

test.each([OTHER, 'Rein Kaasik'])(
  'a tapped message for %s asks before a payment is lost for it',
  async (name) => {
    const app = await openAsRein();
    await beginPayment();
    await tapMessageFor(app, name);
    await see('Do you want to leave the payment form?');
    await press('No');
    // Gives a message that ignored the No time to show itself.
    await wait(3000);
    expect((await field('Amount')).value).toBe('45,17');
    expect(actingFor()).toBe('Rein Kaasik');

    // A second tap is needed because `follow` clears the record before it asks; after a No the
    // first message is spent.
    await tapMessageFor(app, name);
    await press('Yes');
    await until(() => expect(currentRoute()?.name).toBe('Statement'));
    expect(actingFor()).toBe(name);
  },
);

test('what has become of a payment is said with the name of its payer, once another customer is open', async () => {
  const { bank } = await openAsRein();
  await beginPayment();
  await press('Pay');
  // The answer takes 28 seconds, while the notice that there is none yet must appear within 25, so
  // the outcome becomes known only after the payer has left the payment.
  bank.answerLate('confirmPayment', 28_000);
  await press('Confirm');
  await see(/^The bank has not answered yet/, { within: 25 });
  for (const button of ['Back', 'Back', 'Yes', 'Back']) await press(button);
  await pickOther();
  // In a regular expression `\s` also matches a no-break space, so the pattern holds whichever
  // kind of space separates the parts.
  await see(/^Rein Kaasik\s45,17\sEUR moved to Marko Kivisild$/);
  expect(actingFor()).toBe(OTHER);
});

test('of two messages that are tapped in a row, the second opens too', async () => {
  const app = await openAsRein();
  // Only the first load is slow. The second tap comes after 2 of its 8 seconds, and is accepted
  // because `follow` resets `waitingIn` as soon as the first message gets its turn.
  app.bank.delay('getProfileData', 8000, { once: true });
  await tapMessageFor(app, OTHER);
  await wait(2000);
  await tapMessageFor(app, 'Rein Kaasik');
  await see('This opens once you have finished here.');
  await wait(12_000);
  // The route alone would also fit the first message; together with the customer it proves that
  // the second one opened.
  expect(currentRoute()?.name).toBe('Statement');
  expect(actingFor()).toBe('Rein Kaasik');
});

test('a payment that is begun while a tapped message still loads its customer comes first', async () => {
  const app = await openAsRein();
  app.bank.delay('getProfileData', 9000);
  await tapMessageFor(app, OTHER);
  // Navigating changes the key of the current route, so `hasStayed` in `ensureCustomer` turns
  // false and the loaded profile is not activated.
  await beginPayment();
  await see(/^The profile Emajõe Sadam AS was not opened/);
  expect((await field('Amount')).value).toBe('45,17');
  expect(actingFor()).toBe('Rein Kaasik');
});

/**
 * A minimal signing with work after it: Confirmed appears only once the cache has been cleared
 * successfully.
 */
const Contract = () => {
  const { signCardContract } = useCardContractSigning();
  const [isConfirmed, setConfirmed] = useState(false);
  const { run } = useAction(async (bank) => {
    const signing = await signCardContract(bank, { cardClass: 'DEBIT', cardNumber: '1' });
    if (signing.status === 'signed') setConfirmed((await clearProfileCache()).ok);
  });
  return isConfirmed ? <Text>Confirmed</Text> : <PrimaryButton title="Sign" handleClick={run} />;
};

test('a tapped message waits for what follows from the signature', async () => {
  const content = (
    <ProfileLoaderContainer>
      <Contract />
    </ProfileLoaderContainer>
  );
  const { bank } = await openApp({ as: 'Rein', content });
  // Stretches the time between the signature and the end of the action to 20 seconds, in which the
  // message must not be followed.
  bank.delay('clearUserProfileDataCache', 20_000);
  await press('Sign');
  await see(CODE);
  await openNotification({
    messageId: 'm',
    data: { personid: '512390', iban: 'EE1', currency: 'EUR' },
  });
  await see('Confirmed');
  await until(() => expect(actingFor()).toBe(OTHER));
});

test.each([
  { what: 'opens a tab', work: () => press('Payments') },
  { what: 'opens a screen', work: () => press('Transactions') },
  { what: 'enters a payment', work: () => type('Amount', '5') },
])('whoever $what after their right has ended is led back to their own profile', async ({ what, work }) => {
  const { bank } = await openApp({ as: 'Rein', profile: OTHER });
  // Only the last row needs the form, and it has to be open before the right is taken away.
  if (what.endsWith('payment')) {
    await navigate('LastPayments');
    await press(/^Pilveruum/);
  }
  const { person } = bank.world.cast.rein;
  // Takes the role away at the bank without telling the application, which can find out only
  // through what `work` sets off.
  person.roles = person.roles.filter(({ customer }) => customer.name !== OTHER);
  await work();
  await see(`You can no longer act for ${OTHER}.`);
  await until(() => expect(actingFor()).toBe('Rein Kaasik'));
  await press('Home');
  await see('Rein Kaasik');
});

test.each([
  { whose: 'whom they act for', name: OTHER },
  { whose: 'who they are, on another phone', name: 'Rein Kaasik' },
])('accounts that somebody may no longer see are gone: of the customer $whose', async ({ name }) => {
  const { person } = await openApp({ as: 'Rein', profile: name === OTHER ? name : undefined });
  const role = person.roles.find(({ customer }) => customer.name === name);
  const shown = () => getState().profile.currentProfile.accounts.length;
  // Makes sure that there were accounts to lose; otherwise the zero at the end would prove
  // nothing.
  expect(shown()).toBeGreaterThan(0);
  if (role) role.rights.canViewAccounts = false;
  await press('Transactions');
  await until(() => expect(shown()).toBe(0));
});

test('a company that has given its right meanwhile is listed after a return', async () => {
  const { bank } = await openApp({ as: 'Rein' });
  const { person } = bank.world.cast.rein;
  const [kadris] = bank.world.cast.kadri.person.roles;
  // Rein receives a copy of Kadri's role with another type, while the list on the phone is still
  // the one from the start.
  if (kadris) person.roles.push({ ...kadris, type: 'AUTHORITY_TYPE_REPRESENTATIVE' });
  emit(Events.RETURNED);
  await press('Rein Kaasik');
  await see('Kadri Lepik');
});

test('whoever comes of age while signed in is offered what takes it', async () => {
  // 21:58 UTC is 23:58 in Estonia in November, so the 180 seconds below carry the clock past
  // midnight, to 00:01 on the 5th.
  await openApp({ as: 'Karl', date: '2027-11-04T21:58:00Z' });
  await press('Profile and settings');
  // Waits until the settings are on screen, since the absence checked next would also hold on an
  // empty one.
  await control('Limits and rights');
  await notSee('My contribution');
  await wait(180_000);
  emit(Events.RETURNED);
  await control('My contribution');
});
