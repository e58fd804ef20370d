// Each screen of details shows what stands in the bank's record: every value beside its own label. Each choice offers all
// that there is, once and in order, and ticks what holds.
import { toLimitRanges, toUsageLimits } from '@bank/features/cards/cardLimits';
import { allCards, type CardKind, cardsOf } from '@bank/features/cards/cards';
import { creditTermsOf } from '@bank/features/cards/creditLine';
import { repaymentOf } from '@bank/features/credit_cards/loyalty';
import { depositsOf, State, Type } from '@bank/features/deposits/deposits';
import { accruedInterest, totalInterest } from '@bank/features/deposits/interest';
import { creditOf } from '@bank/features/lending/cases';
import { type Contract, EURIBOR, leasesOf, loansOf, paymentDate } from '@bank/features/lending/loans';
import { order, ordersAt, ordersOf } from '@bank/features/payments/orders';
import { recentPayments } from '@bank/features/payments/recipients';
import { savedPaymentsOf } from '@bank/features/payments/savedPayments';
import { authoritiesOf } from '@bank/features/rights/authorities';
import { HENDRIK } from '@bank/features/rights/seed';
import { billsOf, eBillAgreementsOf, SELECTED } from '@bank/features/standing/eBills';
import { addStandingOrder, standingOrdersOf } from '@bank/features/standing/standingOrders';
import { balanceOf } from '@bank/people/bookings';
import type { Account, Customer } from '@bank/people/types';
import { addMonths } from '@bank/server/days';
import { formatMoney } from '@bank/server/money';
import { DAY, isoDate } from '@bank/server/values';
import type { World } from '@bank/server/world';
import { expect, test } from 'vitest';
import { navigate, openApp, press, until } from './app';
import { openedAs } from './changes/change';
import { content, contentInFront, findControls, findFields } from './page';

const HARBOUR = 'Emajõe Sadam AS';
const WEAVERS = 'Kaasik ja Pojad OÜ';

/**
 * One stop of a test: where to go, what to press there, and what must then be read. `facts` are
 * looked up one by one anywhere on the page, while `choices` must equal everything in front, in
 * order.
 */
type Screen = {
  open: Parameters<typeof navigate>;
  /** What is pressed there. */
  presses?: (string | RegExp)[];
  /** Each label or arrow with what follows it, or with what its field holds. */
  facts?: string[][];
  /** All that stands in front: the dialog that the last press has opened. */
  choices?: string[];
};

/**
 * Finds the first item that is defined and meets the condition. It throws when there is none, so a
 * record missing from the bank stops the test here and doesn't end up as "undefined" in an
 * expected text. With a single item in a list, as in `the([card.credit])`, it serves to rule out
 * undefined.
 */
const the = <Item>(items: Iterable<Item | undefined>, isMeant: (item: Item) => unknown = () => true) => {
  const found = [...items].find((item) => item !== undefined && isMeant(item));
  if (found === undefined) throw new Error('The bank lacks a record');
  return found;
};

/**
 * Goes through the roles of all people, since the customers are reached by them. Several people
 * may have a role for the same customer; the first one found is enough.
 */
const customerNamed = (world: World, name: string) =>
  the(
    world.people.flatMap(({ roles }) => roles.map(({ customer }) => customer)),
    (other) => other.name === name,
  );

/**
 * Takes whole cents. Non-breaking spaces become ordinary ones, so the expected texts can be
 * written and cut with plain spaces.
 */
const money = (cents = 0, currency = 'EUR') => formatMoney(cents, currency).replaceAll('\u00a0', ' ');
/**
 * The sign is set by hand before the absolute amount, and the currency is cut off: -321 gives
 * "-3,21". Zero counts as positive. It also serves for dollars, because the amount is formatted as
 * euros before " EUR" is removed.
 */
const signed = (cents: number) => `${cents < 0 ? '-' : '+'}${money(Math.abs(cents)).replace(' EUR', '')}`;
/** As a field has it. */
const typed = (cents: number) => money(cents).replace(' EUR', '');
/**
 * Turns "2026-03-22" into "22.03.2026". A missing date gives an empty text.
 */
const day = (date = '') => date.split('-').reverse().join('.');
const dayOf = (time: number) => day(isoDate(time));
/**
 * Takes the rate in percent and writes it the Estonian way, with a comma and at least two
 * decimals: 18.5 becomes "18,50%". A third decimal is kept if there is one.
 */
const percent = (rate: number) => `${rate.toLocaleString('et', { minimumFractionDigits: 2 })}%`;
/**
 * The bank gives limits as texts in euros, and `money` wants cents. Rounding is needed because
 * 19.99 * 100 is slightly less than 1999 in floating point.
 */
const available = (amount?: { value: string }) =>
  `Available ${money(Math.round(Number(amount?.value) * 100))}`;

/**
 * Returns a copy of the booking together with the route to its details and its day as the page
 * writes it. A later change to the bank's record wouldn't show in this copy.
 */
const booking = (account: Account, isMeant: (item: Account['bookings'][number]) => unknown) => {
  const { iban: accountNumber, currency } = account;
  // The id found here goes into the route, so the screen and the expected texts speak of the same
  // booking.
  const found = the(account.bookings, isMeant);
  const open: Screen['open'] = [
    'AccountStatementDetails',
    { transactionId: found.id, accountNumber, currency },
  ];
  return { ...found, open, date: dayOf(found.time) };
};

/** As a list to choose from has it. */
const choiceOf = (account: Account) => [
  account.name,
  `${account.iban} ${money(balanceOf(account).usable, account.currency)}`,
];

/**
 * Makes a reservation of its own, then picks one booking of each sort: a reservation, money
 * received, an exchange, a bill and a purchase by card. Their records supply the expected texts.
 */
