// Whom people pay: recent recipients, and accounts behind phone numbers.

import type { Booking } from '../../people/bookings.ts';
import type { Customer } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import { amount } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { customersOf, type World } from '../../server/world.ts';

const RECENT_RECIPIENTS = 15;

/** Phone numbers through which the customer is paid, and the account each points to. */
export const aliasesOf = defineState((_: Customer): { phoneNumber: string; iban: string }[] => []);

type Recipient = Pick<Booking, 'id' | 'counterparty'> & Partial<Booking> & { alias?: string };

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
  const byAccount = new Map(payments.toReversed().map((payment) => [payment.counterparty.iban, payment]));
  return [...byAccount.values()].toSorted((a, b) => b.time - a.time).slice(0, RECENT_RECIPIENTS);
};

/** People store numbers with and without the country's prefix. */
const toFullNumber = (phoneNumber: string) => {
  const digits = phoneNumber.replaceAll(/\D/g, '');
  return `+${digits.startsWith('372') ? digits : `372${digits}`}`;
};

const findAliases = (world: World, phoneNumbers?: (string | null)[] | null) => {
  const wanted = new Set(phoneNumbers?.map((phoneNumber) => toFullNumber(phoneNumber ?? '')));
  return customersOf(world).flatMap((customer) =>
    aliasesOf(customer)
      .filter(({ phoneNumber }) => wanted.has(phoneNumber))
      .map((alias) => ({ name: customer.name, ...alias })),
  );
};

export const recipientResolvers: Resolvers = {
  Query: {
    getAliasRecords: (_, { phoneNumbers }, { world }) =>
      findAliases(world, phoneNumbers).map(({ name, iban }) => ({
        beneficiaryName: name,
        beneficiaryAccount: { accountNumber: iban, currency: 'EUR' },
      })),

    findOwnAliases: (_, { aliasFindRequest }, { person }) =>
      person.roles.flatMap(({ customer }) =>
        aliasesOf(customer)
          .filter(({ iban }) => aliasFindRequest?.ibans?.includes(iban))
          .map(({ phoneNumber, iban }) => ({ alias: phoneNumber, iban, name: customer.name })),
      ),

    getPaymentSuggestions: (_, { phoneNumbers }, { world, customer }) => [
      ...findAliases(world, phoneNumbers).map(({ name, iban, phoneNumber }) =>
        toSuggestion({ id: phoneNumber, alias: phoneNumber, counterparty: { name, iban } }),
      ),
      ...recentRecipients(customer).map(toSuggestion),
    ],
  },
  Profile: {
    aliasAllowed: ({ customer }) => customer.kind === 'PRIVATE_PERSON' && customer.accounts.length > 0,
  },
};
