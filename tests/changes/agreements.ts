/*
 * Describes changes to standing orders, e-invoices, donations, a wage application and user rights
 * as rows of data. A row has the steps that lead to a form, the steps that commit it and an
 * effect, which is read from the bank's records and not from the page. Some rows also undo the
 * change, or alter the same records directly at the bank through elsewhere. The helpers at the top
 * read the records anew at each call, so results from before and after a change can be compared.
 */
import { donationAgreementsOf } from '@bank/features/marketing/donations';
import { wageReferralsOf } from '@bank/features/marketing/wageReferrals';
import { authoritiesOf } from '@bank/features/rights/authorities';
import { ELIISE, TRIINU } from '@bank/features/rights/seed';
import { eBillAgreementsOf, MANUAL } from '@bank/features/standing/eBills';
import { standingOrdersOf } from '@bank/features/standing/standingOrders';
import { currentRoute, navigate, see } from '@tests/app';
import { type App, alter, type Change, customersOf, type Step } from './change';

const standingOrders = (app: App) =>
  customersOf(app)
    .flatMap(standingOrdersOf)
    .filter(({ state }) => state === 'RLPAYMENT_ACTIVE');

const eBillAgreements = (app: App) =>
  customersOf(app)
    .flatMap(eBillAgreementsOf)
    .filter(({ state }) => state === 'EBILLAGREEMENT_ACTIVE');

/**
 * An order that is paid by hand is an active agreement too. When it becomes automatic, this count
 * goes up while that of eBillAgreements stays the same.
 */
const automaticEBills = (app: App) => eBillAgreements(app).filter(({ terms }) => terms.dayType !== MANUAL);

const donations = (app: App) => customersOf(app).flatMap(donationAgreementsOf);

/**
 * Takes the roles of everybody at the bank and keeps those at this customer, compared as the same
 * object and not by number.
 */
const rolesForKadri = ({ bank }: App) =>
  bank.people
    .flatMap(({ roles }) => roles)
    .filter(({ customer }) => customer === bank.world.cast.kadri.customer);

const rightsOfTriinu = ({ bank }: App) =>
  authoritiesOf(bank.world, bank.world.cast.kadri.customer).filter(
    ({ holder }) => holder.personalCode === TRIINU,
  );

/** Another administrator lets her read the client data. */
const grantClientData = (app: App) =>
  alter(rightsOfTriinu(app), ({ terms }) => ({
    terms: { ...terms, rights: { ...terms.rights, clientDataRight: 'READ' as const } },
  }));

/**
 * In the steps, a pair is a field and its value, a plain text is something to press, and a
 * function is called. The operation is left out here, which Partial allows; the row that spreads
 * this object adds it.
 */
export const newStandingOrder = {
  open: { route: ['paymentsTab'] },
  reach: [
    'Standing orders',
    'Add new',
    'New recipient',
    ['Beneficiary', 'Suvila'],
    ['Beneficiary’s account', 'EE029200000030220871'],
    ['Description', 'Vesi'],
    ['Amount', '12'],
  ],
  commit: ['Conclude the agreement', 'Yes'],
  // Only active orders are counted, so concluding one raises the number by one and cancelling it
  // lowers it again.
  effect: (app) => standingOrders(app).length,
  done: 'Standing order agreement has been concluded.',
} satisfies Partial<Change>;

/**
 * Stops before the agreement is committed. One row orders it as it is, to be paid by hand, and
 * another adds payOnDueDate first and then concludes a signed agreement.
 */
export const newEBill: Step[] = [
  'E-invoices',
  'Order new',
  ['Merchant', 'VASI'],
  'Turvasilm OÜ',
  ['Contract number', '123456'],
];

/**
 * Undo steps begin with this, so they don't depend on the page where the change ended.
 */
const openPayments = () => navigate('paymentsTab');
const payOnDueDate: Step[] = ['Yes, I choose the automatic payment option', 'Payment day', 'Due date'];