const accountAndBookings = ({ cast: { kadri }, ledger }: World): Screen[] => {
  const { customer, accounts } = kadri;
  const { everyday, dollars } = accounts;
  const payee = { name: 'Suvila', iban: 'EE029200000030220871' };
  // Reserved before any text is built, so that the statement has a fresh outgoing entry for a
  // known payee and amount, 3,21 EUR.
  ledger.reserve({ from: everyday, cents: 321, counterparty: payee, description: 'Vesi' });
  const held = booking(everyday, ({ cents, isReservation }) => isReservation && cents === 321);
  // Searched from the end, because `onPage` reads what follows the first "↙" on the statement, and
  // this has to be the same booking.
  const received = the(
    everyday.bookings.toReversed(),
    ({ cents, isReservation }) => cents > 0 && !isReservation,
  );
  // Whatever has an `original` amount was exchanged. The details show that amount and its rate
  // beside the dollars booked.
  const exchange = booking(dollars, ({ original }) => original);
  const bill = booking(everyday, ({ paymentClass }) => paymentClass === 'EBILL');
  const purchase = booking(everyday, ({ card }) => card);
  // The second option, so a screen that shows the first one whatever is pressed would be caught.
  const option = the(customer.options.slice(1));
  // From euros as a text to cents, as `typed` needs them.
  const worthOf = ({ unitValueTotal }: typeof option) => Number(unitValueTotal.value) * 100;
  // The overview shows the worth of the options together, so this adds up all of them and not just
  // the one that is opened.
  const worth = customer.options.reduce((sum, one) => sum + worthOf(one), 0);
  return [
    {
      open: ['AccountDetails'],
      facts: [
        ['Account name', everyday.name],
        ['Account number', everyday.iban],
        ['Currency', everyday.currency],
        ['Linked phone number', `${customer.phoneNumber} ${everyday.iban}`],
      ],
    },
    {
      open: ['Statement', { isAccountStatement: true }],
      facts: [
        ['↗', payee.name, 'Reserved', signed(-held.cents), 'EUR'],
        ['↙', received.counterparty.name, 'yesterday', signed(received.cents), 'EUR'],
      ],
    },
    {
      open: ['Statement', { isAccountStatement: true }],
      presses: [new RegExp(`^${everyday.name}`)],
      choices: ['Select account', '✓', ...customer.accounts.flatMap(choiceOf)],
    },
    {
      open: exchange.open,
      facts: [
        ['USD', signed(exchange.cents), dollars.name, '↙'],
        ['Amount in original currency', money(exchange.original?.cents)],
        ['Payment date', exchange.date],
        ['Beneficiary', customer.name],
        ['Exchange rate', `${exchange.original?.rate}`],
      ],
    },
    {
      open: bill.open,
      facts: [
        ['Beneficiary', bill.counterparty.name, `${bill.counterparty.iban} ${bill.counterparty.bank}`],
        ['EUR', signed(bill.cents), everyday.name],
        ['Payment date', bill.date],
        ['Payer', customer.name],
        ['Description', `${bill.description}`],
        ['Reference number', `${bill.reference}`],
        ['Bank reference', `RP${bill.id}`],
      ],
    },
    {
      open: purchase.open,
      facts: [
        ['Beneficiary', `${purchase.card?.terminal}`, 'Ruvo debit card (*4417)'],
        ['EUR', signed(purchase.cents), everyday.name, '↗'],
        ['Paid by card', expect.stringContaining(purchase.date)],
        ['Bank reference', `RP${purchase.id}`],
      ],
    },
    {
      open: held.open,
      facts: [
        ['Beneficiary', payee.name, payee.iban],
        ['EUR', signed(-held.cents), everyday.name],
        ['Reserved', held.date],
        ['Description', 'Vesi'],
      ],
    },
    { open: ['overviewTab'], facts: [['Options', typed(worth), 'EUR TOTAL']] },
    {
      open: ['OptionsSelectView'],
      presses: [typed(worthOf(option))],
      facts: [
        ['Number of options', `${option.optionCount} PCS`],
        ['Option value', '1,850 EUR/PCS'],
        ['Strike price', '1,350 EUR/PCS'],
        ['Deadline', day(option.deadlineDate)],
        ['Date of issue', day(option.issuanceDate)],
        ['Date as at', day(option.publishDate)],
      ],
    },
  ];
};

/**
 * Shared by the loan and the lease. `rate` is the margin alone, so the interest rate shown is the
 * margin plus Euribor. The coming payment counts as month 0, which is why a contract with 12
 * months left ends at month 11.
 */
const contractFacts = ({ now }: World, contract: Contract) => [
  [`Next payment ${day(paymentDate(now()))}`, money(contract.monthlyPayment)],
  ['Interest rate', `${percent(contract.rate + EURIBOR)} per annum`],
  ['Euribor', percent(EURIBOR)],
  ['Margin', percent(contract.rate)],
  ['Term of agreement', day(paymentDate(now(), contract.monthsLeft - 1))],
];

