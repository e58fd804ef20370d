import { depositsOf } from '@bank/features/deposits/deposits';
import { saverOf, settingsOf } from '@bank/features/saver/savers';
import { currentRoute, navigate, press, see, texts, type, wait } from '@tests/app';
import { type App, bookingsOf, type Change, customersOf, renew, type Step } from './runner';

const deposits = (app: App) => customersOf(app).flatMap(depositsOf);

const openSaver = (app: App) => {
  const [saver] = customersOf(app).map(saverOf);
  return navigate('DigitalSaverOverview', { agreementId: saver?.id ?? '' });
};

const toSummary: Step[] = [
  ['Amount', '1017'],
  'Continue',
  'Automatic extension',
  'No extension',
  'Confirm',
  'Continue',
];
const conclude = ['Conclude the agreement', 'Agree'];
/** After its first failure the agreement is concluded from its details. */
const returnToSummary = async () => {
  await wait(1000);
  if (!texts().includes('Step 3/3')) await press('Conclude the agreement');
  await see('Step 3/3');
};
const ENTERED = 'The term deposit agreement has been entered into.';

const transfer = { operation: 'confirmPayment', commit: ['Confirm'], no: { isCompleted: false } };

const onChildDeposit = { as: 'Helmi', profile: 'Mia Saar', route: ['moreTab'] } satisfies Change['open'];

export const savings: Change[] = [
  {
    ...transfer,
    of: 'a payment into the saver',
    open: { as: 'Maret' },
    reach: [openSaver, 'Add money', ['Amount', '30,17'], 'Add money'],
    repeat: ['Back', 'Add money', 'Confirm'],
    effect: bookingsOf(-30_17),
    done: 'Payment made.',
  },
  {
    ...transfer,
    of: 'a payout of the saver',
    open: { as: 'Maret' },
    reach: [openSaver, 'Withdraw', ['Amount', '30,17'], 'Withdraw', /Immediately/],
    repeat: ['Back', 'Withdraw', /Immediately/, 'Confirm'],
    effect: bookingsOf(-30_17),
    done: 'Payment made.',
  },
  {
    ...transfer,
    of: "a payment into a child's deposit",
    open: onChildDeposit,
    reach: [/EUR/, 'Add money', ['Amount', '15,17'], 'Add money'],
    repeat: ['Back', 'Add money', 'Confirm'],
    effect: bookingsOf(-15_17),
    done: 'Payment made.',
  },
  {
    ...transfer,
    of: "a payout of a child's deposit",
    open: onChildDeposit,
    reach: [/EUR/, /Withdraw|Make a pay/i, () => type('Amount', '15,17', { submit: true })],
    repeat: ['Back', 'Withdraw', 'Confirm'],
    effect: bookingsOf(-15_17),
    done: 'Payment made.',
  },
  {
    operation: 'initiateDeposit',
    open: { as: 'Helmi', route: ['RegisterDigitalSaverViewScreen'] },
    reach: ['Skip for now'],
    commit: conclude,
    no: '',
    effect: (app) => deposits(app).length,
    done: 'Coinvale has been created.',
  },
  {
    operation: 'initiateDepositV2',
    of: 'a term deposit',
    open: { route: ['CreateDeposit'] },
    reach: toSummary,
    commit: conclude,
    no: { depositId: '', immutableHash: '' },
    effect: (app) => deposits(app).length,
    done: ENTERED,
  },
  {
    operation: 'initiateDepositActivation',
    of: 'a term deposit',
    open: { route: ['CreateDeposit'] },
    reach: toSummary,
    commit: conclude,
    retry: [returnToSummary, ...conclude],
    repeat: conclude,
    effect: bookingsOf(-1017_00),
    done: ENTERED,
  },
  {
    operation: 'initiateDepositActivation',
    outdate: (app) => renew(deposits(app)),
    of: 'a saver',
    open: { as: 'Jaanus' },
    reach: [openSaver],
    commit: conclude,
    effect: (app) => deposits(app).filter(({ state }) => state === 2).length,
    done: 'Coinvale has been created.',
  },
  {
    operation: 'initiateDepositActivation',
    of: "a child's deposit",
    open: { as: 'Rein', profile: 'Maarja Kaasik', route: ['moreTab'] },
    reach: ["Open: Children's deposit"],
    reopen: ['Add new', /^Children/],
    commit: conclude,
    retry: ['Conclude the agreement'],
    effect: bookingsOf(25_00),
    done: 'Amount today',
  },
  {
    operation: 'modifyDeposit',
    outdate: (app) => renew(deposits(app)),
    of: 'a term deposit',
    open: { as: 'Helmi', route: ['moreTab'] },
    reach: ['Pensionilisa'],
    commit: ['Change: Automatic extension', 'No extension', 'Confirm', 'Agree'],
    no: '',
    effect: (app) => deposits(app).filter(({ renewal }) => renewal === 'F').length,
    done: 'The term deposit agreement has been changed.',
  },
  {
    operation: 'modifyDeposit',
    outdate: (app) => renew(deposits(app)),
    of: 'a saver',
    open: { as: 'Maret' },
    reach: [
      openSaver,
      /Rounding up/,
      'Linked accounts',
      /Majapidamine/,
      'Ready',
      /Debit card \*1920/,
      'Ready',
    ],
    commit: ['Confirm'],
    no: '',
    effect: (app) => deposits(app).flatMap((deposit) => settingsOf(deposit).accounts).length,
    done: 'Savings method settings have been changed.',
  },
  {
    operation: 'terminateDeposit',
    outdate: (app) => renew(deposits(app)),
    of: 'a term deposit',
    open: { as: 'Helmi', route: ['moreTab'] },
    reach: ['Pensionilisa'],
    commit: ['Terminating the agreement', 'Yes', 'Immediately'],
    effect: (app) => deposits(app).filter(({ state }) => state === 4).length,
    done: 'The term deposit agreement has been terminated.',
  },
  {
    operation: 'terminateDeposit',
    outdate: (app) => renew(deposits(app)),
    of: 'a saver',
    open: { as: 'Maret' },
    reach: [openSaver, 'Settings'],
    commit: ['Closing the Coinvale', 'Yes', /Immediately/],
    effect: (app) => deposits(app).filter(({ state }) => state === 4).length,
    done: () => currentRoute()?.name === 'moreTab',
  },
];
