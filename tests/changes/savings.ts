import { depositsOf } from '@bank/features/deposits/deposits';
import { Rule, saverOf, settingsOf } from '@bank/features/saver/savers';
import { currentRoute, navigate, press, see, type, wait } from '@tests/app';
import {
  type App,
  alter,
  bookingsOf,
  type Change,
  customersOf,
  NO_DATA,
  paymentOf,
  type Step,
} from './change';
import { openOrders, typePayment } from './payments';
import { walk } from './steps';

const deposits = (app: App) => customersOf(app).flatMap(depositsOf);

export const openSaver = (app: App) => {
  const [saver] = customersOf(app).map(saverOf);
  return navigate('DigitalSaverOverview', { agreementId: saver?.id ?? '' });
};

const RENAMED = 'Norra';
/** Another phone renames the deposits. */
const renamed = {
  elsewhere: (app) => alter(deposits(app), () => ({ name: RENAMED })),
  shows: RENAMED,
} satisfies Partial<Change>;
const keepsName = (app: App) => deposits(app).every(({ name }) => name === RENAMED);

export const toSummary: Step[] = [
  ['Amount', '1017'],
  'Continue',
  'Automatic extension',
  'No extension',
  'Confirm',
  'Continue',
];
export const conclude = ['Conclude the agreement', 'Agree'];
/** After its first failure the agreement is concluded from its details. */
const returnToSummary = async () => {
  await wait(1000);
  if (currentRoute()?.name === 'DepositDetailsView') await press('Conclude the agreement');
  await see('Deposit amount');
};
const ENTERED = 'The term deposit agreement has been entered into.';

const transfer = {
  operation: 'confirmPayment',
  takes: ['depositAgreement', 'directOrder'],
  commit: ['Confirm'],
  no: null,
} satisfies Partial<Change>;

const onDeposits = { as: 'Helmi', route: ['moreTab'] } satisfies Change['open'];
const onChildDeposit = { as: 'Helmi', profile: 'Mia Saar', route: ['moreTab'] } satisfies Change['open'];

const linkedAccounts = (app: App) => deposits(app).flatMap((deposit) => settingsOf(deposit).accounts).length;

/** An earlier try may have linked it. */
const linkSecondAccount = (app: App) =>
  linkedAccounts(app) > 1 ||
  walk(app, ['Linked accounts', /Majapidamine/, 'Ready', /Debit card \*1920/, 'Ready']);

const newGoal = {
  ...renamed,
  operation: 'modifyDeposit',
  takes: ['depositAgreement'],
  open: { as: 'Maret' },
  no: NO_DATA,
  effect: (app) => deposits(app).filter(({ cents }) => cents === 2000_00).length,
  keeps: keepsName,
  anew: {
    commit: [['Goal', '3000'], 'Confirm'],
    stands: (app) => deposits(app).some(({ cents }) => cents === 3000_00),
  },
} satisfies Partial<Change>;