export const standing: Change[] = [
  {
    ...newStandingOrder,
    operation: 'confirmRegularPaymentAgreement',
    takes: ['regularPayment', 'directOrder'],
    undo: [openPayments, 'Standing orders', 'Suvila', 'Cancel this agreement', 'Yes'],
  },
  {
    operation: 'modifyRegularPaymentAgreement',
    takes: ['regularPayment', 'directOrder'],
    // Alters the description behind the form's back, while the row's own steps change just the
    // amount.
    elsewhere: (app) =>
      alter(standingOrders(app), ({ terms }) => ({ terms: { ...terms, description: 'Klaver' } })),
    shows: ['Description', 'Klaver'],
    // The new amount must not bring the old description back with it. Note that every is true of
    // an empty list as well.
    keeps: (app) => standingOrders(app).every(({ terms }) => terms.description === 'Klaver'),
    open: { route: ['paymentsTab'] },
    reach: ['Standing orders', 'Muusikakool Noot', ['Amount', '41']],
    commit: ['Confirm changes'],
    undo: [openPayments, 'Standing orders', 'Muusikakool Noot', ['Amount', '35'], 'Confirm changes'],
    // The 41 typed into the form is 41_00 cents at the bank. The undo steps type 35, after which
    // this is false again.
    effect: (app) => standingOrders(app).some(({ terms }) => terms.cents === 41_00),
    done: 'Agreement has been changed',
  },
  {
    operation: 'deleteRegularPaymentAgreement',
    takes: ['regularPayment', 'directOrder'],
    // Here the name is altered, which lies beside the terms and not in them.
    elsewhere: (app) => alter(standingOrders(app), () => ({ name: 'Klaver' })),
    shows: ['Short name of standing order', 'Klaver'],
    open: { route: ['paymentsTab'] },
    reach: ['Standing orders', 'Muusikakool Noot'],
    commit: ['Cancel this agreement', 'Yes'],
    effect: (app) => standingOrders(app).length,
    // This row is checked by where the application ends up, not by a message: back on the payments
    // tab.
    done: () => currentRoute()?.name === 'paymentsTab',
  },
  {
    operation: 'confirmEBillAgreement',
    takes: ['directOrder'],
    open: { route: ['paymentsTab'] },
    reach: newEBill,
    commit: ['Order'],
    effect: (app) => eBillAgreements(app).length,
    done: 'The e-invoice has been ordered.',
  },
  {
    operation: 'confirmEBillAgreement',
    takes: ['directOrder'],
    of: 'a signed agreement',
    open: { route: ['paymentsTab'] },
    reach: [...newEBill, ...payOnDueDate],
    commit: ['Conclude agreement', 'Yes'],
    effect: (app) => eBillAgreements(app).length,
    done: 'E-invoice standing order agreement has been concluded.',
  },
  {
    operation: 'modifyEBillAgreement',
    takes: ['directOrder'],
    of: 'an automatic payment',
    elsewhere: (app) => alter(eBillAgreements(app), ({ terms }) => ({ terms: { ...terms, paymentDay: 11 } })),
    shows: 'Day 11 of each month',
    // The row's steps change the limit only, so the payment day set at the bank has to survive
    // them.
    keeps: (app) => eBillAgreements(app).every(({ terms }) => terms.paymentDay === 11),
    open: { route: ['paymentsTab'] },
    reach: ['E-invoices', 'Sidekiir OÜ', ['Payment limit', '41']],
    commit: ['Confirm changes'],
    undo: [openPayments, 'E-invoices', 'Sidekiir OÜ', ['Payment limit', '60'], 'Confirm changes'],
    no: '',
    // The typed limit of 41 is 41_00 cents, and the undo steps put 60 in its place.
    effect: (app) => eBillAgreements(app).some(({ terms }) => terms.limit === 41_00),
    done: 'E-invoice standing order agreement has been changed.',
  },
  {
    operation: 'modifyEBillAgreement',
    takes: ['directOrder'],
    of: 'an order that is to be paid automatically',
    open: { route: ['paymentsTab'] },
    reach: ['E-invoices', 'Haljas Jäätmevedu OÜ', ...payOnDueDate],
    commit: ['Conclude agreement', 'Yes'],
    undo: [openPayments, 'E-invoices', 'Haljas Jäätmevedu OÜ', 'Cancel', 'Yes'],
    no: '',
    elsewhere: (app) => alter(eBillAgreements(app), () => ({ name: 'Prügi' })),
    shows: 'Prügi',
    keeps: (app) => eBillAgreements(app).every(({ name }) => name === 'Prügi'),
    // The order exists before and after, so the number of agreements would show nothing. What
    // grows is the number of automatic ones.
    effect: (app) => automaticEBills(app).length,
    done: 'E-invoice standing order agreement has been concluded.',
  },
  {
    operation: 'modifyEBillAgreement',
    takes: ['directOrder'],
    of: 'an order',
    open: { route: ['paymentsTab'] },
    reach: ['E-invoices', 'Suvila vesi', 'E-invoice name', ['E-invoice name', 'Vesi'], 'Confirm'],
    commit: ['Confirm changes'],
    no: '',
    // Moves the agreements to another account, while the row's steps change only the name under
    // which the e-invoice is shown.
    elsewhere: (app) => {
      const { rainyDay } = app.bank.world.cast.kadri.accounts;
      alter(eBillAgreements(app), ({ terms }) => ({ terms: { ...terms, account: rainyDay } }));
    },
    shows: 'Tagavara',
    // Accounts are compared as objects, so an equal copy of the account would not pass.
    keeps: (app) =>
      eBillAgreements(app).every(
        ({ terms }) => terms.account === app.bank.world.cast.kadri.accounts.rainyDay,
      ),
    effect: (app) => eBillAgreements(app).filter(({ name }) => name === 'Vesi').length,
    anew: {
      commit: ['E-invoice name', ['E-invoice name', 'Kraan'], 'Confirm', 'Confirm changes'],
      // The second entry uses another name than the first, Kraan and not Vesi, so the two results
      // can be told apart.
      stands: (app) => eBillAgreements(app).some(({ name }) => name === 'Kraan'),
    },
    done: 'E-invoice has been changed.',
  },
  {
    operation: 'deleteEBillAgreement',
    takes: ['directOrder'],
    elsewhere: (app) => alter(eBillAgreements(app)),
    open: { route: ['paymentsTab'] },
    reach: ['E-invoices', 'Sidekiir OÜ'],
    commit: ['Cancel', 'Yes'],
    // The number falls whether the whole agreement ends or the order stays and is paid by hand
    // from then on.
    effect: (app) => automaticEBills(app).length,
    done: 'E-invoice standing order agreement has been terminated.',
  },
  {
    operation: 'initiateCharityAgreement',
    open: { as: 'Priit', route: ['Charity'] },
    commit: [/Not activated/, 'Next', 'Next', 'Confirm'],
    effect: (app) => donations(app).length,
    done: 'You have signed up to ‘Kilvaru’ programme.',
  },
  {
    operation: 'revokeCharityAgreement',
    open: { route: ['Charity'] },
    reach: [/Kilvaru.*Activated/],
    commit: ['Withdrawing from the programme', 'Yes'],
    // A revoked agreement is recognised by its end date, so this number goes up with a revocation,
    // while the row above counts agreements with or without one.
    effect: (app) => donations(app).filter(({ endDate }) => endDate).length,
    done: 'The contract ends today.',
  },
  {
    operation: 'sendWageReferralStatement',
    takes: ['clientData'],
    open: { link: 'Overview?campaign=incomeOvertake' },
    reach: ['Fill in application', 'Next', ['E-mail', 'palk@firma.example']],
    commit: ['Sign'],
    effect: (app) => customersOf(app).flatMap(wageReferralsOf).length,
    done: 'An application to have income redirected has been submitted.',
  },
];

