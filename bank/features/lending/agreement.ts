// The credit card agreement: its document, and the cards that it brings.
import { account, MONTH } from '../../people/customers.ts';
import type { Account, Customer } from '../../people/types.ts';
import type { Language } from '../../server/language.ts';
import { formatMoney } from '../../server/money.ts';
import { createPdf } from '../../server/pdf.ts';
import { DAY } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { allCards, issueCard } from '../cards/cards.ts';
import { creditTermsOf } from '../cards/creditLine.ts';
import { type CreditCase, repaymentModes } from './cases.ts';

/**
 * Used both in the printed interest clause and for the end of the zero rate in conclude, so the
 * document and the credit line promise the same period.
 */
export const CAMPAIGN_MONTHS = 3;

/**
 * Each language needs the same shape. The labels pair up by position with the values in
 * agreementPdf, so a reordered label would stand beside the wrong value. The first two clauses are
 * joined to the repayment and interest sentences; the others are printed on their own. The keys
 * under methods and repayment are the names that Terms allows as a repaymentMethod.
 */
const texts = {
  et: {
    title: 'Krediitkaardi leping',
    labels: ['Klient', 'Kaardi kasutaja', 'Kaart', 'Krediidilimiit', 'Tagasimakse', 'Seotud konto'],
    cards: { virtual: 'Virtuaalkaart', plastic: 'Plastkaart' },
    methods: {
      FULL_REPAYMENT: 'Kogu eelmisel kuul kasutatud summa',
      MANUAL_PAYMENT: 'Paindlikud tagasimaksed',
      FIXED_MONTHLY_PAYMENTS: 'Kindel kuumakse',
    },
    heading: 'Tingimused',
    repayment: {
      FULL_REPAYMENT:
        'Klient maksab eelmisel kuul kasutatud krediidi tagasi seotud kontolt iga kuu 10. kuupäeval.',
      MANUAL_PAYMENT: 'Klient maksab kasutatud krediidi tagasi endale sobival ajal.',
      FIXED_MONTHLY_PAYMENTS: 'Klient maksab kokkulepitud summa tagasi seotud kontolt iga kuu 10. kuupäeval.',
    },
    interest: {
      usual: 'Tagasi maksmata krediidi intress on 19,90% aastas.',
      campaign: `Tagasi maksmata krediidi intress on esimesed ${CAMPAIGN_MONTHS} kuud pärast allkirjastamist 0%, seejärel 19,90% aastas.`,
    },
    clauses: [
      'Pank annab kliendi kasutusse krediidilimiidi.',
      'Kaardi kuutasu on 1,50\u00a0EUR.',
      'Klient võib lepingust taganeda 14 päeva jooksul. See on näidispanga dokument ega too kaasa kohustusi.',
    ],
  },
  en: {
    title: 'Credit card agreement',
    labels: ['Customer', 'Card user', 'Card', 'Credit limit', 'Repayment', 'Linked account'],
    cards: { virtual: 'Virtual card', plastic: 'Plastic card' },
    methods: {
      FULL_REPAYMENT: 'The whole amount used in the previous month',
      MANUAL_PAYMENT: 'Flexible repayments',
      FIXED_MONTHLY_PAYMENTS: 'Fixed payment',
    },
    heading: 'Terms',
    repayment: {
      FULL_REPAYMENT:
        'On the 10th of each month, the customer repays the credit used in the previous month from the linked account.',
      MANUAL_PAYMENT: 'The customer repays the credit used whenever it suits them.',
      FIXED_MONTHLY_PAYMENTS:
        'On the 10th of each month, the customer repays the agreed amount from the linked account.',
    },
    interest: {
      usual: 'The interest on credit that has not been repaid is 19,90% a year.',
      campaign: `The interest on credit that has not been repaid is 0% for the first ${CAMPAIGN_MONTHS} months after signing, then 19,90% a year.`,
    },
    clauses: [
      'The bank grants the customer a credit limit.',
      'The monthly fee for a card is 1,50\u00a0EUR.',
      'The customer may withdraw from the agreement within 14 days. This is a document of a demonstration bank and binds nobody.',
    ],
  },
  ru: {
    title: 'Договор кредитной карты',
    labels: ['Клиент', 'Пользователь карты', 'Карта', 'Кредитный лимит', 'Погашение', 'Связанный счет'],
    cards: { virtual: 'Виртуальная карта', plastic: 'Пластиковая карта' },
    methods: {
      FULL_REPAYMENT: 'Вся сумма, использованная в прошлом месяце',
      MANUAL_PAYMENT: 'Гибкое погашение',
      FIXED_MONTHLY_PAYMENTS: 'Фиксированный платеж',
    },
    heading: 'Условия',
    repayment: {
      FULL_REPAYMENT:
        'Клиент погашает кредит, использованный в предыдущем месяце, со связанного счета 10-го числа каждого месяца.',
      MANUAL_PAYMENT: 'Клиент погашает использованный кредит в удобное для себя время.',
      FIXED_MONTHLY_PAYMENTS:
        'Клиент погашает согласованную сумму со связанного счета 10-го числа каждого месяца.',
    },
    interest: {
      usual: 'Процентная ставка по непогашенному кредиту составляет 19,90% годовых.',
      campaign: `Процентная ставка по непогашенному кредиту составляет 0% в первые ${CAMPAIGN_MONTHS} месяца после подписания, затем 19,90% годовых.`,
    },
    clauses: [
      'Банк предоставляет клиенту кредитный лимит.',
      'Месячная плата за карту составляет 1,50\u00a0EUR.',
      'Клиент может отказаться от договора в течение 14 дней. Это документ демонстрационного банка, он никого не обязывает.',
    ],
  },
};

