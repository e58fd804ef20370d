// The term deposit: a fixed amount at a fixed rate.

import type { InputAmount, Resolvers } from '../../schema.generated.ts';
import { requireRight } from '../../server/access.ts';
import { LocalizedError } from '../../server/language.ts';
import { amount, centsOf, requireAmount } from '../../server/money.ts';
import { requireValid } from '../../server/refusals.ts';
import { isoDate } from '../../server/values.ts';
import { type Deposit, type DepositKind, depositBalance, State } from './deposits.ts';
import { formatRate, quoteRate, termInterest } from './interest.ts';
import { depositBooking } from './lifecycle.ts';
import { refusals } from './refusals.ts';

/**
 * Amounts here are in cents, with the underscore setting off the last two digits: 100_00 is
 * 100.00.
 */
export const SMALLEST_DEPOSIT = 100_00;
const LARGEST = 500_000_00;
const LONGEST_TERM = 120;
const SMALLEST_FEE = 5_00;
const FEE_SHARE = 0.005;

/**
 * Both readTerms and the calculator pass through here, so a calculation accepts the same amounts
 * and terms as a real deposit. A missing term becomes 0 and then fails the lower bound of one
 * month. Both bounds are inclusive: exactly 100.00 and exactly 120 months pass.
 */
const readSize = (money: InputAmount | null | undefined, term: number | null | undefined) => {
  const [cents, months] = [requireAmount(money), term ?? 0];
  requireValid(cents >= SMALLEST_DEPOSIT && cents <= LARGEST);
  requireValid(months >= 1 && months <= LONGEST_TERM);
  return { cents, months };
};

/** Interest that is paid out monthly can't be added on renewal. */
export const readRenewal = (code: string | null | undefined, paysMonthly: boolean) => {
  // A missing code matches none of the three alternatives, so a caller has to name its choice.
  requireValid(code === 'F' || code === 'T' || (code === 'I' && !paysMonthly));
  return code ?? 'F';
};

/**
 * A deposit that is still PENDING counts as signed too, so changing it follows the same signature
 * rules as an active one.
 */
const isSigned = ({ state }: Deposit) => state === State.ACTIVE || state === State.PENDING;

export const termDeposit: DepositKind = {
  option: () => ({ depositType: '02' }),

  // The quote depends on the customer, the term, the payout choice, the campaign code and the
  // bank's current day, so the rate is fixed here from the server's own figures and not taken from
  // the input.
  readTerms: ({ world, customer }, input) => {
    const { cents, months } = readSize(input.depositAmount, input.lengthenPeriod);
    const paysMonthly = input.interestPaymentFrequencyType === 1;
    const code = input.campaignCode;
    const quote = quoteRate(customer, { months, paysMonthly, code, day: isoDate(world.now()) });
    // quoteRate may answer for another term than the one asked. The calculator reports such a
    // change, but a contract must have exactly the requested term. A code that was typed in must
    // also have won the campaign, so nobody gets the ordinary rate unawares.
    requireValid(quote.months === months && (!code || quote.hasCampaign));
    const renewal = readRenewal(input.automaticProlongation, paysMonthly);
    return { cents, months, paysMonthly, renewal, rate: quote.rate, isSpecialOffer: quote.hasCampaign };
  },

  needsSignature: (deposit, action) => {
    // Returning early also narrows the type: below, the action is either 'terminate' or an object
    // with modify.
    if (action === 'activate') return true;
    // A deposit that isn't signed yet can be changed or ended without a signature. For a signed
    // one, a modification needs it just when the renewal differs: sending the present code again
    // asks for nothing.
    return (
      isSigned(deposit) && (action === 'terminate' || action.modify.automaticProlongation !== deposit.renewal)
    );
  },

  apply: (_, deposit, { depositAmount, automaticProlongation }) => {
    // The amount is fixed for the whole deposit, so the input has to repeat it exactly; only the
    // renewal can change here.
    requireValid(centsOf(depositAmount) === deposit.cents);
    // This comes before the state check, so repeating the present renewal succeeds without effect,
    // even for a deposit that serves as loan security, and the signers are kept.
    if (automaticProlongation === deposit.renewal) return;
    if (deposit.isLoanSecurity || !(isSigned(deposit) || deposit.state === State.UNSIGNED))
      throw new LocalizedError(refusals.notPossible);
    deposit.renewal = readRenewal(automaticProlongation, deposit.paysMonthly);
    // Other terms than the first signatory's take their signature again.
    deposit.signers = [];
  },

  onStart: ({ ledger }, { id, account, principalAccount, cents }) => {
    const description = `Tähtajaline hoius ${id}`;
    ledger.transfer({ from: principalAccount, to: account, cents, description, ...depositBooking });
  },

  // The fee is 0.5% of the deposit, at least 5.00, but no more than the balance. For 500.00 the
  // share is 250 cents, raised to 500; for 2000.00 it is 1000 cents. The balance has to be the
  // outer limit, or the minimum could take more than the deposit holds.
  payoutFee: (deposit) =>
    Math.min(Math.max(Math.round(deposit.cents * FEE_SHARE), SMALLEST_FEE), depositBalance(deposit)),

  notice: ({ kind }) =>
    kind === 'COMPANY' ? { cancellationType: '7', days: 30 } : { cancellationType: '6', days: 14 },
};

export const calculatorResolvers: Resolvers = {
  Query: {
    // The calculator's input has its own codes: the type is '2' and the frequency 'K', which is
    // monthly payout, or 'L', unlike the numeric frequency in readTerms.
    calculateDepositInterestData: (_, { depositInput: input }, { world, role, customer }) => {
      requireRight(role, 'depositAgreement', 'READ');
      const frequency = input?.interestPaymentFrequencyType;
      requireValid(input?.depositType === '2' && (frequency === 'K' || frequency === 'L'));
      const { cents, months: asked } = readSize(input?.depositAmount, input?.depositPeriodMonths);
      // From here on, months is the quoted term, which the interest is computed for. If it differs
      // from the one asked, depositPeriod tells the client so; otherwise that field is null.
      const { months, rate, baseRate, hasCampaign, ignoresCode } = quoteRate(customer, {
        months: asked,
        paysMonthly: frequency === 'K',
        code: input?.campaignCode,
        day: isoDate(world.now()),
      });
      return {
        interestRate: formatRate(rate),
        interestAmount: amount(termInterest({ cents, months, rate })),
        interestWithoutCampaign: formatRate(baseRate),
        interestAmountWithoutCampaign: hasCampaign
          ? amount(termInterest({ cents, months, rate: baseRate }))
          : null,
        campaignCodeIgnored: ignoresCode || null,
        depositPeriod: months === asked ? null : months,
      };
    },
  },
};
