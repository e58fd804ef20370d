// The parameters with which the tests open every screen.
import { addDeposit, depositsOf, State, Type } from '@bank/features/deposits/deposits';
import { openCase, PRIVATE_RANGE } from '@bank/features/lending/cases';
import { type Order, ordersAt } from '@bank/features/payments/orders';
import { authoritiesOf } from '@bank/features/rights/authorities';
import { addSaver } from '@bank/features/saver/seed';
import { eBillAgreementsOf } from '@bank/features/standing/eBills';
import { standingOrdersOf } from '@bank/features/standing/standingOrders';
import type { World } from '@bank/server/world';
import type { StackParams } from '@/banking/navigation/routes';

/** Every screen over the tabs that takes parameters. */
type RouteParams = {
  /**
   * A screen whose parameters can only be undefined is dropped, because its key maps to never. One
   * that takes an object or undefined stays, so it needs an entry below even where the value is
   * undefined, and a screen added to StackParams with parameters fails to compile until it has
   * one.
   */
  [Name in keyof StackParams as StackParams[Name] extends undefined ? never : Name]: StackParams[Name];
};

/** The id of the order that a test has put into the store. */
export const SHOWN_ORDER = '1';

/**
 * Several screens share this one object; CardSettings spreads it into a copy to add its flag.
 */
const debitCard = { cardNumber: '9042001000004417' };
const creditCard = { cardNumber: '9043002000001954' };
const loyaltyCard = { cardNumber: '9080003000007703' };

/**
 * Destructuring an empty array gives undefined, so a missing record stops the test during set-up
 * instead of reaching a screen as an undefined id.
 */
const first = <Item>([item]: Item[]) => {
  if (!item) throw new Error('Kadri lacks a record');
  return item;
};

/** Kadri gets the few records that she lacks. */
export const routeParams = (world: World): RouteParams => {
  const { customer } = world.cast.kadri;
  const account = first(customer.accounts);
  // The slice holds the last booking alone: of three bookings, the third. With no bookings it is
  // empty, and first throws.
  const booking = first(account.bookings.slice(-1));
  // Read before addDeposit runs below, so this is a deposit that she already had and not the child
  // deposit.
  const deposit = first(depositsOf(customer));
  // Takes the first awaiting order of the given kind, and throws if there is none.
  const awaiting = (kind: Order['kind']) =>
    first(ordersAt(customer, 'awaiting').filter((order) => order.kind === kind)).id;
  const bill = first(eBillAgreementsOf(customer));
  const { scId } = bill.terms.seller;
  // EBillAgreementDetails and EBillContract both get this object, so they show the same agreement.
  const eBill = {
    agreementId: bill.id,
    agreementNumber: bill.number,
    scId,
    serviceId: bill.terms.serviceId,
  };
  // This and the two calls below change the world on every call, whichever screen the test wants.
  // All three use the same account.
  const saver = addSaver(world, customer, { principalAccount: account });
  const childDeposit = addDeposit(world, customer, {
    type: Type.CHILD,
    state: State.ACTIVE,
    rate: 250,
    principalAccount: account,
  });
  // CCOfferConfirm repeats these terms in the form that the screen takes: the limit of 150_000
  // becomes '1500.00', and the monthly payment of 0 becomes '0'. Change both places together.
  const offer = openCase(customer, world.now(), {
    status: 'ACTIVE_OFFER',
    range: PRIVATE_RANGE,
    terms: { limit: 150_000, repaymentMethod: 'FULL_REPAYMENT', monthlyPayment: 0, isVirtual: false },
    users: [],
    account,
  });
  // The const assertion keeps 'L' a literal type; otherwise it would widen to string.
  const terms = { amount: 1000, months: 12, frequency: 'L', code: '' } as const;
  // The whole object is built at once, so a missing e-bill order, standing order or authority
  // throws for every screen, not just its own. Entries with SHOWN_ORDER only name an order: the
  // test has to put it into the store itself.
  return {
    Statement: { isAccountStatement: true },
    AccountStatementDetails: {
      transactionId: booking.id,
      accountNumber: account.iban,
      currency: account.currency,
    },
    Debts: undefined,
    ExtendedLoginNotAllowed: undefined,
    MasterCardPaymentView: undefined,

    CardSettings: { ...debitCard, isMyOwnCard: true },
    CardLimits: debitCard,
    CardLimitsReadonly: debitCard,
    DigitalizedServices: debitCard,
    DebitCardActivation: debitCard,
    CreditCardActivation: creditCard,
    CreditCardCreditSettings: creditCard,
    OvCardChangePin: loyaltyCard,
    OVCardCreditSettings: loyaltyCard,
    OVCardCreditRepaymentDateSelector: loyaltyCard,

    DepositDetailsView: { agreementId: deposit.id },
    DepositTransactions: { id: deposit.id },
    ChildDepositDetailsView: { id: childDeposit.id },
    ChildDepositSettingsView: { id: childDeposit.id },
    CreateDeposit: undefined,
    CreateDepositForm: { terms },
    CreateDepositInfo: { agreementId: deposit.id },
    DigitalSaverOverview: { agreementId: saver.id },
    DigitalSaverTransactionsDetails: { id: saver.id },
    DigitalSaverSettingsView: { id: saver.id },
    DigitalSaverCollectionSettingsView: { id: saver.id },
    DigitalSaverPaymentForm: { id: saver.id, type: 'IN' },
    DigitalSaverPaymentConfirmation: {
      id: saver.id,
      orderId: SHOWN_ORDER,
      type: 'OUT',
      method: 'FAST',
      showFeesInfo: false,
    },

    LoanDetails: { loanId: 'L-KL-190442', loanSubType: 301 },
    CreditOfferStatus: { decision: { caseStatus: 'INSERTED', message: null }, consentsGiven: true },
    CCOfferView: undefined,
    CCOfferPreview: { applicationId: offer.id },
    CCOfferConfirm: {
      applicationId: offer.id,
      terms: {
        selectedLimit: { value: '1500.00', currency: 'EUR' },
        selectedAccount: { account: account.iban, iban: account.iban, currency: 'EUR' },
        repaymentMethod: 'FULL_REPAYMENT',
        monthlyPaymentAmount: { value: '0', currency: 'EUR' },
        creditCardType: 'PLASTIC_CREDIT_CARD',
      },
    },

    Partners: undefined,
    Charity: undefined,

    LastPayments: undefined,
    NewPaymentForm: {},
    NamePaymentSettings: undefined,
    NamePaymentSignup: {},
    NamePaymentReassign: { accountNumber: account.iban, phoneNumber: '+37255501001' },
    PaymentConfirmation: { id: SHOWN_ORDER },
    PaymentsBulkConfirmation: { status: 2 },

    LimitsAndRightsOverview: undefined,
    LimitsAndRightsEdit: { authorityId: first(authoritiesOf(world, customer)).id },

    SimplifiedBulkView: { status: 5 },
    EBillPaymentDetails: { id: awaiting('EBILL') },
    AutomatedPaymentDetails: { id: awaiting('RLP') },
    RecurringPaymentAgreementDetails: { agreementId: first(standingOrdersOf(customer)).id },
    EBillAgreementDetails: eBill,
    EBillContract: eBill,
  };
};
