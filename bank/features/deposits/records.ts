// Deposits as the schema describes them.
import type { DepositAgreement, Resolvers } from '../../schema.generated.ts';
import { requireRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { amount, requireAmount } from '../../server/money.ts';
import { isoDate } from '../../server/values.ts';
import { toStatementRecord } from '../accounts/statements.ts';
import { cancellationReasons, signDates } from './agreements.ts';
import {
  type Deposit,
  depositBalance,
  depositKindsOf,
  depositsOf,
  isFixed,
  requireDeposit,
  requireKind,
  State,
  Type,
} from './deposits.ts';
import { accruedInterest, campaignsOf, formatRate, keepsAccrued, totalInterest } from './interest.ts';

/** Left out where there is nothing. */
const sumOf = (cents: number) => (cents > 0 ? amount(cents) : undefined);

/** A fixed deposit's principal, a saver's goal, and any other deposit's balance. */
const amountOf = (deposit: Deposit) => {
  // A saver's goal goes through `sumOf`, so a goal of zero is left out. The other types get an
  // amount even when it is zero.
  if (deposit.type === Type.SAVER) return sumOf(deposit.cents);
  return amount(isFixed(deposit) ? deposit.cents : depositBalance(deposit));
};

/** While another signature is missing, each signatory sees their own alone. */
const containerFor = ({ person }: Context, { state, signers, containerId }: Deposit) =>
  state === State.UNSIGNED && !signers.includes(person) ? '' : containerId;

/** What is empty is left out. */
const commonFields = (deposit: Deposit) => ({
  depositId: deposit.id,
  depositName: deposit.name || undefined,
  depositType: String(deposit.type),
  depositState: deposit.state,
  depositAmount: amountOf(deposit),
  activationDate: deposit.startDate,
  interestRate: formatRate(deposit.rate),
  cancellationDate: deposit.cancellationDate,
});

/**
 * Builds the full record of one deposit on top of the fields that the list shows too. The interest
 * figures are worked out on each call for the world's today and not read from stored totals.
 */
const toAgreement = (context: Context, deposit: Deposit): DepositAgreement => {
  const { world, customer, person } = context;
  // Only companies are offered reasons to choose from. Other customers get an empty list.
  const reasons = customer.kind === 'COMPANY' ? cancellationReasons : [];
  // The kind may be missing from the registry, and then `payoutAllowed` falls back to false.
  const kind = depositKindsOf(world).get(deposit.type);
  return {
    ...commonFields(deposit),
    agreementNumber: `H-${deposit.id}`,
    depositAccountNumber: deposit.account.iban,
    depositCurrency: 'EUR',
    signatureContainerId: containerFor(context, deposit) || undefined,
    immutableHash: deposit.hash,
    principalAccountNumber: deposit.principalAccount.iban,
    depositBalanceAmount: sumOf(depositBalance(deposit)),
    accruedInterestAmount: sumOf(keepsAccrued(deposit) ? accruedInterest(deposit, isoDate(world.now())) : 0),
    calculatedInterestAmount: sumOf(isFixed(deposit) ? totalInterest(deposit) : 0),
    interestPaymentFrequencyType: deposit.paysMonthly ? 'K' : 'L',
    lengthenPeriod: deposit.months,
    endDate: deposit.endDate,
    automaticProlongation: deposit.renewal,
    digitalSaverStatus: 0,
    cancellationReasons: reasons.map((reason) => ({
      code: reason.code,
      translation: reason[person.language],
    })),
    isLoanSecurity: deposit.isLoanSecurity,
    payoutAllowed: deposit.state === State.ACTIVE && (kind?.allowsPayout?.(deposit) ?? false),
  };
};

/**
 * These resolvers only read. Those that take an id get the deposit through `requireDeposit` with
 * 'READ', and the two that work on the whole customer check the same right themselves.
 */
export const recordResolvers: Resolvers = {
  Query: {
    getDepositListV3: (_, __, context) => {
      requireRight(context.role, 'depositAgreement', 'READ');
      const today = isoDate(context.world.now());
      // Dates are compared as ISO text, which sorts by time. Without `listedUntil` the default is
      // today, so the deposit stays in the list. One that ran out by itself 30 days ago is still
      // shown today and gone tomorrow. The total below counts the listed deposits only.
      const listed = depositsOf(context.customer).filter(({ listedUntil = today }) => listedUntil >= today);
      return {
        deposits: listed.map((deposit) => ({
          ...commonFields(deposit),
          depositBalance: sumOf(depositBalance(deposit)),
          dateOfEnd: deposit.endDate,
          specialOffer: deposit.isSpecialOffer,
        })),
        depositsBalancesTotal: sumOf(listed.reduce((sum, deposit) => sum + depositBalance(deposit), 0)),
      };
    },

    checkCustomerComplianceToOpenDeposit: (_, __, context) => {
      requireRight(context.role, 'depositAgreement', 'READ');
      // Asks each registered kind what it offers this customer. A kind that answers undefined, as
      // the operating deposit does, adds nothing to the list.
      return [...depositKindsOf(context.world).values()].flatMap((kind) => kind.option(context) ?? []);
    },

    getDepositProfile: (_, { id }, context) => {
      const deposit = requireDeposit(context, id, 'READ');
      const kind = depositKindsOf(context.world).get(deposit.type);
      // A kind may add to the profile. Its `agreement` part is spread last and so overrides the
      // common fields, while the rest goes beside the agreement. Without a profile only the common
      // record is returned.
      const { agreement, ...links } = kind?.profile?.(context, deposit) ?? {};
      return { ...links, depositAgreementV2: { ...toAgreement(context, deposit), ...agreement } };
    },

    // Gives one null for each signing date, so the answer carries how many there are but not the
    // dates.
    getDepositParameters: (_, __, { world }) => ({ depositSignDates: signDates(world).map(() => null) }),

    // An empty amount stands for the whole balance.
    calculateDepositPayoutAmount: (_, { id, payoutAmount, cancellationType }, context) => {
      // A preview that moves no money and answers with a flag where the balance is too small.
      const deposit = requireDeposit(context, id, 'READ');
      const balance = depositBalance(deposit);
      const kind = requireKind(context.world, deposit.type);
      const cents = payoutAmount?.value ? requireAmount(payoutAmount) : balance;
      // The cap lowers only the amount shown. The fee and `enoughMoney` are worked out from the
      // amount asked for.
      const paidOut = Math.min(cents, kind.largestPayout?.(deposit) ?? cents);
      // Only cancellation type '1' costs a fee, and the fee must fit in the balance as well. With
      // a balance of 1000_00, a request for 990_00 and a fee of 15_00, 1005_00 is needed and
      // `enoughMoney` is false.
      const fee = cancellationType === '1' ? kind.payoutFee(deposit, cents) : 0;
      return { enoughMoney: cents + fee <= balance, payoutAmount: amount(paidOut), serviceFee: amount(fee) };
    },

    getDepositInterestStatement: (_, { id, startDate, endDate }, context) => {
      // Interest is booked on the deposit's own account when it compounds and on the principal
      // account when it is paid out. A renewal can switch between the two, so both are searched,
      // and the ids that `payInterest` recorded pick out the right bookings.
      const { account: own, principalAccount, interestBookings } = requireDeposit(context, id, 'READ');
      // Both ends of the period are included. A missing end is replaced by the booking's own day,
      // which makes that comparison true. The newest booking comes first.
      const rows = [own, principalAccount]
        .flatMap((account) =>
          account.bookings.map((booking) => ({ booking, account, day: isoDate(booking.time) })),
        )
        .filter(({ booking }) => interestBookings.includes(booking.id))
        .filter(({ day }) => day >= (startDate ?? day) && day <= (endDate ?? day))
        .toSorted((a, b) => b.booking.time - a.booking.time);
      const payments = rows.map(({ booking, account }) => toStatementRecord(booking, account));
      // The answer is null, not an empty list, when no interest falls in the period.
      return payments.length > 0 ? { payments } : null;
    },
  },

  AdditionalProfileData: {
    // A campaign is listed through its last day, and one that hasn't begun is listed too. The
    // months are padded to two digits, so 6 becomes TH_EUR_06.
    customerDepositCampaigns: ({ customer }, _, { world }) =>
      campaignsOf(customer)
        .filter(({ to }) => to >= isoDate(world.now()))
        .map(({ name, code, months, bonus, from, to }) => ({
          campaignType: `TH_EUR_${String(months).padStart(2, '0')}`,
          name,
          code,
          dateFrom: from,
          dateTo: to,
          percentage: formatRate(bonus),
        })),
  },
};