/** A case whose terms have been saved. */
export type Agreement = CreditCase & { account: Account };

/**
 * Builds the document from the case each time it is called and changes nothing, so it shows the
 * terms as they are at that moment.
 */
export const agreementPdf = (
  { terms, users, account, hasCampaign }: Agreement,
  customer: Customer,
  language: Language,
) => {
  const { title, labels, cards, methods, heading, repayment, interest, clauses } = texts[language];
  // The grant opens the first printed clause and the fee closes the second, so the order of the
  // clauses in the texts matters. Whatever follows these two becomes a clause of its own.
  const [grant, fee, ...rest] = clauses;
  // In the order of the labels. A company is identified by its registry code, and a customer
  // without one by the personal code. A monthly payment of 0, which requireTerms gives every
  // method but the fixed one, adds no amount to the repayment line.
  const values = [
    `${customer.name}, ${customer.registryCode || customer.personalCode}`,
    users.map(({ holderName }) => holderName).join(', '),
    terms.isVirtual ? cards.virtual : cards.plastic,
    formatMoney(terms.limit),
    methods[terms.repaymentMethod] + (terms.monthlyPayment ? `, ${formatMoney(terms.monthlyPayment)}` : ''),
    account.iban,
  ];
  // Six labelled lines are followed by the heading and three numbered clauses: the grant with the
  // repayment, the interest with the fee, and the right to withdraw. The numbers come from the
  // position after joining, so a clause added to the texts gets the next number by itself.
  return createPdf({
    title,
    // Legible on a phone without zooming.
    size: 'A5',
    blocks: [
      ...labels.map((label, index) => ({ label, value: values[index] ?? '' })),
      { heading },
      ...[
        `${grant} ${repayment[terms.repaymentMethod]}`,
        `${interest[hasCampaign ? 'campaign' : 'usual']} ${fee}`,
        ...rest,
      ].map((clause, index) => ({ text: `${index + 1}. ${clause}` })),
    ],
  });
};

/** Opens the credit line and issues a card to each user. A virtual card works at once. */
export const conclude = (world: World, customer: Customer, agreement: Agreement) => {
  // Works through the agreement in a fixed order: the credit account has to exist before its terms
  // can be set, and both before the cards, which refer to it. The status of the case isn't touched
  // here, so the caller has to see to that.
  const { terms, users, office, hasCampaign } = agreement;
  const now = world.now();
  // The number follows from how many cards the bank has: with 12 cards it is '57000012'. It is
  // taken before the loop below issues this agreement's own cards.
  const id = String(57_000_000 + allCards(world).length);
  // The credit line is an account of its own, whose overdraft is the agreed limit in cents. It is
  // distinct from agreement.account, the linked account that the document names for repayments.
  const credit = world.ledger.open(customer, account(id, { openedAt: now, overdraft: terms.limit }));
  // Fills in the terms object that creditTermsOf returns, in place, and leaves its other fields as
  // they were. The repayment mode is translated from the application's name to the credit line's,
  // such as MANUAL_PAYMENT to FREE. The campaign runs from the moment of conclusion, not from when
  // the offer was made.
  Object.assign(creditTermsOf(credit), {
    // A company that repays in full has nothing to choose later.
    loanType: customer.kind === 'COMPANY' && terms.repaymentMethod === 'FULL_REPAYMENT' ? 2 : 4,
    repaymentMode: repaymentModes[terms.repaymentMethod],
    repaymentDay: 10,
    monthPayment: terms.monthlyPayment,
    // Whoever may repay freely can't owe a least payment.
    monthPaymentMin: 0,
    interestCampaign: hasCampaign
      ? { rate: '0.00', from: now, to: now + CAMPAIGN_MONTHS * MONTH }
      : undefined,
  });
  // A virtual card has nothing to deliver, so it starts out active. A plastic one gets an arrival
  // time five days ahead and the chosen office, which is undefined if the application named none.
  // The same delivery applies to all cards of the agreement.
  const delivery = terms.isVirtual
    ? ({ isVirtual: true, state: 'CARD_ACTIVE', activatedAt: now } as const)
    : { office, arrivesAt: now + 5 * DAY };
  // The order of users decides the roles: the first gets the main card, and those after it get
  // additional ones. Three users make one main card and two additional ones, all drawing on the
  // same credit line.
  for (const [index, user] of users.entries()) {
    // Two accounts go with a card: account is the linked one from the agreement, and credit is the
    // line opened above.
    const card = { ...user, ...delivery, account: agreement.account, credit, isAdditional: index > 0 };
    issueCard(world, customer, { ...card, kind: 'CREDIT', isSigned: true });
  }
};
