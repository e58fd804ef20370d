// What a change sends can be read where its customer decides: how much, whose account or card, until when.
import { cardsOf } from '@bank/features/cards/cards';
import { depositsOf } from '@bank/features/deposits/deposits';
import { wait } from '@tests/app';
import { findFields, textsInFront } from '@tests/page';
import { loadPdfLibrary } from '@tests/pdf';
import { beforeAll, expect, test } from 'vitest';
import { nowInModelFormat } from '@/core/dates';
import { getState } from '@/core/store/store';
import { rights, standing } from './agreements';
import { cardOrders } from './cardOrders';
import { cardChanges } from './cards';
import { type App, customersOf, type Step } from './change';
import { credit } from './credit';
import { messages, preferences, templates } from './details';
import { payments } from './payments';
import { savings } from './savings';
import { isOffered, take, waitFor } from './steps';
import { openTrial } from './trial';

beforeAll(loadPdfLibrary);

/** What these end stands behind the question. Outside GraphQL, only a session is named. */
const sendsNoTerms = /^(delete|cancel|revoke|terminate|\/)/;

const changes = [
  ...[...standing, ...rights, ...cardChanges, ...payments, ...savings],
  ...[...cardOrders, ...credit, ...messages, ...preferences, ...templates],
]
  .filter(({ operation }) => !sendsNoTerms.test(operation))
  .map((change) => ({ name: [change.operation, change.of].filter(Boolean).join(' of '), change }));

/** By the row's name and the field's path. */
const unread = [
  // The bank itself sets it.
  /maxLimit/,
  // Accounts with the same rights as all others aren't named.
  /CustomerAuthority: .*accountNumber/,
  // Only one field of the record has been changed.
  /^modifyDeposit of a .*: .*(depositName|depositAmount)/,
  /^modifyDeposit of a saver's .*: .*digitalSaver/,
  // It is the card whose code is being typed, the one that has just been ordered, or the person's only loyalty card.
  /^(changeCardPin|orderAdditionalOVCard|activateCardV2|modifyCard of a (delivered|virtual)).*: .*cardNumber/,
  // The limits and the letter stand one screen before the code and the employer's address.
  /^modifyCard of a delivered.*Limit/,
  /^sendWageReferralStatement/,
  // These bind nobody: the payment and the offer are read once more before they are confirmed.
  /^(initiatePayment|insert\w*CreditCardApplication)/,
  // It is the payment that has just been made.
  /^addPredefinedPayment/,
];

const accountNames = (app: App, iban: string) => {
  const { accounts } = getState().profile.currentProfile;
  const customers = customersOf(app);
  return [
    iban,
    ...accounts
      .filter(({ accountNumber }) => accountNumber === iban)
      .map(({ accountName }) => accountName ?? ''),
    ...customers
      .flatMap(cardsOf)
      .filter((card) => card.credit?.iban === iban)
      .map(({ number }) => `*${number.slice(-4)}`),
    ...(customers.flatMap(depositsOf).some(({ account }) => account.iban === iban) ? ['deposit'] : []),
  ];
};

/** The ways in which the screen may write a value, or none if it says nothing to the customer. */
const writingsOf = (app: App, name: string, value: string) => {
  if (/^[A-Z]{2}\d{14,}$/.test(value)) return accountNames(app, value);
  if (/^90\d{14}$/.test(value)) return [`*${value.slice(-4)}`];
  // What begins at once, or has begun, needs no day.
  if (/^\d{4}-\d\d-\d\d$/.test(value))
    return value > nowInModelFormat() ? [value.split('-').reverse().join('.')] : [];
  if (/(value|Amount)$/.test(name) && Number(value) > 0) {
    const [whole, cents = ''] = value.split('.');
    return Number(cents) > 0 ? [`${whole},${cents}`] : [`${whole},00`, `\n${whole}\n`];
  }
  return /Name$/.test(name) && value ? [value] : [];
};

const fieldsOf = (value: unknown, path = ''): [path: string, value: string][] =>
  typeof value === 'object' && value
    ? Object.entries(value).flatMap(([name, member]) => fieldsOf(member, `${path}.${name}`))
    : [[path, String(value ?? '')]];

/** Takes the steps, and returns all that could be read before each. */
const readOnTheWay = async (app: App, steps: Step[]) => {
  const read: string[] = [];
  for (const step of steps) {
    await waitFor(`"${step}"`, () => isOffered(step));
    await wait(500);
    read.push(...textsInFront(), ...findFields(/(?:)/).map(({ value }) => value));
    await take(app, step);
  }
  return read;
};

const withoutSpaces = (text: string) => text.toLowerCase().replace(/[^\S\n]/g, '');

test.each(changes)('$name', async ({ name: row, change: { operation, commit }, change }) => {
  const { app } = await openTrial(change);
  const { firstName, lastName } = app.person;
  const own = [`${firstName} ${lastName}`, getState().profile.currentProfile.customerName];
  const sentBefore = app.bank.sent(operation).length;
  const read = withoutSpaces(['', ...(await readOnTheWay(app, commit)), ''].join('\n'));
  await waitFor('the request', () => app.bank.sent(operation).length > sentBefore);
  const missing = fieldsOf(app.bank.sent(operation)[sentBefore]).filter(([path, value]) => {
    if (own.includes(value) || unread.some((pattern) => pattern.test(`${row}: ${path}`))) return false;
    const writings = writingsOf(app, path, value).map(withoutSpaces);
    return writings.length > 0 && !writings.some((writing) => read.includes(writing));
  });
  expect(missing, read).toEqual([]);
});
