// Whom people pay, and the payments that wait for something.
import type { Answers, Asking } from './graphql.ts';
import type { Booking } from './people/bookings.ts';
import { bankOf } from './people/iban.ts';
import type { Customer, Order } from './people/types.ts';
import { amount, isoDate } from './values.ts';
import { customersOf, type World } from './world.ts';

/**
 * Answers questions about payments from a world that it only reads. `createPayments` returns
 * resolvers in two groups: those for the person who asks and those for the customer acted for.
 * Orders at a given stage go through `toListedPayment`, while possible recipients, found by phone
 * number or among earlier bookings, go through `toSuggestion`. Lists are worked out anew on each
 * call, so nothing here has to be kept up to date when an order changes its stage.
 */
const RECENT_RECIPIENTS = 15;

/**
 * Keyed by an order's stage, like `actions`; `toListedPayment` looks up both, so a new stage needs
 * an entry in each.
 */
const statuses = {
  unconfirmed: 'OPERATION_ENTERED',
  awaiting: 'OPERATION_WAITING',
  failed: 'OPERATION_REVOKED',
} as const;

const actions = { unconfirmed: ['APPROVE', 'CANCEL'], awaiting: ['CANCEL'], failed: [] } as const;

/**
 * One timestamp, `dueAt`, fills the due, value and created dates alike. The kind RLP is the
 * exception among orders: it is not automatic and has no agreement number, while another kind with
 * id 17 gets "A17".
 */
const toListedPayment = (order: Order) => {
  const { account, cents, stage } = order;
  const money = amount(cents, account.currency);
  return {
    id: order.id,
    name: null,
    type: 'OUTGOINGSEPAPAYMENT',
    clazz: order.kind,
    dueDate: isoDate(order.dueAt),
    valueDate: isoDate(order.dueAt),
    documentNumber: null,
    beneficiaryName: order.beneficiaryName,
    beneficiaryReference: order.reference,
    beneficiaryAgentName: bankOf(order.beneficiaryIban)?.name ?? null,
    description: order.description,
    isAutomatic: order.kind !== 'RLP',
    agreementNumber: order.kind === 'RLP' ? null : `A${order.id}`,
    createdDate: isoDate(order.dueAt),
    status: statuses[stage],
    failureMessage: order.failure || null,
    returnReasonCode: null,
    revocationCode: null,
    total: money,
    beneficiaryAccount: { accountNumber: order.beneficiaryIban, currency: account.currency },
    remitterAccount: { accountNumber: account.iban, currency: account.currency },
    amount: money,
    charges: amount(0, account.currency),
    availableActions: actions[stage],
    state: {
      PIN2Required: true,
      bioSignatureAllowed: true,
      signedByName: '',
      initiatedByName: order.initiatedBy,
    },
    tppName: null,
    tppId: null,
    channel: null,
    channelName: null,
  };
};

const ordersAt = ({ orders }: Customer, stage: Order['stage']) =>
  orders.filter((order) => order.stage === stage).map(toListedPayment);

/**
 * Only an id and a counterparty are required, so that a whole booking and a bare phone alias both
 * fit.
 */
type Recipient = Pick<Booking, 'id' | 'counterparty'> & Partial<Booking> & { alias?: string };

/**
 * An alias decides the type. Bookings of outgoing money are negative, so -2500 cents is suggested
 * as 2500; an alias brings no cents and gets 0.
 */
const toSuggestion = ({ id, counterparty, description, reference, cents = 0, alias }: Recipient) => ({
  id,
  name: null,
  type: alias ? 'ALIAS' : 'OUTGOINGSEPAPAYMENT',
  dueDate: null,
  alias: alias ?? null,
  beneficiaryName: counterparty.name,
  beneficiaryReference: reference ?? '',
  beneficiaryAgent: counterparty.bic ?? null,
  beneficiaryAgentCountryCode: counterparty.country ?? null,
  beneficiaryBankAddress: null,
  beneficiaryAddress: counterparty.address ?? null,
  beneficiaryCountryCode: counterparty.country ?? null,
  beneficiaryAgentName: counterparty.bank ?? null,
  description: description ?? '',
  immutableHash: null,
  tppName: null,
  tppId: null,
  channel: null,
  channelName: null,
  beneficiaryAccount: { accountNumber: counterparty.iban ?? '', accountName: null, currency: 'EUR' },
  remitterAccount: null,
  amount: amount(Math.abs(cents)),
  charges: null,
  availableActions: [],
  state: null,
});

