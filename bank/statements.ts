// What happened on an account or with a card, month by month or by a word.
import { type AccountArguments, accountOf } from './accounts.ts';
import type { Answers } from './graphql.ts';
import type { Booking } from './people/bookings.ts';
import type { Account, Role } from './people/types.ts';
import { amount, isoDate, isoTime } from './values.ts';

const LATEST = 10;
const DONATION = 112003;

type Ledger = Pick<Account, 'iban' | 'currency' | 'bookings'>;

const toRecord = (booking: Booking, { iban, currency }: Ledger) => {
  const { counterparty, card, charges = 0, returned, thirdParty } = booking;
  return {
    id: booking.id,
    name: null,
    type: booking.type ?? 'INHOUSEPAYMENT',
    clazz: booking.paymentClass ?? 'RLP',
    operationClass: booking.operationClass ?? null,
    contextCode: booking.contextCode ?? 'PAYMENT',
    cardPaymentSubType: card?.subType ?? null,
    valueDate: isoDate(booking.time),
    cardNumber: card?.number ?? null,
    originalTime: isoTime(booking.time),
    beneficiaryName: counterparty.name,
    beneficiaryReference: booking.reference ?? null,
    beneficiaryAgent: counterparty.bic ?? null,
    beneficiaryAgentName: counterparty.bank ?? null,
    beneficiaryAgentCountryCode: counterparty.country ?? null,
    beneficiaryAddress: counterparty.address ?? null,
    beneficiaryBankAddress: null,
    beneficiaryCountryCode: counterparty.country ?? null,
    documentNumber: null,
    description: booking.description ?? null,
    isReservation: booking.isReservation ?? false,
    terminalLocation: card?.terminal ?? null,
    total: amount(booking.cents - charges, currency),
    amount: amount(booking.cents, currency),
    charges: amount(charges, currency),
    beneficiaryAccount: counterparty.iban ? { accountNumber: counterparty.iban, currency } : null,
    remitterAccount: { accountNumber: iban, currency },
    returnReasonCode: returned?.returnReasonCode ?? null,
    revocationCode: returned?.revocationCode ?? null,
    returnTransaction: returned !== undefined,
    tppName: thirdParty?.name ?? null,
    tppId: thirdParty?.id ?? null,
    channel: null,
    channelName: null,
    walletIndicator: card?.wallet ?? null,
    intRefKind: booking.isDonation ? DONATION : null,
  };
};

const toTransaction = (booking: Booking, ledger: Ledger) => {
  const { original, conversionCharge, withheldTax, returned, isReservation } = booking;
  const record = toRecord(booking, ledger);
  return {
    ...record,
    referenceNr: `RP${booking.id}`,
    availableActions: isReservation ? [] : ['STAMPED_PAYMENT'],
    transactionRate: original?.rate ?? null,
    withheldTaxPercentage: withheldTax?.percentage ?? null,
    withheldTax: withheldTax ? amount(withheldTax.cents) : null,
    originalAmount: original ? amount(original.cents, original.currency) : record.amount,
    outlayPaidBy: booking.outlayPaidBy ?? 'UNDEFINED',
    instantPayment: booking.isInstant ?? false,
    conversionCharge: conversionCharge ? amount(conversionCharge) : null,
    failureMessage: returned?.message ?? null,
  };
};

const cardOf = ({ customer }: Role, cardNumber: string) =>
  customer.cards.find(({ number }) => number === cardNumber);

type Wanted = AccountArguments & { cardNumber?: string | null };

/** A card's statement is its part of the account; a credit or loyalty card has a ledger of its own. */
const ledgerOf = (role: Role, { cardNumber, ...reference }: Wanted): Ledger => {
  const card = cardNumber ? cardOf(role, cardNumber) : undefined;
  if (card?.credit) return card.credit;
  const account = accountOf(role, reference);
  return cardNumber
    ? { ...account, bookings: account.bookings.filter((booking) => booking.card?.number === cardNumber) }
    : account;
};

const newestFirst = ({ bookings, ...ledger }: Ledger) =>
  bookings.toSorted((a, b) => b.time - a.time).map((booking) => toRecord(booking, { bookings, ...ledger }));

const searchableText = ({ counterparty, description, reference, card, cents }: Booking) =>
  [
    counterparty.name,
    counterparty.iban,
    description,
    reference,
    card?.terminal,
    amount(Math.abs(cents)).value,
  ]
    .join('\n')
    .toLocaleLowerCase('et');

type Period = Wanted & { startDate?: string | null; endDate?: string | null };

export const statements: Answers = {
  forCustomer: {
    getLatestTransactions: (args: AccountArguments, role) =>
      newestFirst(accountOf(role, args)).slice(0, LATEST),

    getStatement: ({ startDate, endDate, ...wanted }: Period, role) => {
      const ledger = ledgerOf(role, wanted);
      const isWithin = ({ time }: Booking) =>
        isoDate(time) >= (startDate ?? '') && isoDate(time) <= (endDate ?? isoDate(time));
      return newestFirst({ ...ledger, bookings: ledger.bookings.filter(isWithin) });
    },

    search: ({ keyword, ...wanted }: Wanted & { keyword?: string | null }, role) => {
      const word = keyword?.toLocaleLowerCase('et') ?? '';
      const ledger = ledgerOf(role, wanted);
      return newestFirst({
        ...ledger,
        bookings: ledger.bookings.filter((booking) => searchableText(booking).includes(word)),
      });
    },

    getStatementTransaction: (
      args: Wanted & { payment?: { id?: string; cardNumber?: string | null } },
      role,
    ) => {
      const ledger = ledgerOf(role, { ...args, cardNumber: args.payment?.cardNumber });
      const booking = ledger.bookings.find(({ id }) => id === args.payment?.id);
      return booking ? toTransaction(booking, ledger) : null;
    },
  },
};