const loansAndDeposit = (world: World): Screen[] => {
  const { customer } = world.cast.kadri;
  // The first loan and the first lease will do. The two open the same screen, but by different
  // parameters: the loan's number gets the prefix "L-", and the lease also needs a schedule.
  const loan = the(loansOf(customer));
  const lease = the(leasesOf(customer));
  // Deposits are chosen by type, as the term deposit and the flexible one have different screens.
  // The term deposit's `rate` is in hundredths of a percent, so 325 would be shown as "3,25%".
  const deposit = the(depositsOf(customer), ({ type }) => type === Type.TERM);
  const flexible = the(depositsOf(customer), ({ type }) => type === Type.SAVINGS);
  // The last entry on the flexible deposit's account. The screen is expected to list it as
  // today's, with the arrow for incoming money.
  const interest = the(flexible.account.bookings.toReversed());
  return [
    {
      open: ['LoanDetails', { loanId: `L-${loan.number}`, loanSubType: loan.subType }],
      facts: [
        ...contractFacts(world, loan),
        ['Loan amount', money(loan.limit)],
        ['Next interest rate change', day(paymentDate(world.now(), 3))],
      ],
    },
    {
      open: ['LoanDetails', { loanId: lease.number, loanSubType: 0, scheduleNo: '1', scheduleVersion: '2' }],
      facts: [
        ...contractFacts(world, lease),
        ['Lease amount', money(lease.limit)],
        ['Leased asset', `${lease.asset} ${lease.registration}`],
        ['Next interest rate change', day(paymentDate(world.now(), 2))],
      ],
    },
    {
      open: ['DepositDetailsView', { agreementId: deposit.id }],
      facts: [
        ['Deposit amount', money(deposit.cents)],
        ['Interest rate', percent(deposit.rate / 100)],
        ['Interest for the whole period', money(totalInterest(deposit))],
        ['Amount on the expiry date', money(deposit.cents + totalInterest(deposit))],
        ['Accrued interest', money(accruedInterest(deposit, isoDate(world.now())))],
        ['Start date', day(deposit.startDate)],
        ['End date', day(deposit.endDate)],
        ['Linked current account', deposit.principalAccount.iban],
        ['Deposit name', deposit.name],
      ],
    },
    {
      open: ['DepositTransactions', { id: flexible.id }],
      facts: [['↙', `${interest.description}`, 'today', signed(interest.cents), 'EUR']],
    },
  ];
};

/**
 * The first card of the kind, in the order in which the bank lists them.
 */
const cardOf = (customer: Customer, kind: CardKind) => the(cardsOf(customer), (card) => card.kind === kind);

/** A card with its credit line, and the line's terms. */
const creditCardOf = (customer: Customer, kind: CardKind) => {
  const card = cardOf(customer, kind);
  // Throws for a card without a credit line, and spares the callers a check for undefined.
  const line = the([card.credit]);
  // A credit account in use has a negative balance, so the sign is turned: a balance of -5000
  // means 50,00 EUR used.
  return { card, line, terms: creditTermsOf(line), used: -balanceOf(line).balance };
};

/**
 * First changes the bank's records so that values which might be confused differ, then derives the
 * expected texts from them. A change made after its text was built would leave the two apart.
 */