export const savings: Change[] = [
  {
    operation: 'initiatePayment',
    takes: ['depositAgreement'],
    of: 'a payment into the saver',
    open: { as: 'Maret' },
    reach: [openSaver, 'Add money', ['Amount', '30,17']],
    commit: ['Add money'],
    no: null,
    effect: openOrders,
    done: 'Payment date',
  },
  {
    ...transfer,
    of: 'a payment into the saver',
    open: { as: 'Maret' },
    reach: [openSaver, 'Add money', ['Amount', '30,17'], 'Add money'],
    repeat: ['Back', 'Add money', 'Confirm'],
    otherwise: [...typePayment('Maret', 'EE729000000031610018', '30,17'), 'Confirm'],
    effect: bookingsOf(-30_17),
    shown: paymentOf(30_17),
    done: 'Payment made.',
  },
  {
    ...transfer,
    of: 'a payout of the saver',
    open: { as: 'Maret' },
    reach: [openSaver, 'Withdraw', ['Amount', '30,17'], 'Withdraw', /Immediately/],
    repeat: ['Back', 'Withdraw', /Immediately/, 'Confirm'],
    effect: bookingsOf(-30_17),
    shown: paymentOf(30_17),
    done: 'Payment made.',
  },
  {
    ...transfer,
    takes: ['directOrder'],
    of: "a payment into a child's deposit",
    open: onChildDeposit,
    reach: [/EUR/, 'Add money', ['Amount', '15,17'], 'Add money'],
    repeat: ['Back', 'Add money', 'Confirm'],
    otherwise: [...typePayment('Mia', 'EE299000000031610016', '15,17'), 'Confirm'],
    effect: bookingsOf(-15_17),
    shown: paymentOf(15_17),
    done: 'Payment made.',
  },
  {
    ...transfer,
    of: "a payout of a child's deposit",
    open: onChildDeposit,
    reach: [/EUR/, /Withdraw|Make a pay/i, () => type('Amount', '15,17', { submit: true })],
    repeat: ['Back', 'Withdraw', 'Confirm'],
    effect: bookingsOf(-15_17),
    shown: paymentOf(15_17),
    done: 'Payment made.',
  },
  {
    operation: 'initiateDeposit',
    takes: ['depositAgreement'],
    open: { as: 'Helmi', route: ['RegisterDigitalSaverViewScreen'] },
    reach: ['Skip for now'],
    commit: conclude,
    no: '',
    effect: (app) => deposits(app).length,
    done: 'Coinvale has been created.',
  },
  {
    operation: 'initiateDepositV2',
    takes: ['depositAgreement', 'directOrder'],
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
    takes: ['depositAgreement', 'directOrder'],
    of: 'a term deposit',
    open: { route: ['CreateDeposit'] },
    reach: toSummary,
    commit: conclude,
    retry: [returnToSummary, ...conclude],
    repeat: conclude,
    undo: [() => navigate('moreTab'), /1\s017/, 'Terminating the agreement', 'Yes', 'Immediately'],
    effect: (app) => deposits(app).filter(({ cents, state }) => cents === 1017_00 && state === 2).length,
    done: ENTERED,
  },
  {
    operation: 'initiateDepositActivation',
    takes: ['depositAgreement', 'directOrder'],
    ...renamed,
    of: 'a saver',
    open: { as: 'Jaanus' },
    reach: [openSaver],
    commit: conclude,
    effect: (app) => deposits(app).filter(({ state }) => state === 2).length,
    done: 'Coinvale has been created.',
  },
  {
    operation: 'initiateDepositActivation',
    takes: ['depositAgreement'],
    of: "a child's deposit",
    open: { as: 'Rein', profile: 'Maarja Kaasik', route: ['moreTab'] },
    reach: ["Open: Children's deposit"],
    reopen: ['Add new', /^Children/],
    commit: conclude,
    retry: ['Conclude the agreement'],
    again: conclude,
    effect: bookingsOf(25_00),
    done: 'Amount today',
  },
  {
    operation: 'modifyDeposit',
    takes: ['depositAgreement'],
    ...renamed,
    keeps: keepsName,
    of: 'a term deposit',
    open: onDeposits,
    reach: ['Pensionilisa'],
    commit: ['Change: Automatic extension', 'No extension', 'Confirm', 'Agree'],
    undo: [
      ...[() => navigate('moreTab'), 'Pensionilisa', 'Change: Automatic extension'],
      ...['The deposit amount is extended', 'Confirm', 'Agree'],
    ],
    no: NO_DATA,
    effect: (app) => deposits(app).filter(({ renewal }) => renewal === 'F').length,
    done: 'The term deposit agreement has been changed.',
  },
  {
    operation: 'modifyDeposit',
    takes: ['depositAgreement', 'directOrder'],
    elsewhere: (app) => {
      for (const deposit of deposits(app))
        Object.assign(settingsOf(deposit), { rule: Rule.FIXED, fixedCents: 2_00 });
      alter(deposits(app));
    },
    shows: '2,00 EUR on each transaction',
    keeps: (app) => deposits(app).every((deposit) => settingsOf(deposit).fixedCents === 2_00),
    of: 'a saver',
    open: { as: 'Maret' },
    reach: [openSaver, /Rounding up/, linkSecondAccount],
    commit: ['Confirm'],
    no: NO_DATA,
    effect: linkedAccounts,
    done: 'Savings method settings have been changed.',
  },
  {
    ...newGoal,
    of: "a saver's goal",
    reach: [openSaver, /Goal \d/, ['Goal', '2000']],
    commit: ['Confirm'],
    undo: [openSaver, /Goal 2/, ['Goal', '1500'], 'Confirm'],
    done: 'The name/goal of the Coinvale has been changed.',
  },
  {
    ...newGoal,
    of: "a saver's settings",
    reach: [openSaver, 'Settings', 'Change: Goal', ['Goal', '2000']],
    commit: ['Confirm'],
    done: 'The goal of the Coinvale has been changed.',
  },
  {
    ...renamed,
    operation: 'modifyDeposit',
    takes: ['depositAgreement'],
    of: "a child's deposit",
    open: onChildDeposit,
    reach: [/EUR/, 'Settings', /: Deposit name/, ['Name', 'Ülikool']],
    commit: ['Confirm'],
    no: '',
    anew: {
      commit: [['Name', 'Kool'], 'Confirm'],
      stands: (app) => deposits(app).some(({ name }) => name === 'Kool'),
    },
    effect: (app) => deposits(app).filter(({ name }) => name === 'Ülikool').length,
    done: /^The name of the deposit has been/,
  },
  {
    ...renamed,
    operation: 'initiateDepositActivation',
    takes: ['depositAgreement', 'directOrder'],
    of: 'a deposit that was to end',
    open: onDeposits,
    reach: ['Auto', 'Continue the deposit', 'Yes'],
    commit: conclude,
    effect: (app) => deposits(app).filter(({ state }) => state === 5).length,
    done: 'Active',
  },
  {
    operation: 'terminateDeposit',
    takes: ['depositAgreement'],
    of: 'a deposit that was to end',
    elsewhere: renamed.elsewhere,
    open: onDeposits,
    reach: ['Auto'],
    commit: ['Obtain money immediately', 'Yes'],
    effect: (app) => deposits(app).filter(({ state }) => state === 5).length,
    done: 'The term deposit agreement has been terminated.',
  },
  {
    ...renamed,
    operation: 'terminateDeposit',
    takes: ['depositAgreement'],
    of: 'an unsigned deposit',
    open: onDeposits,
    reach: ['Suvereis'],
    commit: ['Cancel', 'Yes'],
    effect: (app) => deposits(app).filter(({ state }) => state === 1).length,
    done: 'The term deposit agreement has been terminated.',
  },
  {
    operation: 'terminateDeposit',
    takes: ['depositAgreement'],
    ...renamed,
    of: 'a term deposit',
    open: onDeposits,
    reach: ['Pensionilisa'],
    commit: ['Terminating the agreement', 'Yes', 'Immediately'],
    effect: (app) => deposits(app).filter(({ state }) => state === 4).length,
    done: 'The term deposit agreement has been terminated.',
  },
  {
    operation: 'terminateDeposit',
    takes: ['depositAgreement'],
    ...renamed,
    of: 'a saver',
    open: { as: 'Maret' },
    reach: [openSaver, 'Settings'],
    commit: ['Closing the Coinvale', 'Yes', /Immediately/],
    effect: (app) => deposits(app).filter(({ state }) => state === 4).length,
    done: () => currentRoute()?.name === 'moreTab',
  },
];
