// Account and card statements, by month or by keyword.

import type { Booking } from '../../people/bookings.ts';
import type { Account, Role } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import { type AccountArguments, accountOf, accountsOf, requireRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import type { Language } from '../../server/language.ts';
import { amount } from '../../server/money.ts';
import { isoDate, isoTime } from '../../server/values.ts';
import { cardOf, cardsSeenBy } from '../cards/cardAccess.ts';
import { rightOnProduct } from '../deposits/deposits.ts';

const LATEST = 10;
const DONATION = 112003;

/**
 * The part of an account that the records need. Filtered copies can stand in for the account, so a
 * card's or a period's bookings pass through the same functions.
 */
type Statement = Pick<Account, 'iban' | 'currency' | 'bookings'>;

/**
 * Charges are kept apart from the amount and join it only in the total. An outgoing booking of
 * -22940 cents with charges of 1200 totals -24140, and an incoming 10000 with charges of 300
 * totals 9700. A reservation keeps its ledger sign, which bookReservations turns round when it
 * books it.
 */
export const toStatementRecord = (booking: Booking, { iban, currency }: Statement) => {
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

/**
 * Extends the list record with what only the view of a single transaction shows. The language
 * matters just for the message of a returned payment.
 */
const toTransaction = (booking: Booking, statement: Statement, language: Language) => {
  const { original, conversionCharge, withheldTax, returned, isReservation } = booking;
  const record = toStatementRecord(booking, statement);
  // A reservation offers no stamped document, because findBooking would not find it. Without an
  // original currency the booked amount is repeated as the original one.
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
    failureMessage: returned?.message[language] ?? null,
  };
};

type Wanted = AccountArguments & { cardNumber?: string | null };

/** A saver's booking names the shop for whose payment it was made. That is the business of who may see the payment. */
export const asSeenBy = (role: Role, booking: Booking): Booking => {
  // Looks for the other side among all of the customer's accounts, including those this role can't
  // use. A counterparty outside the customer's accounts leaves the booking as it is.
  const other = role.customer.accounts.find(({ iban }) => iban === booking.counterparty.iban);
  // The description is blanked in a copy, so the ledger's booking keeps it for roles that may see
  // both accounts.
  return other && !accountsOf(role).includes(other) ? { ...booking, description: '' } : booking;
};

/** The account of one of the customer's deposits or credit lines. Each follows the right on its agreement. */
const productAccountOf = ({ world, role, customer }: Context, { accountNumber }: AccountArguments) => {
  // Finding nothing is no error: undefined lets statementOf go on to the ordinary accounts. Once a
  // product is found, the right to read it decides, and the ordinary accounts are not tried.
  const account = world.ledger.productOf(customer, accountNumber);
  if (!account) return;
  requireRight(role, rightOnProduct(customer, account), 'READ');
  return { ...account, bookings: account.bookings.map((booking) => asSeenBy(role, booking)) };
};

/** A card's statement is its part of the account, but a credit line's main card shows all of the line. */
const statementOf = (context: Context, { cardNumber, ...reference }: Wanted): Statement => {
  // Only a credit card that this context can see counts here. For a debit card or no card at all,
  // the account comes from the reference in the request.
  const isCredit = cardsSeenBy(context).some(({ number, credit }) => number === cardNumber && credit);
  // Being in the list isn't enough: this second lookup asks for the permission to view the card's
  // transactions.
  const card = isCredit ? cardOf(context, cardNumber, 'canViewTransactions') : undefined;
  // The order matters: the card's credit line goes first, then a deposit or credit line by its
  // number, and last an account that the role can use.
  const account = card?.credit ?? productAccountOf(context, reference) ?? accountOf(context.role, reference);
  // A main credit card returns the whole line. An additional credit card or a debit card is cut
  // down to bookings that carry its number, and without a card number the account is returned
  // whole.
  return cardNumber && (!card || card.isAdditional)
    ? { ...account, bookings: account.bookings.filter((booking) => booking.card?.number === cardNumber) }
    : account;
};

/**
 * The list is reversed before sorting because the sort is stable: of two bookings with the same
 * time, the one added later then comes first. Both steps make copies, so the ledger's own order is
 * untouched. Without a count everything is returned.
 */
const newestFirst = ({ bookings, ...statement }: Statement, count = bookings.length) =>
  bookings
    .toReversed()
    .toSorted((a, b) => b.time - a.time)
    .slice(0, count)
    .map((booking) => toStatementRecord(booking, { bookings, ...statement }));

/**
 * Fields are joined by line breaks so that a keyword without one can't match across the end of one
 * field and the start of the next. The amount is unsigned, so money in and money out are found by
 * the same figure. Lower case follows Estonian rules here and for the keyword, and the two must
 * agree.
 */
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

export const statementResolvers: Resolvers = {
  Query: {
    // Serves only accounts that the role reaches through accountOf; deposits, credit lines and
    // cards go through statementOf in the other queries.
    getLatestTransactions: (_, args, { role }) => newestFirst(accountOf(role, args), LATEST),

    getStatement: (_, { startDate, endDate, ...wanted }, context) => {
      const statement = statementOf(context, wanted);
      // ISO dates sort as text, and both ends are included. Without an end date the booking's day
      // is compared with itself, which leaves the period open.
      const isWithin = ({ time }: Booking) =>
        isoDate(time) >= (startDate ?? '') && isoDate(time) <= (endDate ?? isoDate(time));
      return newestFirst({ ...statement, bookings: statement.bookings.filter(isWithin) });
    },

    search: (_, { keyword, ...wanted }, context) => {
      const word = keyword?.toLocaleLowerCase('et') ?? '';
      const statement = statementOf(context, wanted);
      const bookings = statement.bookings.filter((booking) => searchableText(booking).includes(word));
      return newestFirst({ ...statement, bookings });
    },

    // The id is looked up within the statement that the request may see, so a booking of another
    // account, or of another card when a card number is given, yields null.
    getStatementTransaction: (_, { payment, ...reference }, context) => {
      const statement = statementOf(context, { ...reference, cardNumber: payment?.cardNumber });
      const booking = statement.bookings.find(({ id }) => id === payment?.id);
      return booking ? toTransaction(booking, statement, context.person.language) : null;
    },
  },
};