const cards = (world: World): Screen[] => {
  const { customer, accounts } = world.cast.kadri;
  const debit = cardOf(customer, 'DEBIT');
  const credit = creditCardOf(customer, 'CREDIT');
  const loyalty = creditCardOf(customer, 'OV');
  // Otherwise the next repayment would equal the used credit, and nobody would notice if they were mixed up.
  Object.assign(credit.terms, { debt: 1000, interestAccrued: 123 });
  // The rate is a text here, as the terms hold it. `percent` makes "18,50%" of it for the loyalty
  // card's screen.
  Object.assign(loyalty.terms, { interestRate: '18.50' });
  // The latest purchase by card on the credit line. Its terminal is both what is pressed on the
  // statement and the beneficiary expected in the details.
  const purchase = the(credit.line.bookings.toReversed(), ({ card }) => card);
  // What is still left of the limits at the bank's present time, as the bank itself works it out.
  // The screens show it beside the limits that are set.
  const left = toUsageLimits(debit, world.now());
  // For these two limits the amount itself is read from the usage, and not from `debit.limits` as
  // for the others. The value is in euros, hence the factor 100.
  const inShops = (name: 'dailyCashInLimit' | 'monthlyCashInLimit') => money(Number(left[name].value) * 100);
  const creditLeft = toUsageLimits(credit.card, world.now());
  // Either campaign may be missing. The `?.` and `?? 0` below satisfy the types, but the expected
  // texts make sense only while the card has both.
  const { interestCampaign, feeCampaign } = credit.terms;
  const { contactlessLimitMin, contactlessLimitMax } = toLimitRanges(debit);
  // The two ends of the range in the form that the hint under the field uses, joined there by
  // "to".
  const bounds = [contactlessLimitMin, contactlessLimitMax].map(({ value }) => typed(Number(value) * 100));
  // Otherwise it would equal the highest one.
  debit.limits.contactless = 2500;
  return [
    {
      open: ['cardsTab', { cardNumber: debit.number }],
      facts: [
        ['Card user', customer.name.toUpperCase()],
        ['Valid thru', dayOf(debit.expiresAt)],
      ],
    },
    {
      open: ['CardLimitsReadonly', { cardNumber: debit.number }],
      facts: [
        ['Agreement holder', customer.name],
        ['Daily payment limit', money(debit.limits.dailyPayment), available(left.availableDailyPmntLimit)],
        ['Daily cash limit', money(debit.limits.dailyCash), available(left.availableDailyCashOutLimit)],
        ['Total monthly limit', money(debit.limits.monthly), available(left.availableMonthlyLimit)],
        ['Daily limit', inShops('dailyCashInLimit'), available(left.availableDailyCashInLimit)],
        ['Monthly limit', inShops('monthlyCashInLimit'), available(left.availableMonthlyCashInLimit)],
      ],
    },
    {
      open: ['CardLimits', { cardNumber: debit.number }],
      presses: [/^The amount of one payment/],
      choices: [
        'Contactless payment amount',
        'Set the maximum amount of one contactless payment.',
        'Contactless payment amount',
        'EUR',
        `Must be from ${bounds.join(' to ')} euros.`,
        'Save',
      ],
    },
    {
      open: ['CardLimitsReadonly', { cardNumber: credit.card.number }],
      facts: [
        [
          'Card’s monthly limit',
          money(credit.card.limits.monthly),
          available(creditLeft.availableMonthlyLimit),
        ],
        [
          'Cash monthly limit',
          money(credit.card.limits.monthlyCash),
          available(creditLeft.availableMonthlyCashOutLimit),
        ],
      ],
    },
    {
      open: ['CardLimits', { cardNumber: credit.card.number }],
      facts: [
        [available(creditLeft.availableMonthlyLimit)],
        [available(creditLeft.availableMonthlyCashOutLimit)],
      ],
    },
    {
      open: ['CardSettings', { cardNumber: credit.card.number }],
      facts: [['Credit account', credit.line.iban]],
    },
    {
      open: ['Statement', { isAccountStatement: false, cardNumber: credit.card.number }],
      presses: [`${purchase.card?.terminal}`],
      facts: [
        ['Beneficiary', `${purchase.card?.terminal}`],
        ['EUR', signed(purchase.cents)],
      ],
    },
    {
      open: ['CreditCardCreditSettings', { cardNumber: credit.card.number }],
      facts: [
        [
          `Next principal payment ${day(addMonths(isoDate(world.now()), 1, credit.terms.repaymentDay))}`,
          money(credit.used - credit.terms.debt),
        ],
        ['Total credit used', money(credit.used)],
        ['Interest accrued to date', money(credit.terms.interestAccrued)],
        ['Taken from account', accounts.everyday.name],
        [
          'on used credit per year',
          percent(Number(interestCampaign?.rate)),
          percent(Number(credit.terms.interestRate)),
        ],
        ['Interest-free period', `up to ${credit.terms.interestFreeDays} days`],
        [`valid until ${dayOf(feeCampaign?.to ?? 0)}`, money(feeCampaign?.cents ?? 0)],
      ],
    },
    {
      open: ['OVCardCreditSettings', { cardNumber: loyalty.card.number }],
      facts: [
        ['Credit limit', money(loyalty.line.overdraft)],
        ['Monthly repayment', money((loyalty.line.overdraft * repaymentOf(loyalty.line).percentage) / 100)],
        ['Repayment day', `${loyalty.terms.repaymentDay}`],
        ['on used credit per year', percent(Number(loyalty.terms.interestRate))],
        ['Interest-free period', `up to ${loyalty.terms.interestFreeDays} days`],
      ],
    },
    {
      open: ['OVCardCreditSettings', { cardNumber: loyalty.card.number }],
      presses: ['Repayment day'],
      choices: [
        'Repayment day',
        'On what date should the payment be made?',
        ...['5.', '10.', '✓', '15.', '20.', '25.'],
        'The new repayment day will apply from the next month.',
      ],
    },
    {
      open: ['OVCardCreditSettings', { cardNumber: loyalty.card.number }],
      presses: [/^Monthly repayment/],
      choices: [
        'Repayments',
        'How big should be your default monthly repayment?',
        ...['30,00', '✓', '60,00', '90,00', '150,00', '300,00', '600,00'],
      ],
    },
    {
      open: ['CreditCardCreditSettings', { cardNumber: credit.card.number }],
      presses: ['Repayment settings'],
      choices: [
        'Repayments',
        'Set monthly repayment method',
        ...['Flexible repayments', 'I will make repayments myself.'],
        'Fixed payment',
        ...['✓', 'The whole amount used in the previous month'],
        'Each month, I automatically repay all the credit used in the previous month.',
        'Confirm',
      ],
    },
    {
      open: ['CreditCardCreditSettings', { cardNumber: credit.card.number }],
      presses: ['Add money'],
      facts: [[`Available funds ${money(balanceOf(accounts.everyday).usable)}`]],
    },
    {
      open: ['CreditCardCreditSettings', { cardNumber: credit.card.number }],
      presses: ['From card to account'],
      facts: [[`Available funds ${money(balanceOf(credit.line).usable)}`]],
    },
  ];
};

/**
 * The second screen presses nothing but "Next", which is the last thing shown by the first one. It
 * goes on with the order begun there, so the two have to stay in this sequence.
 */
const cardOrder = ({ cast: { kadri } }: World): Screen[] => [
  {
    open: ['cardsTab', { cardNumber: cardOf(kadri.customer, 'OV').number }],
    presses: ['Request a new card', 'For myself'],
    choices: [
      'Request card',
      // Under each slider stands the end that it is near.
      ...['Daily purchase limit (EUR)', '0,00 EUR'],
      ...['Daily cash limit (EUR)', '200,00 EUR'],
      'Next',
    ],
  },
  {
    open: ['cardsTab', { cardNumber: cardOf(kadri.customer, 'OV').number }],
    presses: ['Next'],
    choices: [
      ...['Request card', 'To which address do we send your new card?'],
      ...['Contact address', 'Change', kadri.customer.address.place, expect.stringContaining('10412')],
      expect.stringMatching(/^Please note!/),
      ...['Card', 'Orvandi Pluss', 'Card user', kadri.customer.name],
      ...['Daily purchase limit (EUR)', '200', 'Daily cash limit (EUR)', '200'],
      'Confirm order',
    ],
  },
];

/**
 * Covers bills, coming payments and standing orders. Some records are filled in first, because a
 * label without a value would prove nothing. Four of the screens then start from the same form for
 * a new order, each after picking the same recipient.
 */
