// Loans, small loans and leases, as the application reads them.

import type { Customer, Person } from '../../people/types.ts';
import type { LeasingContract, Loan as LoanRecord, Resolvers } from '../../schema.generated.ts';
import { hasRight, requireRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { addMonths, dayOfMonth } from '../../server/days.ts';
import { LocalizedError, type LocalizedText } from '../../server/language.ts';
import { amount } from '../../server/money.ts';
import { notFound } from '../../server/refusals.ts';
import { defineState } from '../../server/state.ts';
import { isoDate } from '../../server/values.ts';

export type Manager = { name: string; phone: string; email: string };

/** Amounts are in cents, rates in percent. */
export type Contract = {
  number: string;
  limit: number;
  /** Absent until the loan is paid out. */
  balance?: number;
  /**
   * What is overdue, and a part of the balance: a payment lowers both by the same sum. Below zero,
   * it is what has been paid ahead.
   */
  debt?: number;
  /**
   * Without it no instalment is ever due, as with overdrafts and guarantees.
   */
  monthlyPayment?: number;
  /** At the bank's start. */
  monthsLeft: number;
  /** The payment days since then. */
  monthsPassed?: number;
  /** With `isFloating`, the margin over Euribor. */
  rate: number;
  isFloating?: boolean;
  manager?: Manager;
};

export type Loan = Contract & {
  subType: number;
  name: LocalizedText;
  /**
   * Set only where it can't be derived: toLoan works out by itself that a loan with a monthly
   * payment and a zero balance has ended.
   */
  state?: number;
  /** How a small loan says that something is overdue. */
  status?: LocalizedText;
  /** What only this kind of loan has. */
  terms?: Partial<LoanRecord>;
};

export type Lease = Contract & { type: string; asset?: string; registration?: string };

/**
 * The list is the customer's state itself, not a copy. The seed pushes onto it, and the monthly
 * collection changes its contracts in place.
 */
export const loansOf = defineState((_: Customer): Loan[] => []);
export const leasesOf = defineState((_: Customer): Lease[] => []);

/**
 * Decides which query a loan appears in, and gives it a product name.
 */
export const SMALL_LOAN = 950;
const ENDED = 6;
/**
 * In percent, and added to the margin of floating contracts, so changing it changes their interest
 * and instalment split at once.
 */
export const EURIBOR = 2.154;
export const PAYMENT_DAY = 15;

/** The next payment day, or the one some months after it. */
export const paymentDate = (now: number, monthsLater = 0) => {
  const today = isoDate(now);
  // On the payment day itself the next one is already a month away, because that day's instalment
  // has been asked for: 12 March gives 15 March, but 15 March gives 15 April.
  return addMonths(today, (dayOfMonth(today) < PAYMENT_DAY ? 0 : 1) + monthsLater, PAYMENT_DAY);
};

/**
 * Rounding to three decimals removes what binary addition leaves behind, so 1.75 and 2.154 are
 * sent as 3.904.
 */
const totalRate = ({ rate, isFloating }: Contract) => Number((rate + (isFloating ? EURIBOR : 0)).toFixed(3));

/** The payment day that was so many months after the next one at the bank's start. */
const dateOf = (now: number, { monthsPassed = 0 }: Contract, monthsLater: number) =>
  paymentDate(now, monthsLater - monthsPassed);

const MONTHS_BETWEEN_RATES = 6;

/**
 * Counts from the next payment day to the next change, where `first` is that distance at the
 * bank's start. With 3 it goes 3, 2, 1, 0 and then 5 as months pass. Adding the six before the
 * last remainder keeps the number from going below zero: after four months, (3 - 4 + 6) % 6 is 5.
 */
const nextRateDate = (now: number, { monthsPassed = 0 }: Contract, first: number) =>
  paymentDate(
    now,
    (first - (monthsPassed % MONTHS_BETWEEN_RATES) + MONTHS_BETWEEN_RATES) % MONTHS_BETWEEN_RATES,
  );

/** Of the next month. */
export const interestOf = (contract: Contract) =>
  Math.round(((contract.balance ?? 0) * totalRate(contract)) / 1200);

/** What the next payment day asks for: the last time it is less, and what is overdue has been asked for before. */
export const instalmentOf = (contract: Contract) => {
  const { monthlyPayment = 0, balance = 0, debt = 0 } = contract;
  // With a balance of 10_000, no interest, 4_000 overdue and a monthly payment of 8_000, only
  // 6_000 is still to be asked for. What is paid ahead isn't subtracted here, as demand in
  // instalments.ts sets it off. The result may be zero or less, so callers test for that.
  return Math.min(monthlyPayment, balance + interestOf(contract) - Math.max(debt, 0));
};

const scheduleOf = (loan: Loan, now: number) => {
  const due = instalmentOf(loan);
  // Covers loans without a monthly payment, those paid off and those whose whole remainder is
  // overdue already.
  if (due <= 0) return null;
  const interest = interestOf(loan);
  // The two parts add up to the total: of 51_240 cents on a balance of 7_864_215 at 3.904%, 25_585
  // is interest and 25_655 repays the loan.
  const nextPayment = {
    paymentType: 'ANNUITY',
    paymentDate: paymentDate(now),
    paymentAmount: amount(due - interest),
    interestAmount: amount(interest),
    deferredIntAmount: amount(0),
    interestRepayAmount: amount(0),
    vatAmount: amount(0),
    totalAmount: amount(due),
  };
  return { payments: [nextPayment], nextPayment };
};

const toLoan = (loan: Loan, { world, customer, person: { language } }: Context): LoanRecord => {
  const now = world.now();
  const { number, limit, balance, isFloating = false, manager } = loan;
  // The default applies only when the loan states none. A loan that isn't paid out has no balance
  // rather than zero, so it doesn't count as ended.
  const { state = balance === 0 && loan.monthlyPayment ? ENDED : undefined } = loan;
  // The end date takes one month off, since the next payment day is itself the first of those
  // left: 212 months end 211 after it. The loan's own terms are spread last, so they win over any
  // field of the same name above.
  return {
    immutableHash: `${number}-1`,
    loanId: `L-${number}`,
    loanAgreementNumber: number,
    loanState: state === undefined ? null : { value: state },
    loanType: { value: Math.floor(loan.subType / 100) },
    loanSubType: { value: loan.subType },
    loanSubTypeTranslation: loan.name[language],
    productName: loan.subType === SMALL_LOAN ? loan.name[language] : undefined,
    externalContractStatusTranslation: loan.debt ? loan.status?.[language] : undefined,
    loanLimit: amount(limit),
    loanBalance: balance === undefined ? null : amount(balance),
    loanDebt: loan.debt ? amount(loan.debt) : null,
    loanOverdraftUnusedLimit: amount(limit - (balance ?? 0)),
    loanAgreementDate: dateOf(now, loan, -30),
    loanEndDate: dateOf(now, loan, loan.monthsLeft - 1),
    loanCurrency: 'EUR',
    isFloating,
    loanInterest: totalRate(loan),
    ...(isFloating && {
      loanInterestBase: EURIBOR,
      loanInterestMargin: loan.rate,
      nextInterestChange: nextRateDate(now, loan, 3),
    }),
    repaymentType: { value: 1 },
    interestType: { value: isFloating ? 2 : 1 },
    loanOwnerClass: customer.kind === 'COMPANY' ? 2 : 1,
    loanOwner: customer.number,
    loanOwnerName: customer.name,
    loanOwnerCode: customer.registryCode || customer.personalCode,
    loanManager: manager?.name,
    loanManagerPhone: manager?.phone,
    loanManagerEmail: manager?.email,
    schedule: scheduleOf(loan, now),
    ...loan.terms,
  };
};

/**
 * The one schedule that every lease is given. The list sends these values, and the detail query
 * must bring the same ones back.
 */
const SCHEDULE = { scheduleNo: '1', scheduleVersion: '2' };

/**
 * The crmId is repeated as the caller sent it. For a floating lease the fixed percentage is the
 * margin alone, and the current one includes Euribor. Its rate first changes two months after the
 * next payment day at the start, a month sooner than for loans.
 */
const toLeasingContract = (lease: Lease, crmId: string, now: number): LeasingContract => ({
  ...SCHEDULE,
  crmId,
  contractId: `C-${lease.number}`,
  contractNo: lease.number,
  contractType: lease.type,
  contractStatus: 'Active',
  scheduleStatus: 'Active',
  outstandingValue: amount(lease.balance ?? 0),
  totalOverdue: lease.debt ? amount(lease.debt) : null,
  netCapitalAmountWithVAT: amount(lease.limit),
  assetName: lease.asset,
  assetRegistrationNo: lease.registration,
  nextPaymentDate: instalmentOf(lease) > 0 ? paymentDate(now) : null,
  nextPaymentAmount: amount(instalmentOf(lease)),
  lastPaymentDate: dateOf(now, lease, lease.monthsLeft - 1),
  finalAmtToPay: amount(lease.monthlyPayment ?? 0),
  currentInterestRatePrc: String(totalRate(lease)),
  fixedInterestPrc: String(lease.rate),
  ...(lease.isFloating && {
    variableInterestPrc: String(EURIBOR),
    variableInterestCode: 'EUR6',
    varInterestNexChDate: nextRateDate(now, lease, 2),
  }),
  salesPersonName: lease.manager?.name,
  salesPersonEmail: lease.manager?.email,
  salesPersonPhone: lease.manager?.phone,
});

/** The leasing system has ids of its own, so the central customer check doesn't cover it. */
const leasesFor = (person: Person, id?: string | null) => {
  // Looks only among the person's own roles, so the id of any other customer ends as not found. A
  // loyalty customer goes by the username, others by registry code or else personal code.
  const role = person.roles.find(
    ({ customer }) =>
      id === (customer.isLoyaltyOnly ? person.username : customer.registryCode || customer.personalCode),
  );
  if (!role) throw new LocalizedError(notFound);
  // The right to loan agreements is asked for here, except for customers with loyalty only.
  if (!role.customer.isLoyaltyOnly) requireRight(role, 'loanAgreement', 'READ');
  return leasesOf(role.customer);
};

/**
 * Without the right the list is empty instead of an error, and a single loan then comes out as not
 * found.
 */
const visibleLoans = (context: Context) =>
  hasRight(context.role, 'loanAgreement', 'READ')
    ? loansOf(context.customer).map((loan) => toLoan(loan, context))
    : [];

const isSmallLoan = ({ loanSubType }: LoanRecord) => loanSubType?.value === SMALL_LOAN;

export const loanResolvers: Resolvers = {
  Query: {
    getLoanList: (_, __, context) => visibleLoans(context).filter((loan) => !isSmallLoan(loan)),

    getActiveSmallLoanContracts: (_, __, context) => visibleLoans(context).filter(isSmallLoan),

    getLoanDetails: (_, { loanId }, context) => {
      // Searches what the person may see, so a hidden loan, an unknown id and a small loan all get
      // the same answer.
      const loan = visibleLoans(context).find((other) => other.loanId === loanId && !isSmallLoan(other));
      if (!loan) throw new LocalizedError(notFound);
      return loan;
    },

    getLeasingContractList: (_, { id }, { person, world }) =>
      leasesFor(person, id).map((lease) => toLeasingContract(lease, id ?? '', world.now())),

    getLeasingContractDetail: (_, { request }, { person, world }) => {
      // The request may be null, and the empty object keeps this line from throwing before the
      // lookup can refuse it.
      const { crmId, contractNo, scheduleNo, scheduleVersion } = request ?? {};
      const lease = leasesFor(person, crmId).find(({ number }) => number === contractNo);
      if (!lease || scheduleNo !== SCHEDULE.scheduleNo || scheduleVersion !== SCHEDULE.scheduleVersion)
        throw new LocalizedError(notFound);
      return toLeasingContract(lease, crmId ?? '', world.now());
    },
  },
};
