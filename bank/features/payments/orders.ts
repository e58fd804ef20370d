// Payment orders that are not booked yet.

import { bankOf } from '../../people/iban.ts';
import type { Account, Customer, Role } from '../../people/types.ts';
import type { ListedPayment, Resolvers } from '../../schema.generated.ts';
import { amount } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { isoDate } from '../../server/values.ts';

/** A payment order that isn't booked yet: unconfirmed, awaiting its day, or failed. */
export type Order = {
  id: string;
  stage: 'unconfirmed' | 'awaiting' | 'failed';
  kind: 'RLP' | 'EBILL' | 'STANDING_ORDER';
  account: Account;
  cents: number;
  beneficiaryName: string;
  beneficiaryIban: string;
  reference: string;
  description: string;
  dueAt: number;
  initiatedBy: string;
  failure: string;
};

export const order = (
  details: Pick<
    Order,
    'id' | 'stage' | 'account' | 'cents' | 'beneficiaryName' | 'beneficiaryIban' | 'description'
  > &
    Partial<Order>,
  now: number,
): Order => ({
  kind: 'RLP',
  reference: '',
  dueAt: now,
  initiatedBy: '',
  failure: '',
  ...details,
});

export const ordersOf = defineState((_: Customer): Order[] => []);

const statuses = {
  unconfirmed: 'OPERATION_ENTERED',
  awaiting: 'OPERATION_WAITING',
  failed: 'OPERATION_REVOKED',
} as const;

const actions = { unconfirmed: ['APPROVE', 'CANCEL'], awaiting: ['CANCEL'], failed: [] } as const;

export const toListedPayment = (order: Order): ListedPayment => {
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
    availableActions: [...actions[stage]],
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

export const ordersAt = (customer: Customer, stage: Order['stage']) =>
  ordersOf(customer).filter((order) => order.stage === stage);

const flags = {
  hasUnconfirmedPayments: ({ customer }: Pick<Role, 'customer'>) =>
    ordersAt(customer, 'unconfirmed').length > 0,
  hasFailedOperations: ({ customer }: Pick<Role, 'customer'>) => ordersAt(customer, 'failed').length > 0,
  hasAwaitingOperations: ({ customer }: Pick<Role, 'customer'>) => ordersAt(customer, 'awaiting').length > 0,
};

export const orderResolvers: Resolvers = {
  Query: {
    getPaymentBlockFlags: (_, __, { role }) => ({
      hasUnconfirmedPayments: flags.hasUnconfirmedPayments(role),
      hasFailedOperations: flags.hasFailedOperations(role),
      hasAwaitingOperations: flags.hasAwaitingOperations(role),
    }),
    getUnconfirmedPayments: (_, __, { customer }) => ({
      unconfirmedPayments: ordersAt(customer, 'unconfirmed').map(toListedPayment),
      jointPayments: [],
    }),
    getAwaitingOperationsV2: (_, __, { customer }) => {
      const awaiting = ordersAt(customer, 'awaiting');
      return {
        payments: awaiting.map(toListedPayment),
        paymentsTotalAmount: amount(awaiting.reduce((total, { cents }) => total + cents, 0)),
      };
    },
    getFailedOperations: (_, __, { customer }) => ordersAt(customer, 'failed').map(toListedPayment),
  },
  Profile: { ...flags, backendPaymentConfirmEnabled: () => false },
};
