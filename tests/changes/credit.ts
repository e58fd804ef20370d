/*
 * Describes the changes around a credit card: applying for one, accepting an offer, saving its
 * terms, signing the agreement and turning the offer down. A row opens the application with one of
 * three sets of options, walks `reach` where it has one, and sends its request with `commit`. The
 * outcome is then counted in the bank's own state, through the credit cases, the cards or the
 * customers' addresses. Some step lists and `savingTerms` serve several rows, so a change to one
 * of them reaches each of those rows.
 */
import { cardsOf } from '@bank/features/cards/cards';
import { creditOf } from '@bank/features/lending/cases';
import { consentOf } from '@bank/features/lending/taxConsent';
import { currentRoute, press, see } from '@tests/app';
import { type App, type Change, customersOf, type Step } from './change';

/**
 * A customer without a current case adds nothing to the list, so its length can serve as an
 * `effect`.
 */
const cases = (app: App) => customersOf(app).flatMap((customer) => creditOf(customer).current ?? []);
/**
 * Returns a function, because the route has to be read when the row is checked and not when the
 * table is built.
 */
const isOn = (name: string) => () => currentRoute()?.name === name;

type Options = NonNullable<Change['open']>;

const withOffer: Options = { as: 'Maarika', route: ['cardsTab'] };
const preApproved: Options = {
  as: 'Maarika',
  profile: 'Orukivi OÜ',
  route: ['cardsTab', { orderNew: 'CREDIT' }],
};
const applicant: Options = {
  as: 'Rein',
  route: ['cardsTab', { orderNew: 'CREDIT' }],
  // Also runs for the company's application, whose row spreads `applicant` and changes only the
  // profile.
  prepare: ({ bank, person }) => {
    bank.world.cast.rein.companies.weavers.clientData = undefined;
    consentOf(person).reference = 'given';
  },
};

const CONCLUDE = 'Conclude the agreement';
/**
 * `satisfies` checks the fields but keeps them as present. Annotated as `Partial<Change>`, they
 * would count as optional, and the rows that spread them would lack the required `commit`,
 * `effect` and `done`.
 */
const savingTerms = {
  commit: [CONCLUDE],
  no: null,
  // The case exists before the terms are saved, so counting cases would show nothing. Only those
  // that have an account count.
  effect: (app) => cases(app).filter(({ account }) => account).length,
  done: isOn('CCOfferPreview'),
} satisfies Partial<Change>;

/**
 * The address row takes the first seven steps, up to and including the look at the e-mail address.
 * A step added or removed before that point needs the same change in its `slice(0, 7)`.
 */
const privateApplication: Step[] = [
  'Plastic card',
  'Request card',
  'Repayment method',
  'Flexible repayments',
  'Confirm',
  'Next',
  () => see('rein@kaasik.example'),
  'Next',
  ['Monthly liabilities', '1000'],
  ['Total credit limits', '0'],
];
const companyApplication: Step[] = [
  'Plastic card',
  'Request card',
  'Next',
  'Change',
  [/e-mail/, 'info@kaasik.example'],
  [/phone/, '7501002'],
  'Confirm',
  'Next',
];
const apply = ['Apply', 'Confirm'];

/**
 * The last step presses the entry that contains the street just typed.
 */
const changeAddress = (street: string): Step[] => [
  () => press('Change', { index: -1 }),
  'Yes',
  ['Contact address', street],
  new RegExp(street),
];

export const credit: Change[] = [
  {
    operation: 'updateCustomerAddress',
    takes: ['loanAgreement', 'clientData'],
    open: applicant,
    reach: [...privateApplication.slice(0, 7), ...changeAddress('Posti 17')],
    commit: ['Next'],
    anew: {
      commit: [...changeAddress('Posti 19'), 'Next'],
      // "Posti 19" is the later choice, so it has to be the address left at the bank.
      stands: (app) => customersOf(app).some(({ address }) => address.place === 'Posti 19'),
    },
    effect: (app) => customersOf(app).filter(({ address }) => address.place === 'Posti 17').length,
    done: 'Liabilities',
  },
  {
    operation: 'insertCreditCardApplication',
    takes: ['loanAgreement'],
    open: applicant,
    reach: privateApplication,
    commit: apply,
    no: null,
    effect: (app) => cases(app).length,
    done: /We will review your application/,
  },
  {
    operation: 'insertLegalEntityCreditCardApplication',
    takes: ['loanAgreement'],
    open: { ...applicant, profile: 'Kaasik ja Pojad OÜ' },
    reach: companyApplication,
    commit: apply,
    no: null,
    effect: (app) => cases(app).length,
    done: /We have received your application/,
  },
  {
    operation: 'acceptJkkOffer',
    takes: ['loanAgreement', 'directOrder'],
    open: preApproved,
    commit: ['Accept offer'],
    // Accepting the offer opens a case, so the count goes from none to one.
    effect: (app) => cases(app).length,
    done: isOn('CCOfferView'),
  },
  {
    ...savingTerms,
    operation: 'saveCreditCardOffer',
    takes: ['loanAgreement', 'directOrder'],
    open: withOffer,
    reach: ['View offer', 'Confirm'],
  },
  {
    ...savingTerms,
    operation: 'saveJkkOffer',
    takes: ['loanAgreement', 'directOrder'],
    open: preApproved,
    reach: ['Accept offer', 'Confirm'],
    reopen: ['Close', 'View offer', 'Confirm'],
  },
  {
    operation: 'activateCreditCardContractV3',
    takes: ['loanAgreement', 'directOrder'],
    open: withOffer,
    reach: ['View offer', 'Confirm', CONCLUDE],
    commit: ['Sign'],
    no: null,
    // Signing issues a card, so a signature that took effect twice would show as two cards more.
    effect: (app) => customersOf(app).flatMap(cardsOf).length,
    shown: {
      cents: 1500_00,
      // Gives each case new terms with the other limit and keeps the rest of them. The amount
      // before the change isn't needed.
      raise: (app, { to }) => {
        for (const current of cases(app)) current.terms = { ...current.terms, limit: to };
      },
      // Counts the cards whose overdraft is exactly that limit. A card issued at 1500_00 cents,
      // which is 1500 euros, doesn't count for a raised amount.
      effect: (app, cents) =>
        customersOf(app)
          .flatMap(cardsOf)
          .filter(({ credit }) => credit?.overdraft === cents).length,
      isInDocument: true,
    },
    done: 'The agreement has been signed.',
  },
  {
    operation: 'terminateCreditCardOffer',
    takes: ['loanAgreement'],
    open: withOffer,
    reach: ['View offer', () => see('Plastic card')],
    commit: ['Cancel', 'Yes'],
    // Counts downwards: the offer stops being active, so one fewer is found.
    effect: (app) => cases(app).filter(({ status }) => status === 'ACTIVE_OFFER').length,
    done: isOn('cardsTab'),
  },
];