/**
 * Opens a row of the form, picks a level and confirms it: choose('Rights', 'View') gives the steps
 * 'Rights', 'View', 'Confirm'.
 */
const choose = (row: string, level: string): Step[] => [row, level, 'Confirm'];

const openRights = () => navigate('LimitsAndRightsOverview');

export const rights: Change[] = [
  {
    operation: 'addCustomerAuthority',
    open: { route: ['LimitsAndRightsOverview'] },
    reach: [
      'Add new',
      ['First name', 'Eliise'],
      ['Last name', 'Rand'],
      ['Personal identification code', ELIISE],
      'Next',
      () => see('Add new 1/3'),
      'Next',
      ...choose('Rights', 'View'),
      'Next',
      () => see('Add new 3/3'),
    ],
    commit: ['Next', 'Confirm'],
    undo: [openRights, 'Eliise Rand', 'Cancel', 'Yes', 'Confirm'],
    no: null,
    // A new user brings one more role at this customer, and the undo steps take it away again.
    effect: (app) => rolesForKadri(app).length,
    done: 'The new user has been added to the internet bank agreement.',
  },
  {
    operation: 'modifyCustomerAuthority',
    elsewhere: grantClientData,
    shows: 'View',
    // Looks at the last authority only. If there is none, the comparison is with undefined and
    // gives false, not an error.
    keeps: (app) => rightsOfTriinu(app).at(-1)?.terms.rights.clientDataRight === 'READ',
    open: { route: ['LimitsAndRightsOverview'] },
    reach: ['Triinu Lepik', 'Modify', 'Agreement rights', ...choose('Debit card agreements', 'Modify')],
    commit: ['Next', 'Confirm'],
    undo: [
      openRights,
      ...['Triinu Lepik', 'Modify', 'Agreement rights'],
      ...[...choose('Debit card agreements', 'View'), 'Next', 'Confirm'],
    ],
    anew: {
      commit: [...choose('Debit card agreements', 'View'), 'Next', 'Confirm'],
      // The second entry goes the other way, from Modify back to View, which the bank keeps as
      // READ. The first one leaves WRITE.
      stands: (app) => rightsOfTriinu(app).at(-1)?.terms.rights.debitCardRight === 'READ',
    },
    no: null,
    // Roles are counted by their right and not as such, because a changed authority need not
    // change how many there are.
    effect: (app) => rolesForKadri(app).filter((role) => role.rights.debitCard === 'WRITE').length,
    done: 'Agreement has been changed.',
  },
  {
    operation: 'revokeCustomerAuthority',
    elsewhere: grantClientData,
    shows: 'View',
    open: { route: ['LimitsAndRightsOverview'] },
    reach: ['Triinu Lepik'],
    commit: ['Cancel', 'Yes', 'Confirm'],
    effect: (app) => rolesForKadri(app).length,
    done: 'The user has been removed from the internet bank agreement.',
  },
];