const recentRecipients = ({ accounts }: Customer) => {
  const payments = accounts
    .flatMap(({ bookings }) => bookings)
    .filter(({ type, counterparty }) => type === 'OUTGOINGSEPAPAYMENT' && counterparty.iban)
    .toSorted((a, b) => b.time - a.time);
  // A Map keeps the last value set for a key. Running from oldest to newest therefore leaves the
  // latest payment to each account.
  const byAccount = new Map(payments.toReversed().map((payment) => [payment.counterparty.iban, payment]));
  // The Map's order is that of each account's first payment, so it has to be sorted again. Cutting
  // comes last, to count accounts and not payments.
  return [...byAccount.values()].toSorted((a, b) => b.time - a.time).slice(0, RECENT_RECIPIENTS);
};

/** People store numbers with and without the country's prefix. */
const toFullNumber = (phoneNumber: string) => {
  // "5612 3456" and "+372 5612 3456" both become "+37256123456", the form in which aliases are
  // compared.
  const digits = phoneNumber.replaceAll(/\D/g, '');
  return `+${digits.startsWith('372') ? digits : `372${digits}`}`;
};

type PhoneNumbers = { phoneNumbers?: (string | null)[] | null };

export const createPayments = (world: World): Answers => {
  const ownersOf = ({ phoneNumbers }: PhoneNumbers) => {
    // Without a list the set is empty and nobody matches; a null entry becomes a bare "+372".
    const wanted = new Set(phoneNumbers?.map((phoneNumber) => toFullNumber(phoneNumber ?? '')));
    // The result follows the order of the customers, not of the numbers asked for, and a customer
    // with two wanted aliases appears twice.
    return customersOf(world).flatMap(({ name, aliases }) =>
      aliases.filter(({ phoneNumber }) => wanted.has(phoneNumber)).map((alias) => ({ name, ...alias })),
    );
  };

  return {
    forPerson: {
      getAliasRecords: (args: PhoneNumbers) =>
        ownersOf(args).map(({ name, iban }) => ({
          beneficiaryName: name,
          beneficiaryAccount: { accountNumber: iban, currency: 'EUR' },
        })),

      // Searches every customer the person has a role for, not just the current one. Without
      // `ibans` the filter drops everything.
      findOwnAliases: (
        { aliasFindRequest }: { aliasFindRequest?: { ibans?: (string | null)[] | null } | null },
        { person }: Asking,
      ) =>
        person.roles.flatMap(({ customer: { name, aliases } }) =>
          aliases
            .filter(({ iban }) => aliasFindRequest?.ibans?.includes(iban))
            .map(({ phoneNumber, iban }) => ({ alias: phoneNumber, iban, name })),
        ),
    },

    forCustomer: {
      getPaymentSuggestions: (args: PhoneNumbers, { customer }) => [
        ...ownersOf(args).map(({ name, iban, phoneNumber }) =>
          toSuggestion({ id: phoneNumber, alias: phoneNumber, counterparty: { name, iban } }),
        ),
        ...recentRecipients(customer).map(toSuggestion),
      ],
      getUnconfirmedPayments: (_: unknown, { customer }) => ({
        unconfirmedPayments: ordersAt(customer, 'unconfirmed'),
        jointPayments: [],
      }),
      getAwaitingOperationsV2: (_: unknown, { customer }) => {
        // The total needs the orders' own cents, so they are filtered here and not through
        // `ordersAt`. Orders of 1000 and 250 cents give 1250, and no orders give 0.
        const awaiting = customer.orders.filter(({ stage }) => stage === 'awaiting');
        return {
          payments: awaiting.map(toListedPayment),
          paymentsTotalAmount: amount(awaiting.reduce((total, { cents }) => total + cents, 0)),
        };
      },
      getFailedOperations: (_: unknown, { customer }) => ordersAt(customer, 'failed'),
    },
  };
};