const standing = (world: World): Screen[] => {
  const { person, customer, accounts } = world.cast.kadri;
  // An entry is a pair: the bill itself, and a record with the days on which it was received and
  // falls due.
  const [bill, record] = the(billsOf(customer));
  // Of the orders that wait for their day, one that a standing order has produced, as the
  // payment's screen is reached through it.
  const payment = the(ordersAt(customer, 'awaiting'), ({ kind }) => kind === 'STANDING_ORDER');
  // An agreement with an end is needed, since "Term of agreement" is among the facts expected.
  const agreement = the(standingOrdersOf(customer), ({ terms }) => terms.endDate);
  // Given a reference number here, so that this label too has a value to be compared.
  agreement.terms.reference = '1234561';
  // The form is to take over the reference number of an earlier payment, so one that has a
  // reference is chosen. Its `cents` are negative, being money paid out, and are turned for the
  // "Amount" field.
  const paid = the(recentPayments(the(person.roles)), ({ reference }) => reference);
  // Whoever picks it as a recipient pays from the current account.
  const saved = the(savedPaymentsOf(customer));
  // The saved payment now names the savings account, yet the facts expect the current one. A form
  // that took over the payer from the saved payment would fail.
  saved.remitterAccount.accountNumber = accounts.rainyDay.iban;
  // Used by four screens. The recipient is pressed first in each of them, and the further presses
  // open one of the form's choices.
  const newOrder: Screen['open'] = ['LastPayments', { newRecurringAgreement: true }];
  return [
    {
      open: ['LastPayments', {}],
      presses: [new RegExp(saved.name)],
      facts: [[accounts.everyday.name, '(EUR)']],
    },
    {
      open: ['EBillPaymentDetails', { id: bill.id }],
      facts: [
        ['Invoice receipt date', day(record.receivedOn)],
        ['Due date of invoice', day(record.dueOn)],
        ['Invoice submitted by', bill.beneficiaryName],
        ['Beneficiary’s account', bill.beneficiaryIban],
        ['Amount', money(bill.cents)],
        ['Description', bill.description],
        ['Reference number', bill.reference],
      ],
    },
    {
      open: ['AutomatedPaymentDetails', { id: openedAs(payment) }],
      facts: [
        ['Beneficiary', payment.beneficiaryName],
        ['EUR', money(payment.cents).replace(' EUR', ''), accounts.everyday.name],
        ['Payment date', dayOf(payment.dueAt)],
        ['Payer', customer.name],
        ['Description', payment.description],
      ],
    },
    {
      open: ['RecurringPaymentAgreementDetails', { agreementId: agreement.id }],
      facts: [
        ['Agreement No', agreement.number],
        ['Beneficiary', agreement.terms.beneficiaryName],
        ['Beneficiary’s account', agreement.terms.beneficiaryIban],
        ['Payer’s account', agreement.terms.account.name],
        ['Frequency', 'Every month'],
        ['First payment', day(agreement.terms.startDate)],
        ['Term of agreement', day(agreement.terms.endDate)],
        ['Amount', typed(agreement.terms.cents)],
        ['Description', agreement.terms.description],
        ['Reference number', agreement.terms.reference],
        ['Short name of standing order', agreement.name],
      ],
    },
    {
      open: newOrder,
      presses: [paid.counterparty.name, 'Frequency'],
      choices: ['Frequency', 'Every day', 'Every week', '✓', 'Every month', 'Every quarter'],
    },
    {
      open: newOrder,
      presses: [paid.counterparty.name, 'Payer’s account'],
      choices: ['Select account', '✓', ...[accounts.everyday, accounts.rainyDay].flatMap(choiceOf)],
    },
    {
      open: newOrder,
      presses: [paid.counterparty.name, 'The sum of payments'],
      choices: [
        'The sum of payments',
        '✓',
        'Fixed amount',
        'Whole account balance',
        'Account balance exceeding the set sum',
      ],
    },
    {
      open: newOrder,
      presses: [paid.counterparty.name],
      facts: [
        ['Beneficiary', paid.counterparty.name],
        ['Beneficiary’s account', `${paid.counterparty.iban}`],
        ['Payer’s account', accounts.everyday.name],
        ['Amount', typed(-paid.cents)],
        ['Description', paid.description ?? ''],
        ['Reference number', `${paid.reference}`],
        ['First payment', 'Tomorrow'],
      ],
    },
  ];
};

/** To somebody who may not change an agreement, its screen lists what the form's fields would show. */
const viewedAgreements = (world: World): Screen[] => {
  // The records are the company's own, and the test opens the application with its profile, so the
  // screens appear as they do to someone who may only view.
  const { harbour } = world.cast.rein.companies;
  const order = the(standingOrdersOf(harbour));
  // Only an agreement with a selected day has a `paymentDay` to show, as in "day 15" for 15.
  const agreement = the(eBillAgreementsOf(harbour), ({ terms }) => terms.dayType === SELECTED);
  // An end is set here for the "Term of agreement" line to show. `day` is applied to the same
  // field below, so the text follows if the date is changed.
  agreement.endDate = '2027-02-28';
  const { seller, serviceId, account, paymentDay, limit } = agreement.terms;
  // The part of the route that comes from the agreement. The seller's `scId` is added where the
  // screen is opened.
  const reference = { agreementId: agreement.id, agreementNumber: agreement.number, serviceId };
  // The company's debit card is opened for its linked account, which is expected with the
  // company's name after the account's own.
  const card = cardOf(harbour, 'DEBIT');
  return [
    {
      open: ['CardSettings', { cardNumber: card.number }],
      facts: [['Account linked to card', `${the([card.account]).name} ${harbour.name}`]],
    },
    {
      open: ['RecurringPaymentAgreementDetails', { agreementId: order.id }],
      facts: [
        ['Frequency', 'Every year'],
        ['First payment', day(order.terms.startDate)],
        ['Description', order.terms.description],
        ['Amount', 'Whole account balance'],
      ],
    },
    {
      open: ['EBillAgreementDetails', { ...reference, scId: seller.scId }],
      facts: [
        ['E-Invoice submitted by', seller.name],
        ['Reference number', serviceId],
        ['Payer’s account', account.name],
        ['E-Invoice name', agreement.name],
        ['Payment day', `day ${paymentDay}`],
        ['Payment limit', money(limit)],
        ['Term of agreement', day(agreement.endDate)],
      ],
    },
  ];
};

/**
 * Sets the rights and the spending of one authorised person, then expects the overview to show
 * both. The rights and limits are read in the language of the page, such as "View" for READ.
 */
const authority = (world: World): Screen[] => {
  const { weavers } = world.cast.rein.companies;
  // Due for an update, the company's data would have to be confirmed first.
  weavers.clientData = undefined;
  // The holder is told apart by personal code. `role` is kept as well, because the payments below
  // have to be confirmed by this very person to count against the limits.
  const { holder, role, terms } = the(
    authoritiesOf(world, weavers),
    (other) => other.holder.personalCode === HENDRIK,
  );
  // Puts a finished payment straight among the company's orders, due and confirmed at the given
  // time. It doesn't go through the ledger, so no account balance has to cover it. `isJoint` tells
  // a payment confirmed by two from one confirmed alone.
  const spend = (cents: number, at: number, isJoint: boolean) => {
    const payment = {
      id: `${cents}`,
      account: the(weavers.accounts),
      cents,
      dueAt: at,
      stage: 'done',
    } as const;
    // The beneficiary's account and the description stay empty, since this screen shows neither.
    const beneficiary = { beneficiaryName: 'Pilveruum OÜ', beneficiaryIban: '', description: '' };
    ordersOf(weavers).push(order({ ...payment, ...beneficiary, confirmed: { by: role, at, isJoint } }, at));
  };
  // Three neighbouring rights get three different levels, so the page has to read "View", "No
  // rights" and "Modify". Labels that had swapped their values would be noticed. The other rights
  // stay as the bank has them.
  terms.rights = {
    ...terms.rights,
    depositAgreementRight: 'READ',
    regularPaymentRight: 'NO_PERMISSION',
    debitCardRight: 'WRITE',
  };
  const now = world.now();
  // Each amount is double the one before, so any sum tells which payments went into it. Alone, 100
  // counts for the day and 100 + 200 = 300 for the month; jointly it is 400 and 400 + 800 = 1200.
  // For this, yesterday has to count towards the present month.
  spend(100, now, false);
  spend(200, now - DAY, false);
  spend(400, now, true);
  spend(800, now - DAY, true);
  // Gives the limit and what is left of it, the two texts that follow the label: 100,000 cents
  // with 300 spent leave 997,00 EUR.
  const limit = (cents: number, spent: number) => [money(cents), `Available ${money(cents - spent)}`];
  return [
    {
      open: ['LimitsAndRightsOverview'],
      presses: [`${holder.firstName} ${holder.lastName}`, 'All accounts'],
      facts: [
        ['User role', 'Authorised person'],
        ['Personal identification code', holder.personalCode],
        ['Valid from', day(terms.from)],
        ['Valid thru', day(terms.until ?? '')],
        ['Deposit agreements', 'View'],
        ['E-invoice standing order agreements', 'Modify'],
        ['Standing order agreements', 'No rights'],
        ['Credit agreements', 'View'],
        ['Debit card agreements', 'Modify'],
        ['Client data', 'No rights'],
        ['Account statement from the office', 'Yes'],
        ['Daily limit', ...limit(terms.limits.adaily, 100)],
        ['Monthly limit', ...limit(terms.limits.amonthly, 300)],
        ['Daily limit for two together (A+A)', ...limit(terms.limits.aadaily, 400)],
        ['Monthly limit for two together (A+A)', ...limit(terms.limits.aamonthly, 1200)],
      ],
    },
    {
      open: ['LimitsAndRightsOverview'],
      presses: ['Modify', 'User'],
      facts: [
        ['First name', holder.firstName],
        ['Last name', holder.lastName],
      ],
    },
  ];
};

const childDeposit = (world: World): Screen[] => {
  // The child is a customer of the bank too, so the deposit is found under the child's name and
  // not under the parent's.
  const { id, account } = the(depositsOf(customerNamed(world, 'Mia Saar')));
  // Both screens start here. The second one goes on to the request for money, which has to name
  // the account of this same deposit.
  const open: Screen['open'] = ['ChildDepositDetailsView', { id }];
  return [
    { open, facts: [['Amount today', money(balanceOf(account).balance)]] },
    { open, presses: ['Ask for money'], facts: [['Beneficiary’s account', account.iban]] },
  ];
};

const deposits = (world: World): Screen[] => {
  const customer = customerNamed(world, 'Helmi Saar');
  const account = the(customer.accounts);
  // Reserved before the expected text is made, so the funds named in the form have to take these
  // 3,00 EUR into account.
  world.ledger.reserve({ from: account, cents: 300 });
  // A deposit that hasn't started yet: its screen has to give the start day as the day of
  // activation.
  const pending = the(depositsOf(customer), ({ state }) => state === State.PENDING);
  return [
    {
      open: ['DepositDetailsView', { agreementId: pending.id }],
      facts: [['Deposit being activated', day(pending.startDate)]],
    },
    {
      open: ['CreateDepositForm', { terms: { amount: 1000, months: 12, frequency: 'L', code: '' } }],
      facts: [
        [
          'Linked current account',
          account.name,
          `${account.iban} Available funds ${money(balanceOf(account).usable)}`,
        ],
      ],
    },
  ];
};

const extraCard = (world: World): Screen[] => {
  // Searched among all cards by the name on the card, because the agreement belongs to someone
  // else. The page has to name that owner, not the person who is signed in.
  const card = the(allCards(world), ({ kind, holderName }) => kind === 'OV' && holderName === 'Joosep Ilves');
  // Here the limits expected are those still available to the card, not the ones set in its
  // agreement.
  const left = toUsageLimits(card, world.now());
  return [
    {
      open: ['cardsTab', { cardNumber: card.number }],
      presses: ['Limits'],
      facts: [
        ['Agreement holder', card.owner.name],
        ['Daily payment limit', money(Number(left.availableDailyPmntLimit?.value) * 100)],
        ['Daily cash limit', money(Number(left.availableDailyCashOutLimit?.value) * 100)],
      ],
    },
  ];
};

/**
 * Follows one saver through six screens. Its `cents` are the goal, while the money saved so far is
 * the balance of the deposit's account; the two are easily confused, and several screens show
 * both.
 */
const saver = (world: World): Screen[] => {
  const customer = customerNamed(world, 'Maret Ilves');
  const deposit = the(depositsOf(customer), ({ type }) => type === Type.SAVER);
  const { id, name, cents, principalAccount } = deposit;
  const saved = money(balanceOf(deposit.account).balance);
  // Money taken out is booked as a negative amount. The list of outgoings shows it without a sign,
  // so it is turned before `typed` formats it.
  const withdrawal = the(deposit.account.bookings, (booking) => booking.cents < 0);
  const elsewhere = {
    beneficiaryName: 'Suvila',
    beneficiaryIban: 'EE029200000030220871',
    description: 'Vesi',
  };
  // A month from the bank's today, so that the order isn't due at once and no payment of it
  // disturbs the balances.
  const startDate = addMonths(isoDate(world.now()), 1);
  // A second standing order from the same account, to somebody else and for 9,99 EUR. The overview
  // still has to show the saver's own "25,00 EUR / Every month", so a screen that took any order
  // of the account would be caught.
  addStandingOrder(world, customer, { account: principalAccount, cents: 999, startDate, ...elsewhere });
  return [
    { open: ['moreTab'], facts: [[name, saved, `Goal ${money(cents)}`]] },
    {
      open: ['DigitalSaverPaymentForm', { id, type: 'OUT' }],
      facts: [[`Available funds ${saved}`], ['To account', principalAccount.iban]],
    },
    {
      open: ['DigitalSaverOverview', { agreementId: id }],
      facts: [
        [name, `Goal ${money(cents)}`],
        ['Saved', saved.replace(' EUR', '')],
        ['Standing order', '25,00 EUR / Every month'],
      ],
    },
    {
      open: ['DigitalSaverTransactionsDetails', { id }],
      presses: [/^Outgoings/, 'Show earlier'],
      facts: [['↗', withdrawal.counterparty.name, dayOf(withdrawal.time), typed(-withdrawal.cents), 'EUR']],
    },
    {
      open: ['DigitalSaverSettingsView', { id }],
      facts: [
        ['The name of the Coinvale', name],
        ['Goal', money(cents)],
        ['Linked account', principalAccount.name, principalAccount.iban],
        ['Interest rate', `${percent(deposit.rate / 100)} per annum`],
        ['Interest to receive', money(accruedInterest(deposit, isoDate(world.now())))],
      ],
    },
  ];
};

/**
 * Rewrites the customer's current offer and expects the three steps of the screen to follow it:
 * the offer, its confirmation and the choice of account.
 */
const offer = (world: World): Screen[] => {
  const customer = customerNamed(world, 'Maarika Oru');
  // Not the first account, which a form might fall back on without looking at the offer.
  const account = the(customer.accounts.slice(1));
  // Money comes in before the balance is read, so the list of accounts has to show an up-to-date
  // amount.
  world.ledger.receive({ to: account, from: { name: 'Marko Kivisild' }, cents: 777 });
  const { current } = creditOf(customer);
  // In cents: a limit of 1800 EUR, repaid at 120 EUR a month. The fixed method is what makes the
  // page add the monthly amount to "Fixed payment".
  const terms = { limit: 180_000, repaymentMethod: 'FIXED_MONTHLY_PAYMENTS', monthlyPayment: 12_000 };
  // Changes the bank's own record in place, so the application receives these terms. Were there no
  // current offer, the values would go into an object that nobody reads, and the page wouldn't
  // match.
  Object.assign(current ?? {}, { account, terms });
  return [
    {
      open: ['CCOfferView'],
      facts: [
        [`The offer is valid until ${dayOf(current?.validTo ?? 0)}.`],
        ['Select repayment method', 'Fixed payment', money(terms.monthlyPayment)],
        ['Linked account', account.name, account.iban],
      ],
    },
    {
      open: ['CCOfferView'],
      presses: ['Confirm'],
      facts: [
        ['Linked account', customer.name, account.iban],
        ['Credit limit', money(terms.limit)],
        ['Repayment method', `Fixed payment, ${money(terms.monthlyPayment)}`],
        ['Card user', customer.name],
      ],
    },
    {
      open: ['CCOfferView'],
      presses: [/^Linked account/],
      facts: [[money(balanceOf(account).balance)]],
    },
  ];
};

const factoring = (world: World): Screen[] => {
  const { weavers } = world.cast.rein.companies;
  // As for the authorised person's rights, the company's data must not ask for an update, which
  // would come before the loan.
  weavers.clientData = undefined;
  // Factoring is kept among the loans and recognised by its English name. Its particulars are in
  // `terms`, which other loans may lack, hence the empty default.
  const {
    number,
    subType,
    limit,
    terms = {},
  } = the(loansOf(weavers), (loan) => loan.name.en === 'Factoring');
  return [
    {
      open: ['LoanDetails', { loanId: `L-${number}`, loanSubType: subType }],
      facts: [
        ['Factoring limit', money(limit)],
        ['Service fee for handling invoice', percent(Number(terms.factServiceFeePercentage))],
        ['Latest deadline for financing of invoices (days)', `${terms.factInvoiceDeadlineDays}`],
        ['Deadline for submission of invoices for factoring', day(`${terms.loanLimitLastUsedDate}`)],
        ['Factoring advance', percent(Number(terms.factAdvancePercentage))],
      ],
    },
  ];
};

const REIN = 'Rein Kaasik';

/**
 * Returns a function, because the table below wants something that builds screens from a world.
 * The world isn't needed here: the names are fixed, and just the tick depends on `current`.
 */
const profilesBeside = (current: string) => (): Screen[] => {
  // Lists initials and name for each profile, with a tick before the row that holds the given
  // name. For the harbour company the first list ticks that company, while the default profile
  // remains Rein himself.
  const rowsWith = (ticked: string) =>
    [
      ['RK', REIN],
      ['KP', WEAVERS],
      ['ES', HARBOUR],
      ['TM', 'Tartu Purjeklubi MTÜ'],
      ['MK', 'Maarja Kaasik'],
    ].flatMap((row) => (row.includes(ticked) ? ['✓', ...row] : row));
  return [
    { open: ['overviewTab'], presses: [current], choices: ['Select a profile', ...rowsWith(current)] },
    {
      open: ['overviewTab'],
      presses: ['Profile and settings', 'Settings', 'Default profile'],
      choices: ['Default profile', ...rowsWith(REIN)],
    },
  ];
};

/**
 * Makes one screen per claim. The press names only the kind of claim, and "Total" is expected to
 * equal the claim's own amount, so this holds while the customer has no more than one of each
 * kind.
 */
const claims = (world: World): Screen[] =>
  world.cast.tiit.customer.claims.map(({ isThirdParty, claimant, description, heldAt, cents }) => ({
    open: ['overviewTab'],
    presses: [isThirdParty ? /^Seized payment/ : /^Remainder of the claim/],
    facts: [
      [isThirdParty ? 'Third party claims' : 'Ruvo Pank claims'],
      [claimant, description, dayOf(heldAt), typed(cents), 'EUR'],
      ['Total', money(cents)],
    ],
  }));

/** The same labels with the texts that follow them on the page. A missing label gives an empty list. */
const onPage = (facts: string[][]) => {
  // Read once, so that the facts looked up by their text come from the same state of the page.
  const shown = content();
  // Takes the label and the length of each fact, the label included. For "↗" with four expected
  // texts, five are cut from the page, so a fact may name as many of the texts that follow as it
  // cares to check.
  return facts.map(({ 0: label = '', length }) => {
    const [field] = findFields(label);
    // A field's content isn't among the texts, so its value is read from the field itself. Such a
    // fact has exactly two entries.
    if (field) return [label, field.value];
    // The first place counts. Where a label occurs twice, the fact has to describe the upper one.
    const start = shown.indexOf(label);
    return start < 0 ? [] : shown.slice(start, start + length);
  });
};

test.each([
  { of: 'an account and its bookings', as: 'Kadri', screens: accountAndBookings },
  { of: 'a loan, a lease and a deposit', as: 'Kadri', screens: loansAndDeposit },
  { of: 'cards of each kind', as: 'Kadri', screens: cards },
  { of: 'the order of a loyalty card', as: 'Kadri', screens: cardOrder },
  { of: 'an e-invoice, a coming payment and its standing order', as: 'Kadri', screens: standing },
  { of: 'agreements that may only be viewed', as: 'Rein', profile: HARBOUR, screens: viewedAgreements },
  { of: "an authorised person's rights", as: 'Rein', profile: WEAVERS, screens: authority },
  { of: "a child's deposit", as: 'Helmi', profile: 'Mia Saar', screens: childDeposit },
  { of: 'a deposit that is to start', as: 'Helmi', screens: deposits },
  { of: "somebody else's card", as: 'Joosep', screens: extraCard },
  { of: 'a saver', as: 'Maret', screens: saver },
  { of: 'a credit card offer', as: 'Maarika', screens: offer },
  { of: 'claims', as: 'Tiit', screens: claims },
  { of: 'profiles', as: 'Rein', screens: profilesBeside(REIN) },
  { of: "profiles beside a company's", as: 'Rein', profile: HARBOUR, screens: profilesBeside(HARBOUR) },
  { of: 'factoring', as: 'Rein', profile: WEAVERS, screens: factoring },
])('the details of $of are those of the bank', async ({ as, profile, screens }) => {
  // Filled while the application is being prepared, and gone through afterwards.
  let opened: Screen[] = [];
  await openApp({
    as,
    profile,
    // The builders run here because they need the bank's world and also change it. Their changes
    // have to be in place before the screens ask for the data.
    prepare: ({ bank: { world } }) => {
      opened = screens(world);
    },
  });
  // The screens share one application and are visited in order, so what an earlier one has left
  // behind is still there for the next.
  for (const { open, presses = [], facts = [], choices } of opened) {
    await navigate(...open);
    for (const name of presses) await press(name);
    // A comparison that fails is repeated as the clock runs, for up to 10 s, since the answers of
    // the bank take time. After that the last difference is reported.
    await until(() => {
      // Compares the facts as one list, so a failure shows every value that differs, with an empty
      // list for each label that wasn't found.
      expect(onPage(facts)).toEqual(facts);
      // Checked only where a screen states them, since for the others much more may stand in front
      // than the facts name.
      if (choices) expect(contentInFront()).toEqual(choices);
    }, 10);
    // A dialog would stay over the next screen.
    if (findControls('Close').length > 0) await press('Close');
  }
});
